#pragma once
#include "net/Result.h"

// The matches of championships: how they begin, and what came of them.
namespace Net::GProtocol {
Result OnSend_R_CHAMP_MATCH_START(bool isReady);
Result OnSend_R_CHAMP_MATCH_CONTINUE();
Result OnSend_N_CHAMP_SCENE_OUT();  // he has left the room's screen
}  // namespace Net::GProtocol
