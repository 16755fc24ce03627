#include "club/season/choice/MyClubSeasonSimulationBoxUI.h"

#include "cards/items/ItemManager.h"
#include "club/season/choice/GameCountUI.h"
#include "club/season/choice/PlayChoiceUI.h"
#include "club/season/choice/TicketShop.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "foundation/settings/GameSetting.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AutoPlay.h"
#include "ui/MainUI.h"
#include "ui/ToolTipUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(MyClubSeasonSimulationBoxUI)
POPUP(MyClubSeasonSimulationBoxUI, 110, Popup::Page, 920, UIResc(10075))

using Match::PlayType;

MyClubSeasonSimulationBoxUI::SetInfo MyClubSeasonSimulationBoxUI::GetSetInfo() {
    auto box = MainUI::GetUI<MyClubSeasonSimulationBoxUI>(UI::MyClubSeasonSimulationBoxUI);
    return box ? box->mSetInfo : SetInfo();
}

Ref<MyClubSeasonSimulationBoxUI> MyClubSeasonSimulationBoxUI::Open(const SetInfo& setInfo) {
    auto box = MainUI::Open<MyClubSeasonSimulationBoxUI>(UI::MyClubSeasonSimulationBoxUI);
    if (box) box->Apply(setInfo);
    return box;
}

void MyClubSeasonSimulationBoxUI::Close() { MainUI::InactiveUI(UI::MyClubSeasonSimulationBoxUI); }

void MyClubSeasonSimulationBoxUI::Apply(const SetInfo& setInfo) {
    mSetInfo = setInfo;
    for (size_t i = 1; i < uiMode.size(); ++i)
        uiMode[i]->SetUsable(mSetInfo.isEvent || MyClub::Utility::scheduleMgr().isGameReward());
    sliderUI->Reset(mSetInfo.playCount);
    ShowMode(PlayType::Play);
}

void MyClubSeasonSimulationBoxUI::ShowMode(PlayType type) {
    constexpr PlayType modes[] = {PlayType::Play, PlayType::Simulation, PlayType::Quick};
    mSetInfo.playType = type;
    mSetInfo.playStyle = Match::PlayStyle::All;
    for (int i = 0; i < int(uiMode.size()); ++i) {
        uiMode[i]->SetChosen(modes[i] == type);
        if (modes[i] != type) continue;
        UIUtil::SetText(txt_Desc, (mSetInfo.isEvent ? Texts::takeAllStarsToTheField : Texts::takeTheField) + i);
        uiToolTip->SetString(Texts::restIsPlayedForYou + i);
        UIUtil::SetActive(uiToolTip, !mSetInfo.isEvent || type != PlayType::Quick);
    }
    UIUtil::SetActive(obj_Setting, type != PlayType::Quick);
    UIUtil::SetActive(obj_Item, type == PlayType::Quick && !mSetInfo.isEvent);
    if (type == PlayType::Quick)
        ShowTicket();
    else
        ShowSettings();
}

// By hand he chooses the halves that he plays, watching the speed. Both are kept for the next time.
void MyClubSeasonSimulationBoxUI::ShowSettings() {
    bool isByHand = mSetInfo.playType == PlayType::Play;
    int chosen = std::clamp(isByHand ? GameSetting::seasonActionType : +GameSetting::simulSpeedType, 0, 2);
    UIUtil::SetText(txt_Setting, isByHand ? Texts::youPlay : Texts::speed);
    for (int slot = 0; slot < int(uiSetting.size()); ++slot) {
        uiSetting[slot]->SetName((isByHand ? Texts::everything : Texts::singleSpeed) + slot);
        uiSetting[slot]->SetChosen(slot == chosen);
    }
    if (isByHand) mSetInfo.playStyle = Match::PlayStyle(chosen);
}

void MyClubSeasonSimulationBoxUI::ShowTicket() {
    auto ticket = ItemManager::Inst().GetItemByEffectType(mSetInfo.itemType);
    mSetInfo.itemCount = ticket ? ticket->itemCount() : 0;
    uiItem->Apply(ticket ? ticket->itemTID() : ItemTBL::GetItemTID(mSetInfo.itemType), mSetInfo.itemCount,
                  UnitItemUI::NameType::NAME);
    UIUtil::SetText(txt_count, Texts::ticketsOwned, mSetInfo.itemCount);
}

void MyClubSeasonSimulationBoxUI::OnClickMode(PlayType type) {
    AppSound::PlayUISound(UIEffectSound::Select);
    ShowMode(type);
    if (type != PlayType::Play) sliderUI->Reset(1);
}

void MyClubSeasonSimulationBoxUI::OnClickSetting(int slot) {
    AppSound::PlayUISound(UIEffectSound::Select);
    bool isByHand = mSetInfo.playType == PlayType::Play;
    GameSetting::UpdateSetting(isByHand ? SettingType::SeasonActionType : SettingType::SimulationSpeedType, slot);
    ShowSettings();
}

void MyClubSeasonSimulationBoxUI::OnClickStep() {
    if (mSetInfo.playType == PlayType::Play || mSetInfo.isEvent) return OnClickOK();
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (mSetInfo.playType == PlayType::Quick && mSetInfo.itemCount < 1)
        MyClub::Season::OfferTicketShop(Texts::quickGameTakesTicket,
                                        Bind(this, &MyClubSeasonSimulationBoxUI::OnClickClose));
    else
        sliderUI->Show();
}

void MyClubSeasonSimulationBoxUI::OnClickOK() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    mSetInfo.playCount = mSetInfo.isEvent ? 1 : sliderUI->count();
    SetActive(false);
    const SetInfo chosen = mSetInfo;  // who is told may open the box anew
    chosen.onMatchStat(chosen);
}

void MyClubSeasonSimulationBoxUI::OnClickCancel() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    sliderUI->SetActive(false);
}

void MyClubSeasonSimulationBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
