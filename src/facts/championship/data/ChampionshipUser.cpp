#include "facts/championship/data/ChampionshipUser.h"

#include <algorithm>

#include "account/UserInfo.h"
#include "account/UserLevelTBL.h"

namespace Championship {
namespace {
template <class Is>
Shared<User> FirstOf(const std::vector<Shared<User>>& users, Is is) {
    auto found = std::ranges::find_if(users, [&](auto& user) { return is(*user); });
    return found != users.end() ? *found : Shared<User>();
}
}  // namespace

int User::accountLV() const { return UserLevelTBL::GetLevel(accountExp); }
bool User::isUser() const { return accountID == UserInfo::Inst().accountID(); }

void User::Reset() {
    accountID = accountDivision = emblemTID = skinTID = 0;
    accountName.clear();
    accountExp = 0;
}

Shared<User> UserList::Get(int index) const {
    return size_t(index) < users.size() ? users[size_t(index)] : Shared<User>();
}
Shared<User> UserList::GetUser() const {
    return FirstOf(users, [](auto& user) { return user.isUser(); });
}
Shared<User> UserList::Find(int accountID) const {
    return FirstOf(users, [=](auto& user) { return user.accountID == accountID; });
}
Shared<User> UserList::FindBySeedNo(int seedNo) const {
    return FirstOf(users, [=](auto& user) { return seedNo > 0 && user.seedNo == seedNo; });
}
Shared<User> UserList::Remove(int accountID) {
    auto gone = Find(accountID);
    if (gone) std::erase(users, gone);
    return gone;
}
void UserList::Sort() {
    std::ranges::stable_sort(users, {}, [](auto& user) { return user->joinTime.ticks; });
}
}  // namespace Championship
