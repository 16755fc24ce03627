#pragma once
#include "net/Result.h"
#include "protocol/packets/ContentsLockPackets.h"

namespace Net::GProtocol {
Result OnSend_R_MAINSCENE_CONTENTS_LOCK_LIST();
// May the player stay in that part of the game? If not he is told so, and led back to the lobby.
Result OnSend_R_MOVE_CONTENTS(int contentsID);

Result OnRecv_A_LOCK_MOVE_CONTENTS(PacketRead& packet, A_LOCK_MOVE_CONTENTS& lock);
E_CONTENTS_LOCK OnRecv_E_CONTENTS_LOCK(PacketRead& packet);
}  // namespace Net::GProtocol
