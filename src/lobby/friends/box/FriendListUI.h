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
    void OnFrame() override { ApplyForAll(); }  // the day may turn in any row

private:
    void ApplyScroll();
    void ApplyForAll();
    static void OnDeleteFriend(int accountID);
    static void OnSendGift(int accountID);
    static void OnRecvReward(int accountID);
    void OnClickSendAll();
    void OnClickTakeAll();

    Ref<Text> text_Count;
    Ref<Button> button_SendAll, button_TakeAll;

    FIELDS(FriendTabUI, text_Count, button_SendAll, button_TakeAll)
    METHODS(OnClickSendAll, OnClickTakeAll)
};
