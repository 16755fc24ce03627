#pragma once
#include "runtime/base/Enum.h"

class PacketRead;

namespace Match {
ENUM(MECHANISM_PACKET_TYPE, None, RUNNER_BASE_REACH, RUNNER_CHANGE_TO_BASE, RUNNER_SET_STATE, RUNNER_MOVE,
     RUNNER_MOTION, DEFENDER_RUN_TO_BASE, DEFENDER_THROW, DEFENDER_TAG, DEFENDER_FORMATION_BEHAV)

// Reads what the other person's runners and fielders do, and lets ours do the same. A plan that makes no sense is
// dropped and logged.
namespace PacketHandler {
void OnReceive(MECHANISM_PACKET_TYPE type, PacketRead& packet);
}
}  // namespace Match
