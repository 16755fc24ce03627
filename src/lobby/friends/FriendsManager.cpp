#include "lobby/friends/FriendsManager.h"

#include <tuple>

#include "foundation/app/AppData.h"
#include "foundation/tables/TableRegister.h"
#include "lobby/friends/FriendDefineTBL.h"

TABLE(FriendDefineTBL)

static const bool added = AppData::Add<FriendsManager>("FriendsManager");

void FriendsManager::CleanUp() {
    friendList.clear();
    reqRecvList.clear();
    reqSendList.clear();
    recommendList.clear();
    searchList.clear();
    isSearch = false;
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

// Rewards first, then those who can be given something, then whoever was here last.
bool Friend::Sorting(const Friend& a, const Friend& b) {
    auto order = [](const Friend& x) {
        int rank = x.state == FriendState::Reward ? 0 : x.state == FriendState::Normal ? 1 : 2;
        return std::tuple(rank, -+x.loginState, x.logoutSec, x.accountID());
    };
    return order(a) < order(b);
}
