#include "modes/quickmatch/room/QuickMatchRoomCompareUI.h"

#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/QuickMatch.h"
#include "ui/UIUtil.h"

COMPONENT(QuickMatchRoomCompareUI)

namespace {
DataCenter::QuickMatchManagerX& QuickRoom() { return DataCenter::QuickMatchManagerX::Get(); }
bool isAmongFriends() { return QuickRoom().matchInfo.playMode == QuickMatch::Mode::vsFriend; }
}  // namespace

void QuickMatchRoomCompareUI::Init() {
    uiCommonCompare->Init();
    readyCount->onExpire = Bind(this, [this] { onExpireReady(); });
    startCount->onExpire = Bind(this, [this] { onExpireStart(); });
    Clear();
}

void QuickMatchRoomCompareUI::Clear() {
    readyCount->Stop();
    startCount->Stop();
}

void QuickMatchRoomCompareUI::Refresh() {
    const bool areTeamsKnown = QuickRoom().matchInfo.isAblePlay(), isFull = QuickRoom().isRoomOpen();
    uiCommonCompare->Refresh_Compare(QuickRoom().awayTeam().roster, QuickRoom().homeTeam().roster);
    uiCommonCompare->Refresh_FieldSelect(FieldType::Max);
    AllowChanges(isFull && !QuickRoom().isMyTeamReady());
    uiCommonCompare->ShowSettings(areTeamsKnown || !QuickRoom().isOpponentFound());  // they come with the teams
    TellWhyEmpty();
    UIUtil::SetActive(go_Host, isFull && isAmongFriends() && QuickRoom().matchInfo.isCreator());
    UIUtil::SetButtonName(button_Ready, QuickRoom().isMyTeamReady() ? Texts::isReady : Texts::getReady);
    UIUtil::SetButtonEnabled(button_Ready, isFull && !startCount->isRunning());
    if (!isFull) return Clear();
    if (!isAmongFriends() && !readyCount->isRunning() && !startCount->isRunning())
        readyCount->Start(QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::MATCHING_WAITING_TIME));
}

// Who has given up a match sees no result, so he reads here what became of it.
void QuickMatchRoomCompareUI::TellWhyEmpty() {
    const bool isEmpty = !QuickRoom().matchInfo.isAblePlay() && !QuickRoom().isOpponentFound();
    const auto& score = QuickRoom().givenUpAt;
    UIUtil::SetActive(text_Empty, isEmpty && (score || QuickRoom().prepareInfo.isMatchingSearch));
    if (score)
        UIUtil::SetText(text_Empty, Texts::youGaveUpAt, score->own, score->other);
    else
        UIUtil::SetText(text_Empty, Texts::waitingForOtherPlayer);
}

void QuickMatchRoomCompareUI::AllowChanges(bool isAllowed) {
    isAllowed = isAllowed && isAmongFriends() && QuickRoom().matchInfo.isCreator();
    ShowMatch(isAllowed);
    UIUtil::SetButtonEnabled(button_GameSetting, isAllowed);
    const QuickMatch::PrepareInfo& state = QuickRoom().prepareInfo;
    UIUtil::SetButtonEnabled(button_Sides, isAllowed && !state.isAwayReady && !state.isHomeReady);
    UIUtil::SetButtonEnabled(button_SendAway, isAllowed);
}

// Until two have met, friends have chosen nothing but the length, and for strangers chance will do it.
void QuickMatchRoomCompareUI::ShowMatch(bool isAbleChange) {
    QuickMatch::MatchInfo shown = QuickRoom().matchInfo;
    if (!shown.isAblePlay() && isAmongFriends()) return uiCommonCompare->Clear_GameSetting(shown.playRuleType);
    if (!shown.isAblePlay()) shown.stadiumTID = shown.weatherSettingTID = shown.timeSettingTID = 0;
    uiCommonCompare->Refresh_GameSetting(shown, isAbleChange);
}

// Strangers begin at once.
void QuickMatchRoomCompareUI::OnStart() {
    readyCount->Stop();
    UIUtil::SetButtonEnabled(button_Ready, false);
    startCount->Start(isAmongFriends() ? QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::READY_TIME)
                                       : 0);
}

void QuickMatchRoomCompareUI::OnClickGameSetting() {
    onClickGameSetting();
    AppSound::PlayUISound(UIEffectSound::Select);
}

void QuickMatchRoomCompareUI::OnClickSides() {
    onClickSides();
    AppSound::PlayUISound(UIEffectSound::Select);
}

void QuickMatchRoomCompareUI::OnClickSendAway() {
    onClickSendAway();
    AppSound::PlayUISound(UIEffectSound::Select);
}

void QuickMatchRoomCompareUI::OnClickReady() {
    AllowChanges(QuickRoom().isMyTeamReady());  // the touch takes that back
    onClickReady();
    AppSound::PlayUISound(UIEffectSound::Select);
}
