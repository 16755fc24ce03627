#pragma once
#include <span>

#include "facts/match/FieldType.h"
#include "net/Request.h"
#include "protocol/packets/KeptMatchPackets.h"

namespace Match {
struct ChangeData;
struct GameSituationInfo;
}  // namespace Match

// What the running match tells the server that keeps it. Each mode names the packets under which it does.
namespace Net::GProtocol {
// The latest, where a list can't hold them all.
std::vector<MATCH_SITUATION> OnPack_MATCH_SITUATION(std::span<const Match::GameSituationInfo> situations);
INGAME_TURNEND OnPack_INGAME_TURNEND();
INGAME_SKIPPED OnPack_INGAME_SKIPPED();
INGAME_PLAYER_CHANGE OnPack_INGAME_PLAYER_CHANGE(FieldType side, std::span<const Match::ChangeData> changes);
INGAME_INNING_CHANGE OnPack_INGAME_INNING_CHANGE();
INGAME_HOLDCONDITION OnPack_INGAME_HOLDCONDITION(FieldType side);
Result ForgetIfSent(const Result& report);  // what couldn't be sent goes with the next one

template <class Packet>
Result OnSend_N_INGAME_TURNEND() {
    return ForgetIfSent(Send(Packet{OnPack_INGAME_TURNEND()}));
}
template <class Packet>
Result OnSend_N_INGAME_HIGHLIGHT_SKIPPED() {
    return ForgetIfSent(Send(Packet{OnPack_INGAME_SKIPPED()}));
}
template <class Packet>
Result OnSend_R_INGAME_PLAYER_CHANGE(FieldType side, std::span<const Match::ChangeData> changes) {
    return Request(Packet{OnPack_INGAME_PLAYER_CHANGE(side, changes)});
}
template <class Packet>
Result OnTell_INGAME_PLAYER_CHANGE(FieldType side, std::span<const Match::ChangeData> made) {
    return Send(Packet{OnPack_INGAME_PLAYER_CHANGE(side, made)});
}
template <class Packet>
Result OnSend_R_INGAME_INNING_CHANGE() {
    return Request(Packet{OnPack_INGAME_INNING_CHANGE()});
}

Result OnRead_A_INGAME_PLAYER_CHANGE(PacketRead& packet);  // and makes it
Result OnRead_A_INGAME_INNING_CHANGE(PacketRead& packet);  // the match goes on, whatever it says
}  // namespace Net::GProtocol
