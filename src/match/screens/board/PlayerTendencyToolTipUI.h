#pragma once
#include "ui/UIBase.h"

class PlayerSkillToolTipUI;
class Text;

namespace Match {
class Player;
}

// A player's habit in words, and his skills.
class PlayerTendencyToolTipUI : public UIBase {
public:
    void Apply(const Match::Player& player);

private:
    Ref<SceneObject> activeTendencyGroup, inActiveTendencyGroup;
    Ref<Text> label_Name, label_Desc;
    Ref<PlayerSkillToolTipUI> skillGroup;

    FIELDS(UIBase, activeTendencyGroup, inActiveTendencyGroup, label_Name, label_Desc, skillGroup)
};
