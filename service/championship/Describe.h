#pragma once
#include "protocol/packets/TournamentPackets.h"
#include "service/championship/Cup.h"

// Championships and who takes part, as packets tell of them.
namespace Service::Cups {
DateTime ToDate(int64_t unixTime);
// Whoever comes to it late, and wasn't told yet how it ended, still finds the trophy there.
ChampState StateOf(const Cup& cup);
int SecondsLeft(const Cup& cup);  // of its state or its round; never 0, which a game would take for news to ask for

Net::CHAMP_PROFILE ProfileOf(Session& viewer, int64_t account);
Net::CHAMP_MEMBER Told(Session& viewer, const Member& member);
// Only for a member or an invited friend with its PIN.
Net::CHAMP_ROOM Told(Session& viewer, const Cup& cup, bool withPin);
std::vector<Net::CHAMP_SEED> SeedsOf(const Cup& cup);
std::vector<Pairing> MatchesOf(Server& server, const Cup& cup);  // with those that are played at this moment
int64_t ReadyAt(const Cup& cup, const Member& member);           // when a neighbour says so; a person says it himself
Net::CHAMP_LIMITS LimitsOf(const Cup& cup);
std::vector<Net::CHAMP_RANK_ITEM> RewardsOf(const Cup& cup);
Net::CHAMP_TRYOUT_REWARD TryoutResultOf(const Cup& cup, int64_t account);
// How it ended for him.
Net::CHAMP_TOURNAMENT_REWARD RewardOf(Session& viewer, Cup& cup);
}  // namespace Service::Cups
