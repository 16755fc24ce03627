#pragma once
#include <vector>

#include "net/Result.h"

// What a club does with its cards. The answers change its roster, whatever scene is open.
namespace Net::GProtocol {
Result OnSend_R_MYCLUB_CARD_EXPUP(int cardUID);
Result OnSend_R_MYCLUB_CARD_LOCK(bool isLock, const std::vector<int>& cardUIDs);
}  // namespace Net::GProtocol
