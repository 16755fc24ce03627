#include "facts/friends/FriendsManager.h"

#include "facts/friends/FriendDefineTBL.h"
#include "foundation/app/AppData.h"
#include "foundation/tables/TableRegister.h"

TABLE(FriendDefineTBL)

static const bool friendsAdded = AppData::Add<FriendsManager>("FriendsManager");

void FriendsManager::CleanUp() {
    friendList.clear();
    reqRecvList.clear();
    reqSendList.clear();
    recommendList.clear();
    searchList.clear();
    dicInviteDelay.clear();
    isSearch = false;
}

void FriendsManager::MarkKnown(FriendSearch& account) {
    int id = account.accountID();
    account.isFriend = friendList.Find(id);
    account.isRequest = reqRecvList.Find(id) || reqSendList.Find(id);
}

std::vector<FriendSearch> FriendsManager::GetRecommendList(int count) {
    std::vector<FriendSearch> shown = isSearch ? searchList : recommendList;
    if (!isSearch && count < std::ssize(shown)) {
        shown.resize(size_t(std::max(count, 0)));
        std::ranges::sort(shown, FriendBase::Sorting);
    }
    for (auto& account : shown) MarkKnown(account);  // requests were made and taken back since they came
    return shown;
}

// Those who were shown go to the end.
void FriendsManager::RecommendOthers(int count) {
    if (count > 0 && count < std::ssize(recommendList))
        std::ranges::rotate(recommendList, recommendList.begin() + count);
}

ExpireTimer FriendsManager::inviteExpireTimer(int accountID) const {
    auto found = dicInviteDelay.find(accountID);
    return found == dicInviteDelay.end() ? ExpireTimer() : found->second;
}
