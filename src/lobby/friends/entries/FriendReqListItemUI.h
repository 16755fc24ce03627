/*
 * Declares a row for one request, received or sent, that turns itself off when time runs out. It
 * decides nothing: a press hands the account's number to the owner through a callback.
 */
#pragma once
#include "lobby/friends/box/FriendBox.h"
#include "lobby/friends/entries/FriendItemUI.h"
#include "ui/widgets/Countdown.h"

class Button;

// A request to or from the player, and how long it can still be answered.
class FriendReqListItemUI : public FriendItemUI {
public:
    void Apply(FriendBox::ReqSubTab subTab, const FriendBase& request);

    OnAccount onAction, onCancel;

protected:
    void OnFrame() override;

private:
    void ApplyButtonState();
    void RefreshRemainTime();
    void OnClickAction() { onAction(accountID); }
    void OnClickCancel() { onCancel(accountID); }

    Ref<Text> text_RemainTime;
    Ref<SceneObject> go_RecvGroup, go_SendGroup;
    Ref<Button> button_Accept, button_Reject, button_Cancel;

    Countdown countdown;
    // Apply sets both. After that isExpire only goes from false to true, in OnFrame, until Apply
    // is called for another request.
    bool isReceived = false, isExpire = false;

    FIELDS(FriendItemUI, text_RemainTime, go_RecvGroup, go_SendGroup, button_Accept, button_Reject, button_Cancel)
    METHODS(OnClickAction, OnClickCancel)
};
