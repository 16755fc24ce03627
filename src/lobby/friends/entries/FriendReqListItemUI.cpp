/*
 * Fills one request row and keeps it current. Apply records which side the request is on and
 * whether it has already run out, then starts the countdown. OnFrame moves the row on from there,
 * so buttons and text follow the two flags and not the timer itself.
 */
#include "lobby/friends/entries/FriendReqListItemUI.h"

#include "facts/friends/Friend.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Friends.h"
#include "ui/UIUtil.h"

COMPONENT(FriendReqListItemUI)

void FriendReqListItemUI::Apply(FriendBox::ReqSubTab subTab, const FriendBase& request) {
    isReceived = subTab == FriendBox::ReqSubTab::Recv;
    isExpire = request.expireTimer.isExpire();
    countdown.Watch(request.expireTimer);
    ApplyBase(request);
    ApplyButtonState();
    RefreshRemainTime();
}

void FriendReqListItemUI::ApplyButtonState() {
    UIUtil::SetActive(go_RecvGroup, isReceived);
    UIUtil::SetActive(go_SendGroup, !isReceived);
    for (auto& button : {button_Accept, button_Reject, button_Cancel}) UIUtil::SetButtonEnabled(button, !isExpire);
}

void FriendReqListItemUI::RefreshRemainTime() {
    if (isExpire)
        UIUtil::SetText(text_RemainTime, isReceived ? Texts::tooLateToAnswer : Texts::neverAnswered);
    else
        UIUtil::SetText(text_RemainTime, isReceived ? Texts::answerWithin : Texts::openFor, countdown.text());
}

void FriendReqListItemUI::OnFrame() {
    auto tick = countdown.Update();
    if (tick == Countdown::Tick::Over) {
        // This must be set before the two refreshes below, because both read isExpire and not the
        // countdown. Without it the buttons would stay on and the old text would return.
        isExpire = true;
        ApplyButtonState();
    }
    if (tick != Countdown::Tick::None) RefreshRemainTime();
}
