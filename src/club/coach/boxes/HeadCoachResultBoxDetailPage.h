/*
 * Declares the page of the result box on which a candidate is examined, then signed, declined or
 * replaced by another draw.
 */
#pragma once
#include "ui/controls/PageTrigger.h"

class Button;
class CoachCard;
class HeadCoachStatCompareUI;
class HeadCoachStatusUI;
class Text;
class Toggle;

// What the candidate would add, alone or beside the present coach, and the decision.
class HeadCoachResultBoxDetailPage : public PageUnit {
public:
    using PageUnit::Apply;
    void Apply() override;

private:
    // Receives the new state of toggle_Compare: on shows the comparison, off the candidate's own
    // details.
    void OnToggleCompare(bool on);
    void OnClickGiveup();
    void OnClickContract();
    void OnClickRerecruit();

    Ref<Text> text_Notice;
    Ref<CoachCard> coachCard;
    Ref<HeadCoachStatusUI> headCoachStatusUI;
    Ref<HeadCoachStatCompareUI> headCoachCompareUI;
    // Visible while headCoachCompareUI is hidden, and the other way round.
    Ref<SceneObject> case_Detail;
    Ref<Toggle> toggle_Compare;
    Ref<Button> button_DrawAgain;

    FIELDS(PageUnit, text_Notice, coachCard, headCoachStatusUI, headCoachCompareUI, case_Detail, toggle_Compare,
           button_DrawAgain)
    METHODS(OnToggleCompare, OnClickGiveup, OnClickContract, OnClickRerecruit)
};
