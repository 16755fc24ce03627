#include "club/season/choice/MyClubSeasonMatchSelectBoxUI.h"

#include "cards/items/ItemManager.h"
#include "club/season/choice/GameCountUI.h"
#include "club/season/choice/PlayChoiceUI.h"
#include "club/season/choice/TicketShop.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/GameLengthRules.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "foundation/settings/GameSetting.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AutoPlay.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubSeasonMatchSelectBoxUI)
POPUP(MyClubSeasonMatchSelectBoxUI, 111, Popup::Page, 920, UIResc(10024))

using Match::PlayType;

static int64_t SkipItemCount() {
    auto item = ItemManager::Inst().GetItemByEffectType(ItemEffectType::HighlightSkip);
    return item ? item->itemCount() : 0;
}

MyClubSeasonMatchSelectBoxUI::SetInfo MyClubSeasonMatchSelectBoxUI::GetSetInfo() {
    auto box = MainUI::GetUI<MyClubSeasonMatchSelectBoxUI>(UI::MyClubSeasonMatchSelectBoxUI);
    return box ? box->mSetInfo : SetInfo();
}

Ref<MyClubSeasonMatchSelectBoxUI> MyClubSeasonMatchSelectBoxUI::Open(const SetInfo& setInfo) {
    auto box = MainUI::Open<MyClubSeasonMatchSelectBoxUI>(UI::MyClubSeasonMatchSelectBoxUI);
    if (box) box->Apply(setInfo);
    return box;
}

void MyClubSeasonMatchSelectBoxUI::Close() { MainUI::InactiveUI(UI::MyClubSeasonMatchSelectBoxUI); }

void MyClubSeasonMatchSelectBoxUI::Apply(const SetInfo& setInfo) {
    mSetInfo = setInfo;
    sliderUI->Reset(mSetInfo.playCount);
    Select(mSetInfo.playType);
}

void MyClubSeasonMatchSelectBoxUI::Select(PlayType type) {
    bool isWatched = type == PlayType::Simulation, isBeginner = !MyClub::Utility::scheduleMgr().isGameReward();
    mSetInfo.playType = type;
    button_Action->SetChosen(!isWatched);
    button_Highlight->SetChosen(isWatched);
    button_Highlight->SetUsable(!isBeginner);
    UIUtil::SetText(text_Desc, isWatched ? Texts::clubPlaysByItself : Texts::everythingIsYours);
    UIUtil::SetActive(go_SkipGroup, !isBeginner);
    UIUtil::SetActive(label_Beginner, isBeginner);
    if (isBeginner)
        ShowStartInning();
    else
        ShowSkip(isWatched);
}

void MyClubSeasonMatchSelectBoxUI::ShowStartInning() {
    auto& schedule = MyClub::Utility::scheduleMgr();
    int round = schedule.roundNumber();
    auto length = MyClub::Season::LengthOfGame(schedule.level(), schedule.seriesType(), round);
    const bool isShort = length->startInning > 1;
    UIUtil::SetActive(label_Beginner, isShort);
    if (isShort) UIUtil::SetText(label_Beginner, Texts::gameBeginsIn, round, length->startInning);
}

void MyClubSeasonMatchSelectBoxUI::ShowSkip(bool isHighlight) {
    constexpr int textOwned = Texts::reelsOwned, enough = 1, tooFew = 21;  // the last two are colours of the skin
    UIUtil::SetText(label_skipCount, textOwned, SkipItemCount());
    UIUtil::SetColor(label_skipCount, SkipItemCount() > 0 ? enough : tooFew);
    UIUtil::SetButtonEnabled(toggle_useSkip, isHighlight);
    toggle_useSkip->SetOn(isHighlight && GameSetting::isSeasonReplaySkip);
    OnChangeSkip();
}

void MyClubSeasonMatchSelectBoxUI::OnChangeSkip() {
    if (toggle_useSkip->isOn() && SkipItemCount() < 1) {
        toggle_useSkip->SetOn(false);
        GameSetting::UpdateSetting(SettingType::SeasonReplaySkip, false);
        return MyClub::Season::OfferTicketShop(Texts::noHighlightReel, &Close);
    }
    mSetInfo.bUseHighlightSkip = toggle_useSkip->isOn();
    UIUtil::SetText(label_toggleDesc, mSetInfo.bUseHighlightSkip ? Texts::on : Texts::off);
}

void MyClubSeasonMatchSelectBoxUI::OnClickMode(PlayType type) {
    AppSound::PlayUISound(UIEffectSound::Select);
    Select(type);
}

void MyClubSeasonMatchSelectBoxUI::OnClickOK() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (mSetInfo.playType == PlayType::Simulation && !sliderUI->isActive()) return sliderUI->Show();
    mSetInfo.playCount = sliderUI->count();
    SetActive(false);
    const SetInfo chosen = mSetInfo;  // who is told may open the box anew
    chosen.onMatchStat(chosen);
}

void MyClubSeasonMatchSelectBoxUI::OnClickCancel() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    sliderUI->SetActive(false);
}

void MyClubSeasonMatchSelectBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
