#pragma once
#include "facts/notification/Notification.h"

namespace DataCenter::Utility {
// Counts the club's cards for the red dots of that family: those that can be upgraded, those that can be trained, the
// new ones.
void CheckClientNotifications(std::initializer_list<Notification::Type> types);
}  // namespace DataCenter::Utility
