#include "modes/quickmatch/room/QuickMatchRoomCompareUI.h"

#include "modes/quickmatch/QuickMatchCommonDefineTBL.h"
#include "modes/quickmatch/QuickMatchManagerX.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(QuickMatchRoomCompareUI)

namespace {
constexpr int getReady = 920056, isReadyNow = 920014;

DataCenter::QuickMatchManagerX& Room() { return DataCenter::QuickMatchManagerX::Get(); }
bool isAmongFriends() { return Room().matchInfo.playMode == QuickMatch::Mode::vsFriend; }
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

void QuickMatchRoomCompareUI::Apply() {
    Clear();
    uiCommonCompare->OnSelectInning(PlayRuleType::Inning4);
    uiCommonCompare->Refresh_FieldSelect(FieldType::Max, false);
    uiCommonCompare->Refresh_Compare(nullptr, nullptr);
    AllowChanges(false);
    UIUtil::SetActive(go_Empty, true);
    UIUtil::SetButtonName(button_Ready, getReady);
    UIUtil::SetButtonEnabled(button_Ready, false);
}

void QuickMatchRoomCompareUI::Refresh() {
    const bool isFull = Room().matchInfo.isAblePlay();
    uiCommonCompare->Refresh_Compare(Room().awayTeam().roster, Room().homeTeam().roster);
    AllowChanges(isFull && !Room().isMyTeamReady());
    UIUtil::SetActive(go_Empty, !isFull);
    if (!isFull || startCount->isRunning()) return;
    if (isAmongFriends()) return UIUtil::SetButtonEnabled(button_Ready, true);
    if (readyCount->isRunning()) return;
    Refresh_Ready(true);
    readyCount->Start(QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::MATCHING_WAITING_TIME));
}

void QuickMatchRoomCompareUI::AllowChanges(bool isAllowed) {
    isAllowed = isAllowed && isAmongFriends() && Room().matchInfo.isCreater();
    uiCommonCompare->Refresh_GameSetting(Room().matchInfo, isAllowed);
    UIUtil::SetButtonEnabled(button_GameSetting, isAllowed);
}

void QuickMatchRoomCompareUI::Refresh_Ready(bool isEnabled) {
    UIUtil::SetButtonName(button_Ready, isEnabled ? getReady : isReadyNow);
    UIUtil::SetButtonEnabled(button_Ready, isEnabled);
}

// Strangers begin at once.
void QuickMatchRoomCompareUI::OnStart(bool isStart) {
    Clear();
    UIUtil::SetButtonName(button_Ready, getReady);
    UIUtil::SetButtonEnabled(button_Ready, !isStart);
    if (!isStart) return;
    startCount->Start(isAmongFriends() ? QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::READY_TIME)
                                       : 0);
}

void QuickMatchRoomCompareUI::OnClickGameSetting() {
    onClickGameSetting();
    AppSound::PlayUISound(UIEffectSound::Select);
}

void QuickMatchRoomCompareUI::OnClickReady() {
    AllowChanges(Room().isMyTeamReady());  // the touch takes that back
    onClickReady();
    AppSound::PlayUISound(UIEffectSound::Select);
}
