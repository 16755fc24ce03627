#pragma once
#include "protocol/packets/ChallengePackets.h"
#include "service/challenge/Rankers.h"

// The match of somebody against a ranker, from its start to its booking: one each. It is kept as the very event that
// describes it to the game.
namespace Service::Challenge {
struct OpenMatch {
    static std::optional<OpenMatch> Find(Session& player);
    static OpenMatch Require(Session& player);  // refused without one
    // Refused for a club without a lineup.
    static OpenMatch Begin(Session& player, const Ranker& ranker);
    void Save(Session& player) const;
    static void Drop(Session& player);

    bool isOver() const;
    size_t userSide() const { return match.userSide; }

    int rankerUID = 0;
    Net::E_RANKBREAKER_MATCHINFO match;
    int day = 0;  // on which it was last played
};
}  // namespace Service::Challenge
