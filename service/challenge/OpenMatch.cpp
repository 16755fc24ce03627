#include "service/challenge/OpenMatch.h"

#include "cards/tables/TeamListTBL.h"
#include "facts/challenge/ChallengeRules.h"
#include "facts/challenge/ChallengeTables.h"
#include "facts/match/PlayModuleType.h"
#include "runtime/base/Random.h"
#include "service/matches/KeptMatches.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service::Challenge {
namespace {
const Schema openMatches("breakerMatches", {"CREATE TABLE breakerMatch (account INTEGER PRIMARY KEY,"
                                            " ranker INTEGER NOT NULL, match BLOB NOT NULL)",
                                            "ALTER TABLE breakerMatch ADD COLUMN day INTEGER NOT NULL DEFAULT 0"});

void Enter(const Ladder::Entrant& entrant, size_t side, Net::E_RANKBREAKER_MATCHINFO& match) {
    match.teams[side] = entrant.team;
    match.teams[side].teamTID = TeamListTBL::GetData(entrant.team.teamTID)->teamGroupTID;
    entrant.TakeSide(side, match.sides);
}
}  // namespace

std::optional<OpenMatch> OpenMatch::Find(Session& player) {
    for (auto& [rankerUID, match, day] : player.store().Rows<int, std::string, int>(
             "SELECT ranker, match, day FROM breakerMatch WHERE account = ?", player.account))
        return OpenMatch{rankerUID, KeptMatches::Restored<Net::E_RANKBREAKER_MATCHINFO>(match), day};
    return {};
}

OpenMatch OpenMatch::Require(Session& player) {
    auto open = Find(player);
    if (!open) throw Refusal{E_HIGHLIGHT_NOT_EXISTS_MATCH};
    return *open;
}

OpenMatch OpenMatch::Begin(Session& player, const Ranker& ranker) {
    constexpr int fairWeather = 1, afternoon = 1, mild = 20;
    const int starter = RankBreakerDefineTBL::GetData(RankBreakerDefineData::StartPitcher);
    const auto club = Ladder::Entrant::Of(player, player.account, starter);
    if (!club.isComplete()) throw Refusal{E_MYCLUB_NOT_EXISTS_LINEUP};
    auto rival = TeamOf(player, ranker);
    rival.team.starter = uint8_t(starter);

    OpenMatch open{ranker.uid};
    auto& match = open.match;
    match.userSide = Random::Stream("challenges").Chance(0.5f);
    Enter(club, match.userSide, match);
    Enter(rival, !match.userSide, match);
    match.gameNo = ranker.uid;
    match.stadiumTID = TeamListTBL::GetData((match.userSide ? club : rival).team.teamTID)->teamGround;
    match.weatherTID = fairWeather;
    match.timeTID = afternoon;
    match.temperature = mild;
    match.playType = +Match::PlayType::Play;
    KeptMatches::Begin(match, {uint8_t(starter), uint8_t(starter)}, ::Challenge::gameStartInning);
    return open;
}

void OpenMatch::Save(Session& player) const {
    player.store().Run(
        "INSERT OR REPLACE INTO breakerMatch (account, ranker, match, day) VALUES (?, ?, CAST(? AS BLOB), ?)",
        player.account, rankerUID, KeptMatches::Stored(match), Day::Today());
}

void OpenMatch::Drop(Session& player) {
    player.store().Run("DELETE FROM breakerMatch WHERE account = ?", player.account);
}

bool OpenMatch::isOver() const { return KeptMatches::IsOver(match, ::Challenge::gameEndInning); }
}  // namespace Service::Challenge
