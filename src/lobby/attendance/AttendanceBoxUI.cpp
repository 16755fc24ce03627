#include "lobby/attendance/AttendanceBoxUI.h"

#include "account/UserInfo.h"
#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/attendance/AttendanceDayUI.h"
#include "lobby/attendance/AttendanceScheduleUI.h"
#include "missions/growth/MissionGuideUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/Gifts.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(AttendanceBoxUI)
POPUP(AttendanceBoxUI, 19, Popup::Show, 980, UIResc(1025))

void AttendanceBoxUI::Open() {
    if (auto box = MainUI::Open<AttendanceBoxUI>(UI::AttendanceBoxUI)) box->Show(AttendanceManager::Type::Normal);
}

void AttendanceBoxUI::Init() { scheduleUI->Init(); }

AttendanceManager::AttendanceData& AttendanceBoxUI::data() const {
    return DataCenter::Inst::attendanceMgr->GetAttendanceData(type);
}

void AttendanceBoxUI::Show(AttendanceManager::Type newType) {
    type = newType;
    scheduleUI->Refresh(data().days);
    SetTouchToClose(!data().isValid() || !data().rewardableToday());
}

void AttendanceBoxUI::SetTouchToClose(bool value) {
    touchToClose = value;
    UIUtil::SetButtonEnabled(button_Screen, true);
    UIUtil::SetActive(go_StampHint, !value);
    UIUtil::SetActive(go_CloseHint, value);
}

void AttendanceBoxUI::OnClickScreen() {
    if (!button_Screen->Interactable()) return;
    auto& reward = data().serverRewardRecvData;
    if (touchToClose || !reward || data().isEnded()) return ClosePopup();
    UIUtil::SetButtonEnabled(button_Screen, false);
    UIUtil::SetActive(go_StampHint, false);
    data().Attend(reward->recvDay);
    // A day that the card has no place for is told without a stamp.
    if (auto day = scheduleUI->GetDayUI(reward->recvDay))
        day->Attend(Bind(this, &AttendanceBoxUI::OnStampAnimationEnd));
    else
        OnActionStampAnimationEnd();
}

void AttendanceBoxUI::OnStampAnimationEnd() {
    constexpr float timeToSeeIt = 0.5f;
    CallLater(&AttendanceBoxUI::OnActionStampAnimationEnd, timeToSeeIt);
}

void AttendanceBoxUI::OnActionStampAnimationEnd() {
    auto& reward = data().serverRewardRecvData;
    if (!reward) return SetTouchToClose(true);
    MessageBoxUI::Open({.msg = AppString::GetString(Texts::goodToSeeYou),
                        .onMessage = Bind(this, [this](MsgID) { OnRewardSeen(); }),
                        .itemUnits = {{reward->rewardItemTID, reward->rewardItemCount}}});
}

void AttendanceBoxUI::OnRewardSeen() {
    data().serverRewardRecvData.reset();
    SetTouchToClose(true);
}

void AttendanceBoxUI::Hide() {
    SetActive(false);
    AppSound::PlayUISound(UIEffectSound::Cancel);
}

void AttendanceBoxUI::ClosePopup() {
    Hide();
    MissionGuideUI::EffectRefresh();
    if (!UserInfo::Inst().awaitsFirstStamp) return;
    UserInfo::Inst().awaitsFirstStamp = false;
    DataCenter::Inst::dashboardMgr->wasOpen = true;  // a new player has enough to look at
    MissionGuideUI::ShowTutorialScreen();
}
