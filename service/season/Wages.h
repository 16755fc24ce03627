#pragma once
#include "protocol/packets/MatchReportPackets.h"
#include "service/club/Cards.h"
#include "service/season/Season.h"

namespace Service::Season {
struct Round;

int PaidGames(Session& player);   // of today
int AddedGames(Session& player);  // to today's allowance, by videos
void AddGames(Session& player, int games);

// What one of the club's games is worth: nothing at a level that doesn't pay, or beyond the day's allowance.
struct Wages {
    static Wages Claim(Session& player, const State& state, const Round& round);  // uses up one of these

    std::vector<Net::GAMEMONEY> PayGold(Session& player, std::vector<Net::MATCH_REWARD>& told) const;
    int Teach(Cards::Owned& card) const;  // gives what it has learned

    int gold = 0, masteryGold = 0;
    int accountExp = 0, lineupExp = 0, farmExp = 0;
};
}  // namespace Service::Season
