#pragma once
#include "account/mastery/MasteryTables.h"
#include "runtime/object/Record.h"
#include "ui/controls/PageTrigger.h"

class Button;
class Text;
class UserInfoMasterySlotUI;
namespace Mastery {
class MasteryBase;
}

// What the player's account can learn: steps that open one after another. A touch learns, a long one explains.
class UserInfoMasteryUI : public PageUnit {
public:
    class DescTooltipUI : public Record {
    public:
        void Active(const Box& pivot, const Box& room, std::string_view title, std::string_view text);
        void Off();

        Ref<LayoutRect> rc_tooltip;
        Ref<Text> text_TooltipTitle, text_TooltipDesc;

        FIELDS(Record, rc_tooltip, text_TooltipTitle, text_TooltipDesc)
    };

    using PageUnit::Apply;
    void Init() override;
    void Apply() override;  // from its first steps on
    void Refresh();         // where it is
    void ChangeTab(Mastery::Type type);

private:
    int displayCount() const { return int(masterySlotUIs.size()); }
    void SetPage(int page);
    void RefreshSlots();
    void RefreshDisplay();
    void OnActiveDescription(bool isShown, const Mastery::MasteryBase& mastery, const LayoutRect& pivot);
    void SendReset(const UserMasteryResetTBLData& price);
    void OnClickNext() { SetPage(currPage + 1); }
    void OnClickPrev() { SetPage(currPage - 1); }
    void OnClickPointReset();
    void OnClickEffectPopup();
    void OnToggleMyClub(bool isOn);
    void OnToggleChallenge(bool isOn);

    std::vector<Ref<UserInfoMasterySlotUI>> masterySlotUIs;
    std::vector<Ref<Toggle>> toggles;  // of the types; the dashboard has a page for each instead
    Ref<Text> text_LevelUpPoint;
    Ref<Button> button_Prev, button_Next, button_Reset;
    Ref<SceneObject> go_Empty;
    DescTooltipUI descTooltipUI;
    Mastery::Type currMasteryType = Mastery::Type::MyClub;
    int currPage = 0, maxPage = 0;
    std::vector<Row<UserMasteryStepData>> lstSlotInfo;

    FIELDS(PageUnit, masterySlotUIs, toggles, text_LevelUpPoint, button_Prev, button_Next, button_Reset, go_Empty,
           descTooltipUI, currMasteryType)
    METHODS(OnClickNext, OnClickPrev, OnClickPointReset, OnClickEffectPopup, OnToggleMyClub, OnToggleChallenge)
};
