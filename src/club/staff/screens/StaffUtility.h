#pragma once
#include <initializer_list>
#include "cards/MoneyType.h"
#include "facts/notification/NotificationType.h"

namespace MyClub::Utility {
int64_t GetSalary(int64_t price);  // what this player pays a coach or a member of the staff

// The player has come to where something ran out: a box says so, once, and its dot goes.
void TellExpiry(Notification::Type type);
void TellEndOfContract(Notification::Type type, bool isFilledAgain);  // which needs no words
void TellExpiry(Notification::Type message, std::initializer_list<Notification::Type> types);
}  // namespace MyClub::Utility
