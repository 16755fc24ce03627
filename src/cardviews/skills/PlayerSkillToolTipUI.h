#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PlayerBase;
class SkillUI;

// A card's skills, only to be read.
class PlayerSkillToolTipUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card);  // without a card or a club all places are empty

private:
    std::vector<Ref<SkillUI>> uiSkill;

    FIELDS(UIBase, uiSkill)
};
