#pragma once
#include "net/Result.h"

namespace Net::GProtocol {
Result OnSend_R_MAINSCENE_CONTENTS_LOCK_LIST();
// May the player stay in that part of the game? If not he is told so, and led back to the lobby.
Result OnSend_R_MOVE_CONTENTS(int contentsID);
}  // namespace Net::GProtocol
