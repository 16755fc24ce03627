#pragma once
#include <cstdint>
#include <string>

namespace User {
// Who somebody is.
struct Account {
    int accountID = 0;  // 0 is nobody
    std::string accountName;
    int64_t accountExp = 0;

    void Reset() { *this = {}; }
};
}  // namespace User
