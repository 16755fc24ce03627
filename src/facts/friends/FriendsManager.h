#pragma once
#include <map>
#include <optional>
#include <vector>

#include "facts/friends/Friend.h"
#include "foundation/Singleton.h"
#include "runtime/object/Signal.h"

// Accounts, each of them once.
template <class T>
class FriendList : public std::vector<T> {
public:
    void Add(T account) {
        if (!Find(account.accountID())) this->push_back(std::move(account));
    }
    T* Find(int accountID) {
        auto found = std::ranges::find(*this, accountID, &T::accountID);
        return found == this->end() ? nullptr : &*found;
    }
    std::optional<T> Del(int accountID) {
        auto* found = Find(accountID);
        if (!found) return {};
        T account = std::move(*found);
        this->erase(this->begin() + (found - this->data()));
        return account;
    }
};

// The player's friends, and who might become one.
class FriendsManager : public Singleton<FriendsManager> {
public:
    static inline Signal changed;

    void Initialize() { CleanUp(); }
    void Destroy() { CleanUp(); }
    void CleanUp();
    void SortingFriend() { std::ranges::sort(friendList, Friend::Sorting); }
    void MarkKnown(FriendSearch& account);  // whether he is a friend, or a request is open
    // What the last search found, or else the first so many of the recommended, who stay until others are wanted.
    std::vector<FriendSearch> GetRecommendList(int count);
    void RecommendOthers(int count);

    // A friend who was invited to a championship is left alone for a while, however often the list is fetched.
    void ActiveInviteDelay(int accountID, int seconds) { dicInviteDelay[accountID].Active(seconds); }
    ExpireTimer inviteExpireTimer(int accountID) const;

    FriendList<Friend> friendList;
    FriendList<FriendBase> reqRecvList, reqSendList;
    FriendList<FriendSearch> recommendList, searchList;
    bool isSearch = false;  // the last search is shown in place of the recommended

private:
    std::map<int, ExpireTimer> dicInviteDelay;
};
