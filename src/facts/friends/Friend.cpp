#include "facts/friends/Friend.h"

#include <tuple>

#include "facts/friends/FriendDefineTBL.h"

bool FriendBase::Sorting(const FriendBase& a, const FriendBase& b) {
    auto order = [](const FriendBase& x) { return std::tuple(-+x.loginState, x.logoutSec, x.accountID()); };
    return order(a) < order(b);
}

static bool isFull(int gifts) { return gifts >= FriendDefineTBL::GetData(FriendDefineData::FriendshipMax); }

bool Friend::isSendPointMax() const { return isFull(sendGift); }
bool Friend::isPointMax() const { return isFull(sendGift) && isFull(recvGift); }

void Friend::CalcState() {
    using enum FriendState;
    if (isPointMax())
        state = isRecvReward ? Receive : expireTimer.isExpire() ? Reward : PointMax;
    else
        state = isSendPointMax() ? MyPointMax : isSendGift ? Send : Normal;
}

void Friend::BeginGiftPeriod() {
    isSendGift = isRecvGift = false;
    CalcState();
}

// Rewards first, then those who can be given something.
bool Friend::Sorting(const Friend& a, const Friend& b) {
    auto rank = [](const Friend& x) {
        return x.state == FriendState::Reward ? 0 : x.state == FriendState::Normal ? 1 : 2;
    };
    return rank(a) != rank(b) ? rank(a) < rank(b) : FriendBase::Sorting(a, b);
}
