// The home run derby of a season: its entrants are chosen once, and a round counts when all its duels are decided.
#include "facts/season/tables/SeasonHomerunTournamentTBL.h"
#include "protocol/packets/DerbyPackets.h"
#include "runtime/base/Random.h"
#include "service/matches/KeptMatches.h"
#include "service/season/Records.h"
#include "service/server/Handler.h"

namespace Service::Season {
namespace {
using Net::SEASON_HRDERBY;

const Schema derbyTables("seasonDerbies", {"CREATE TABLE seasonDerby (account INTEGER PRIMARY KEY,"
                                           " mark INTEGER NOT NULL, derby BLOB NOT NULL)"});
const Eraser derbyOfSeason([](Session& player) {
    player.store().Run("DELETE FROM seasonDerby WHERE account = ?", player.account);
});

// Of the derby that is due, or else the last one.
int DerbyMarkOf(const State& state) { return std::max(EventsDue(state).hrDerby, state.hrDerbyIndex); }

std::optional<SEASON_HRDERBY> KeptDerby(Session& player, int mark) {
    auto kept = player.store().Value<std::string>("SELECT derby FROM seasonDerby WHERE account = ? AND mark = ?",
                                                  player.account, mark);
    if (!kept) return {};
    return KeptMatches::Restored<SEASON_HRDERBY>(*kept);
}

void Keep(Session& player, int mark, const SEASON_HRDERBY& derby) {
    player.store().Run("INSERT OR REPLACE INTO seasonDerby (account, mark, derby) VALUES (?, ?, CAST(? AS BLOB))",
                       player.account, mark, KeptMatches::Stored(derby));
}

SEASON_HRDERBY ChooseEntrants(Session& player, const State& state) {
    const auto lines = Records::All(player, Records::Span::PennantRace);
    SEASON_HRDERBY derby{.seed = Random::Stream("derbies").Int(1, INT32_MAX)};
    for (auto& slugger : MyClub::Season::AwardRules::Sluggers(Records::RaceOf(player, state, lines)))
        derby.entrants.push_back({slugger.teamTID, slugger.cardUID, slugger.cardTID, slugger.seasonCount});
    if (derby.entrants.empty()) throw Refusal{E_PLAYER_IS_INVALID};
    return derby;
}

size_t DuelsBefore(int round) {
    return size_t(std::ranges::count_if(SeasonHomerunTournamentTBL::GetDatas(),
                                        [round](auto& duel) { return duel.round < round; }));
}

// Nobody has hit a home run yet: it is still to be played.
bool isUndecided(const Net::DERBY_DUEL& duel) { return !duel.awayHomeRuns && !duel.homeHomeRuns; }
bool isLevel(const Net::DERBY_DUEL& duel) { return duel.awayHomeRuns == duel.homeHomeRuns && !isUndecided(duel); }

// What was decided before stays so.
bool Decide(std::span<Net::DERBY_DUEL> round, const std::vector<Net::DERBY_DUEL>& told) {
    if (told.size() != round.size() || std::ranges::any_of(told, isLevel)) return false;
    for (size_t i = 0; i < told.size(); ++i)
        if (isUndecided(round[i])) round[i] = told[i];
    return true;
}

const Handler derbyInfo([](Session& player, const Net::R_SEASON_HRDERBY_INFO&, Net::A_SEASON_HRDERBY_INFO& answer) {
    const State state = Require(player);
    const int mark = DerbyMarkOf(state);
    auto derby = KeptDerby(player, mark);
    if (!derby) {
        if (mark <= state.hrDerbyIndex) return E_MATCHROOM_NOT_FOUND_MATCH;
        Keep(player, mark, derby.emplace(ChooseEntrants(player, state)));
    }
    static_cast<SEASON_HRDERBY&>(answer) = *derby;
    return S_SUCCESS;
});

// The player's own duel is told once it is decided, the round's others later. What has counted is only told again.
const Handler derbyRound([](Session& player, const Net::R_SEASON_HRDERBY_RESULT& told,
                            Net::A_SEASON_HRDERBY_RESULT& answer) {
    State state = Require(player);
    const int mark = DerbyMarkOf(state);
    auto derby = KeptDerby(player, mark);
    const size_t before = DuelsBefore(told.round), after = DuelsBefore(told.round + 1);
    if (!derby || before == after || before > derby->duels.size()) return E_MATCHROOM_NOT_FOUND_MATCH;
    derby->duels.resize(std::max(derby->duels.size(), after));
    const std::span duels(derby->duels);
    if (std::ranges::any_of(duels.first(before), isUndecided)) return E_MATCHROOM_NOT_FOUND_MATCH;
    const auto round = duels.subspan(before, after - before);
    if (std::ranges::any_of(round, isUndecided)) {
        if (!Decide(round, told.duels)) return E_UNKNOWN;
        Keep(player, mark, *derby);
        if (after == SeasonHomerunTournamentTBL::GetDatas().size() && std::ranges::none_of(round, isUndecided)) {
            state.hrDerbyIndex = mark;
            Save(player, state);
        }
    }
    static_cast<SEASON_HRDERBY&>(answer) = *derby;
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Season
