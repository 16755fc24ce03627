#pragma once
#include "facts/friends/Friend.h"
#include "lobby/friends/entries/FriendItemUI.h"
#include "runtime/object/Record.h"

class Button;
class Slider;

// A friend: the gifts of both sides and what they have earned, or a button that invites him.
class FriendListItemUI : public FriendItemUI {
public:
    NESTED_ENUM(Purpose, None, Default, FriendVersus, CustomModeInvite, Max)

    // The gifts of one side.
    class Gauge : public Record {
    public:
        void Apply(int gifts, bool isGivenToday) const;

        Ref<Toggle> toggle;
        Ref<Slider> slider;
        Ref<Text> text_Count;

        FIELDS(Record, toggle, slider, text_Count)
    };

    void Apply(Friend& shown, Purpose forWhat);

    OnAccount onDelete, onSendGift, onRecvReward;
    OnAccount onInteractFriend;  // without it he is invited to a friendly match

protected:
    void OnFrame() override;

private:
    void EnableFriendDetailOptions(bool enable);
    void ApplyGiftState();
    void ApplyButtonState();
    void BeginGiftPeriod();
    void RefreshInvite();

    void OnClickDelFriend() { onDelete(accountID); }
    void OnClickSendGift() { onSendGift(accountID); }
    void OnClickRecvReward() { onRecvReward(accountID); }
    void OnClickFriendVersus();

    Gauge sendGift, recvGift;
    Ref<Button> button_SendGift, button_RecvReward, button_FriendVersus, button_DetailFriendVersus, button_Delete;
    Ref<Text> text_Reward, text_RemainTimer, text_DetailFriendVersus;
    Ref<SceneObject> image_NormalReward, image_ValidReward, image_RecvReward, group_Gift, group_RecvEffect;

    Friend friendData;  // a copy: the next answer replaces the list
    Purpose purpose = Purpose::None;
    bool isExpire = true;

    FIELDS(FriendItemUI, sendGift, recvGift, button_SendGift, button_RecvReward, button_FriendVersus,
           button_DetailFriendVersus, button_Delete, text_Reward, text_RemainTimer, text_DetailFriendVersus,
           image_NormalReward, image_ValidReward, image_RecvReward, group_Gift, group_RecvEffect)
    METHODS(OnClickDelFriend, OnClickSendGift, OnClickRecvReward, OnClickFriendVersus)
};
