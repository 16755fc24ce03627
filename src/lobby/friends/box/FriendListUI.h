#pragma once
#include "lobby/friends/box/FriendTabUI.h"

class Button;
class Text;

// The player's friends: gifts, rewards and goodbyes.
class FriendListUI : public FriendTabUI {
public:
    void Apply(const Shared<FriendBox::SetInfo>& info) override;
    void Refresh() override;

protected:
    void OnFrame() override { ApplySendAll(); }  // the day may turn in any row

private:
    void ApplyScroll();
    void ApplySendAll();
    static void OnDeleteFriend(int accountID);
    static void OnSendGift(int accountID);
    static void OnRecvReward(int accountID);
    void OnClickSendAll();

    Ref<Text> text_Count;
    Ref<Button> button_SendAll;

    FIELDS(FriendTabUI, text_Count, button_SendAll)
    METHODS(OnClickSendAll)
};
