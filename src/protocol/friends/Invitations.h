/*
 * Declares the messages by which players invite each other to a match, agree or refuse.
 */
#pragma once
#include "net/Result.h"
#include "protocol/packets/InvitationPackets.h"

namespace Net::GProtocol {
Result OnSend_R_QUICKMATCH_EXERCISE_INVITE_DENY();
// Takes the match's settings from the caller; the shorter one below finds them itself.
Result OnSend_R_QUICKMATCH_EXERCISE_ANSWER(bool isAgree, int denyType, int matchQType, int playTypeSettingTID);

Result OnRecv_A_QUICKMATCH_EXERCISE_INVITE(PacketRead& packet);
// Overwrites the whole invitation and returns OK.
Result OnRecv_E_QUICKMATCH_EXERCISE_INVITE(PacketRead& packet, E_QUICKMATCH_EXERCISE_INVITE& invitation);
Result OnRecv_A_QUICKMATCH_EXERCISE_INVITE_DENY(PacketRead& packet);
Result OnRecv_E_QUICKMATCH_EXERCISE_INVITE_DENY(PacketRead& packet);
Result OnRecv_A_QUICKMATCH_EXERCISE_ANSWER(PacketRead& packet);
Result OnRecv_E_QUICKMATCH_EXERCISE_ANSWER(PacketRead& packet, E_QUICKMATCH_EXERCISE_ANSWER& answer);
}  // namespace Net::GProtocol

namespace DataGlobalProtocol {
Net::Result OnSend_R_QUICKMATCH_EXERCISE_ANSWER(bool isAgree, int denyType);  // to the invitation that came last
}  // namespace DataGlobalProtocol
