#pragma once
#include <cstdint>
#include <string>

namespace User {
// Who somebody is.
struct Account {
    int accountLevel() const;
    std::string lvAccountName() const;  // with the level before it
    bool IsMaxLevel(bool isSameLevel) const;
    void Reset() { *this = {}; }

    int accountID = 0;  // 0 is nobody
    std::string accountName;
    int64_t accountExp = 0;
};
}  // namespace User
