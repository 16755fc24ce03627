#pragma once
#include "net/Result.h"

namespace Net::GProtocol {
Result OnSend_R_ITEM_EXCHANGE_LIST();
}  // namespace Net::GProtocol
