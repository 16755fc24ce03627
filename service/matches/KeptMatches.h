#pragma once
#include "protocol/packets/KeptMatchPackets.h"
#include "service/server/Session.h"

// A match that has begun and isn't booked yet. It has its own copy of both lineups and all that the reports have told,
// so it goes on where it was broken off, whatever has become of the clubs since.
namespace Service::KeptMatches {
using Net::KEPT_MATCH;

// Before the first pitch. No report says who has begun; `starters` are the places in each rotation, from 0.
void Begin(KEPT_MATCH& match, const Net::BothSides<uint8_t>& starters, int inning);

// What the game tells while it is played. A report that can't be true is refused.
void EndTurn(KEPT_MATCH& match, size_t userSide, const Net::INGAME_TURNEND& told);
void SkipTurns(KEPT_MATCH& match, size_t userSide, const Net::INGAME_SKIPPED& told);
void ChangePlayers(KEPT_MATCH& match, const Net::INGAME_PLAYER_CHANGE& told);
void ChangeSides(KEPT_MATCH& match, const Net::INGAME_INNING_CHANGE& told);
void HoldLead(KEPT_MATCH& match, const Net::INGAME_HOLDCONDITION& told);

bool IsOver(const KEPT_MATCH& match, int endInning);
int RunsOf(const KEPT_MATCH& match, size_t side);
int StarterOf(const KEPT_MATCH& match, size_t side, int starter);  // his design
struct Records {
    std::vector<Net::MATCH_RECORD> batters, pitchers;  // by design
};
Records RecordsOf(const KEPT_MATCH& match, size_t side);

// How a store keeps a packet's body.
template <class Body>
std::string Stored(const Body& body) {
    Bytes bytes;
    PacketWriter writer(bytes);
    WriteFields(writer, body);
    return {bytes.begin(), bytes.end()};
}
template <class Body>
Body Restored(const std::string& stored) {
    const Bytes bytes(stored.begin(), stored.end());
    PacketRead reader(bytes);
    return ReadFields<Body>(reader);
}
}  // namespace Service::KeptMatches
