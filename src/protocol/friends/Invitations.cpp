/*
 * Carries invitations to a practice match and the replies to them. The answers to the player's own
 * requests are read just for their result, while two of the events hand their whole body to the
 * caller. Accepting or refusing goes through the function at the end, which adds the match's
 * settings from the quick match manager.
 */
#include "protocol/friends/Invitations.h"

#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"

namespace Net::GProtocol {
Result OnSend_R_QUICKMATCH_EXERCISE_INVITE_DENY() { return Request(R_QUICKMATCH_EXERCISE_INVITE_DENY()); }
Result OnSend_R_QUICKMATCH_EXERCISE_ANSWER(bool isAgree, int denyType, int matchQType, int playTypeSettingTID) {
    // The packet has denyType last, whereas the function takes it second.
    return Request(R_QUICKMATCH_EXERCISE_ANSWER{isAgree, uint8_t(matchQType), playTypeSettingTID, uint8_t(denyType)});
}

Result OnRecv_A_QUICKMATCH_EXERCISE_INVITE(PacketRead& packet) {
    A_QUICKMATCH_EXERCISE_INVITE answer;
    return Answer(packet, answer);
}
Result OnRecv_E_QUICKMATCH_EXERCISE_INVITE(PacketRead& packet, E_QUICKMATCH_EXERCISE_INVITE& invitation) {
    invitation = ReadFields<E_QUICKMATCH_EXERCISE_INVITE>(packet);
    return Result::OK();
}
Result OnRecv_A_QUICKMATCH_EXERCISE_INVITE_DENY(PacketRead& packet) {
    A_QUICKMATCH_EXERCISE_INVITE_DENY answer;
    return Answer(packet, answer);
}
Result OnRecv_E_QUICKMATCH_EXERCISE_INVITE_DENY(PacketRead& packet) {
    E_QUICKMATCH_EXERCISE_INVITE_DENY event;
    // Read through Answer for its result, unlike the other two events, and Hidden because it
    // answers no request.
    return Answer(packet, event, Waiting::Hidden);
}
Result OnRecv_A_QUICKMATCH_EXERCISE_ANSWER(PacketRead& packet) {
    A_QUICKMATCH_EXERCISE_ANSWER answer;
    return Answer(packet, answer);
}
Result OnRecv_E_QUICKMATCH_EXERCISE_ANSWER(PacketRead& packet, E_QUICKMATCH_EXERCISE_ANSWER& answer) {
    answer = ReadFields<E_QUICKMATCH_EXERCISE_ANSWER>(packet);
    return Result::OK();
}
}  // namespace Net::GProtocol

Net::Result DataGlobalProtocol::OnSend_R_QUICKMATCH_EXERCISE_ANSWER(bool isAgree, int denyType) {
    auto& match = DataCenter::Inst::quickMatchMgr->friendInfo;
    // Noted before the request goes out, and it stays so even if the sending fails.
    match.isInviteAgree = isAgree;
    return Net::GProtocol::OnSend_R_QUICKMATCH_EXERCISE_ANSWER(isAgree, denyType, match.matchQType,
                                                               match.playTypeSettingTID);
}
