#pragma once
#include "lobby/mastery/MasteryTables.h"
#include "runtime/object/Shared.h"
#include "ui/controls/PageTrigger.h"

class Button;
class Text;
class ToolTipRC;
class UserInfoMasterySlotUI;
class UserInfoMasteryUnitUI;
namespace Mastery {
class MasteryBase;
}

// What the player's account can learn: steps that open one after another. A touch learns, a long one explains.
class UserInfoMasteryUI : public PageUnit {
public:
    void Init() override;
    using PageUnit::Apply;
    void Apply() override;

    void ShowDescription(const Mastery::MasteryBase& mastery, const LayoutRect& beside);
    void HideDescription();

private:
    void SetPage(int page);
    void ChangeTab(Mastery::Type type);
    void RefreshDisplay();
    void SendReset(const UserMasteryResetTBLData& price);
    void OnClickNext() { SetPage(currPage + 1); }
    void OnClickPrev() { SetPage(currPage - 1); }
    void OnClickPointReset();
    void OnClickEffectPopup();
    void OnToggleMyClub(bool isOn);
    void OnToggleChallenge(bool isOn);

    std::vector<Ref<UserInfoMasterySlotUI>> masterySlotUIs;
    Ref<Text> text_LevelUpPoint, text_TooltipTitle, text_TooltipDesc;
    Ref<Button> button_Prev, button_Next, button_Reset;
    Ref<SceneObject> go_Empty;
    Ref<LayoutRect> rc_tooltip;
    Mastery::Type currMasteryType = Mastery::Type::MyClub;
    int currPage = 0, maxPage = 0;
    std::vector<Row<UserMasteryStepData>> steps;

    FIELDS(PageUnit, masterySlotUIs, text_LevelUpPoint, text_TooltipTitle, text_TooltipDesc, button_Prev, button_Next,
           button_Reset, go_Empty, rc_tooltip, currMasteryType)
    METHODS(OnClickNext, OnClickPrev, OnClickPointReset, OnClickEffectPopup, OnToggleMyClub, OnToggleChallenge)
};
