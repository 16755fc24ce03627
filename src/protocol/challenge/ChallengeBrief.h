#pragma once
#include "net/Result.h"

namespace Net::GProtocol {
Result OnSend_R_MAINSCENE_RANKERBREAK(bool isAwaited = true);  // whom the lobby announces
}  // namespace Net::GProtocol
