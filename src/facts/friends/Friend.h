#pragma once
#include "account/Account.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/base/Enum.h"

// Somebody else's account.
struct FriendBase {
    NESTED_ENUM(ConnectState, Disconnect, Connect, GamePlaying)

    int accountID() const { return accountInfo.accountID; }
    const std::string& accountName() const { return accountInfo.accountName; }
    int accountLevel() const { return accountInfo.accountLevel(); }
    bool isOnline() const { return loginState != ConnectState::Disconnect; }
    static bool Sorting(const FriendBase& a, const FriendBase& b);  // whoever was here last comes first

    User::Account accountInfo;
    int division = 0;  // requests name him by his id and this
    int emblemTID = 0;
    int logoutSec = 0;  // since he was here
    ConnectState loginState = ConnectState::Disconnect;
    ExpireTimer expireTimer;  // of the day's gifts, or of a request
};

// The gifts of the last days have filled it, and what comes of that.
ENUM(FriendState, Normal, Send, MyPointMax, PointMax, Reward, Receive)

struct Friend : FriendBase {
    bool isSendPointMax() const;
    bool isPointMax() const;
    bool isRecvable() const { return isPointMax() && expireTimer.isExpire(); }
    static bool ValidSending(const Friend& to) { return !to.isSendGift && !to.isSendPointMax(); }
    void CalcState();
    void BeginGiftPeriod();                                 // the day's gifts may be given again
    static bool Sorting(const Friend& a, const Friend& b);  // who comes first

    int sendGift = 0, recvGift = 0;
    int champIndex = 0;                           // a championship room he is in
    bool isSendGift = false, isRecvGift = false;  // today
    bool isRecvReward = false;
    bool isPlayRewardEff = false;  // to be shown once
    FriendState state = FriendState::Normal;
};

// Somebody who isn't a friend yet, or is one that was looked for.
struct FriendSearch : FriendBase {
    bool isFriend = false;
    bool isRequest = false;  // from one of the two to the other
};
