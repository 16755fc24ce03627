#pragma once
#include "facts/season/awards/AwardRules.h"
#include "protocol/packets/PlayCounters.h"
#include "service/season/Season.h"

// What the teams and players of a season did.
namespace Service::Season::Records {
enum class Span { PennantRace, PostSeason, Career };  // the career has only the club's totals, and outlasts the season

struct Line {
    static constexpr int wholeTeam = 0;

    int teamTID = 0;
    int cardUID = wholeTeam;  // the computer's cards have their design for it
    bool isPitcher = false;
    Net::PlayCounters counters{};
};
std::vector<Line> All(Session& player, Span span);  // also of cards that the club has given up
void Add(Session& player, Span span, const Line& line);

// The pennant race for the rules that game and service share. It looks into its lines.
MyClub::Season::AwardRules::PennantRace RaceOf(Session& player, const State& state, const std::vector<Line>& lines);
}  // namespace Service::Season::Records
