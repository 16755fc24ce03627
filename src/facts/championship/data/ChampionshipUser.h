#pragma once
#include <string>
#include <vector>

#include "runtime/base/Dates.h"
#include "runtime/object/Shared.h"

namespace Championship {
// Somebody who takes part, or once won.
struct User {
    int gameCount() const { return winCount + loseCount + drawCount; }
    int accountLV() const;
    bool isUser() const;  // the player himself
    void Reset();         // who he is; his place and counts stay

    int accountID = 0, accountDivision = 0;
    std::string accountName;
    int emblemTID = 0, skinTID = 0;
    int64_t accountExp = 0;
    int seedNo = 0, roundNo = 0;  // his place in the bracket, and how far he has come
    int connectState = 0, loginSec = 0;
    DateTime joinTime;
    bool isReady = false, isManager = false;
    bool isMatchEnd = false;  // of this round
    int winCount = 0, loseCount = 0, drawCount = 0;
    int tryoutPoint = 0, tryoutRank = 0;
    int tryoutPointDiff = 0;  // to the last one who would go on
};

struct UserList {
    int Count() const { return int(users.size()); }
    void Add(Shared<User> user) { users.push_back(std::move(user)); }
    Shared<User> Get(int index) const;
    Shared<User> GetUser() const;  // the player himself
    Shared<User> Find(int accountID) const;
    Shared<User> FindBySeedNo(int seedNo) const;
    Shared<User> Remove(int accountID);
    void Sort();  // by when they came
    void Clear() { users.clear(); }

    std::vector<Shared<User>> users;
};
}  // namespace Championship
