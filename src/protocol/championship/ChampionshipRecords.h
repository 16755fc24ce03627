#pragma once
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/data/ChampionshipResults.h"
#include "facts/championship/data/ChampionshipTeam.h"
#include "protocol/packets/TournamentPackets.h"

// How packets tell of championships.
namespace Net::GProtocol {
// For who writes into it.
inline ChampionshipManager& ChangedCups() {
    ChampionshipManager::changed.Raise();
    return ChampionshipManager::Inst();
}

Championship::User ToUser(const CHAMP_USER& told);
Championship::User ToUser(const CHAMP_PROFILE& told);
Championship::User ToUser(const CHAMP_MEMBER& told);
Championship::RoomInfo ToRoom(const CHAMP_ROOM& told);
Championship::UserList ToMembers(const A_CHAMP_JOININFO& told);  // the first who joined first
Championship::RoundMatch ToMatch(const CHAMP_MATCH& told);
void ReadLimits(const CHAMP_LIMITS& told, Championship::Limit& limits);
Championship::TournamentReward ToReward(const CHAMP_TOURNAMENT_REWARD& told);
void ReadSummary(const CHAMP_ROOM_SUMMARY& told, Championship::RoomInfo& room);

// False for a card that this game doesn't know: those before it stay.
bool ReadCards(const std::vector<CHAMP_CARD>& told, Roster& roster);
bool ReadTeam(const CHAMP_TEAM& told, Championship::Team& team);

std::vector<CHAMP_PLACED_CARD> LineupOf(const Shared<Roster>& roster);  // empty without one
}  // namespace Net::GProtocol
