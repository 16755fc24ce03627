#pragma once
#include "ui/controls/PageTrigger.h"

class CoachCard;
class Text;

// The candidate's card comes out of the light.
class HeadCoachResultBoxUnpackPage : public PageUnit {
public:
    using PageUnit::Apply;
    void Apply() override;

private:
    Ref<CoachCard> coachCard;
    Ref<Text> text_Name;
    Ref<SceneObject> case_General, case_Special;

    FIELDS(PageUnit, coachCard, text_Name, case_General, case_Special)
};
