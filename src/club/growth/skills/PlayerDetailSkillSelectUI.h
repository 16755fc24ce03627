#pragma once
#include "cards/club/MyClubInfo.h"
#include "ui/UIBase.h"

class Button;
class SkillUI;
class Text;
class UILabel;

// A skill as a row that can be picked, with the price and the chance of its next level.
class PlayerDetailSkillSelectUI : public UIBase {
public:
    void Apply(int cardKindTID, bool isMine, const MyClub::Attribute& attribute);
    void SetPicked(bool value);

    Ref<SkillUI> uiSkill;
    Action<int> onClickLevelUp;  // with its slot

private:
    void OnClickSelect() { onClickLevelUp(slotIdx); }

    Ref<Button> button;
    Ref<SceneObject> go_Picked, go_Next, go_Max;
    Ref<Text> text_SP;
    Ref<UILabel> text_Percent;
    int slotIdx = 0;

    FIELDS(UIBase, uiSkill, button, go_Picked, go_Next, go_Max, text_SP, text_Percent)
    METHODS(OnClickSelect)
};
