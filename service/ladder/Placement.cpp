#include "service/ladder/Placement.h"

#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/ladder/MyClubPlacementMatchTeamTBL.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "service/account/Experience.h"
#include "service/ladder/Points.h"
#include "service/ladder/Rankings.h"
#include "service/matches/MatchRewardTBL.h"
#include "service/matches/Possible.h"
#include "service/missions/Missions.h"
#include "service/server/Always.h"

namespace Service::Ladder::Placement {
namespace {
using Matches::Beginnings, Matches::isCount;

constexpr int open = -1;
enum class News { None, Played, Left };

// `result` is an Outcome, or -1 while the match is played. `news` is what its player hasn't been told of it.
const Schema placements("ladderPlacements",
                        {"CREATE TABLE ladderPlacement (account INTEGER, ladder INTEGER, match INTEGER,"
                         " result INTEGER NOT NULL, opponentTeam INTEGER NOT NULL DEFAULT 0,"
                         " awayScore INTEGER NOT NULL DEFAULT 0, homeScore INTEGER NOT NULL DEFAULT 0,"
                         " PRIMARY KEY (account, ladder, match)) WITHOUT ROWID",
                         "ALTER TABLE ladderPlacement ADD COLUMN news INTEGER NOT NULL DEFAULT 0"});

int Needed() { return MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::VERSUS_PLACEMENT_MATCH_MAX_COUNT); }

std::optional<int> OpenMatch(Session& player, LadderType ladder) {
    return player.store().Value<int>(
        "SELECT match FROM ladderPlacement WHERE account = ? AND ladder = ? AND result = ?", player.account, ladder,
        open);
}

// After the last one the club has its place.
void Finish(Session& player, LadderType ladder, const Match& match, News news) {
    player.store().Run(
        "UPDATE ladderPlacement SET result = ?, opponentTeam = ?, awayScore = ?, homeScore = ?, news = ?"
        " WHERE account = ? AND ladder = ? AND match = ?",
        match.result, match.opTeamTID, match.awayScore, match.homeScore, news, player.account, ladder, match.matchNo);
    const auto played = Played(player, ladder);
    if (int(played.size()) < Needed()) return;
    const int points = PointsAfterPlacement(int(std::ranges::count(played, +Outcome::Won, &Match::result)));
    Save(player, player.account, ladder, Now(player).number, {.points = points});
    Missions::Count(player, MissionType::FindPlace, 1, +ladder);
}

const Handler start([](Session& player, const Net::R_VERSUS_PLACEMENT_MATCH_START& asked,
                       Net::A_VERSUS_PLACEMENT_MATCH_START&) {
    const LadderType ladder = TypeOf(asked.ladderType);
    if (OpenMatch(player, ladder)) return S_SUCCESS;  // the answer was lost
    const int next = int(Played(player, ladder).size()) + 1;
    if (next > Needed()) return E_VERSUS_IS_UNABLE;
    player.store().Run("INSERT INTO ladderPlacement (account, ladder, match, result) VALUES (?, ?, ?, ?)",
                       player.account, ladder, next, open);
    player.server.The<Beginnings>().Note(player.account, Beginnings::Mode::Placement);
    return S_SUCCESS;
});

// The game tells no more of it than its score, so it pays only experience.
const Handler end([](Session& player, const Net::R_VERSUS_PLACEMENT_MATCH_END& told,
                     Net::A_VERSUS_PLACEMENT_MATCH_END& answer) {
    constexpr int fullLength = 9, tieBreak = 0;
    const LadderType ladder = TypeOf(told.ladderType);
    const auto number = OpenMatch(player, ladder);
    if (!number) return E_VERSUS_IS_MATCH_END;
    const auto teams = MyClubPlacementMatchTeamTBL::GetDatas(*number);
    if (!isCount(told.awayScore) || !isCount(told.homeScore) || told.userSide < 0 || told.userSide > 1 ||
        !std::ranges::count(teams, told.opTeamTID, &MyClubPlacementMatchTeamData::teamTID))
        return E_UNKNOWN;

    const int innings = ladder == LadderType::Action ? tieBreak : fullLength;
    player.server.The<Beginnings>().CheckTime(
        player.account, Beginnings::Mode::Placement,
        *PlayTypeSettingTBL::GetData(PlayTypeSettingTBL::ConvertPlayType(innings)), told.awayScore + told.homeScore);

    const int lead = (told.homeScore - told.awayScore) * (told.userSide ? 1 : -1);
    const Outcome outcome = OutcomeOf(lead);
    answer.ladderType = told.ladderType;
    answer.match = {*number, uint8_t(outcome), told.opTeamTID, told.awayScore, told.homeScore};
    const auto pay = MatchRewardTBL::GetData(innings);
    const int exp = lead > 0 ? pay->winExp : lead < 0 ? pay->loseExp : pay->drawExp;
    answer.rewards.push_back({Net::MATCH_REWARD::expForResult, exp});
    answer.accountExp = Experience::Add(player, exp);
    Finish(player, ladder, answer.match, News::Played);
    return S_SUCCESS;
});

// Nothing of it is kept before its end.
const Handler changePlayer = Always<Net::R_VERSUS_PLACEMENT_PLAYER_CHANGE, Net::A_VERSUS_PLACEMENT_PLAYER_CHANGE>();
const Handler skipped([](Session&, const Net::N_VERSUS_PLACEMENT_SKIPPED&) {});
const Handler turnEnd([](Session&, const Net::N_VERSUS_PLACEMENT_TURNEND&) {});
const Handler holdCondition([](Session&, const Net::N_VERSUS_PLACEMENT_HOLDCONDITION&) {});
}  // namespace

std::vector<Match> Played(Session& player, LadderType ladder) {
    std::vector<Match> played;
    for (auto& row : player.store().Rows<int, uint8_t, int, int16_t, int16_t>(
             "SELECT match, result, opponentTeam, awayScore, homeScore FROM ladderPlacement"
             " WHERE account = ? AND ladder = ? AND result != ? ORDER BY match",
             player.account, ladder, open))
        played.push_back(std::apply([](auto... columns) { return Match{columns...}; }, row));
    return played;
}

bool isOver(Session& player, LadderType ladder) { return int(Played(player, ladder).size()) >= Needed(); }

void GiveUp(Session& player, LadderType ladder) {
    constexpr int16_t runsOfAForfeit = 9;
    const auto number = OpenMatch(player, ladder);
    if (!number) return;
    const int anybody = MyClubPlacementMatchTeamTBL::GetDatas(*number)[0].teamTID;
    Finish(player, ladder, {*number, uint8_t(Outcome::Lost), anybody, 0, runsOfAForfeit}, News::Left);
}

Untold TakeNews(Session& player, LadderType ladder) {
    Untold untold;
    for (auto& [match, news] : player.store().Rows<int, News>(
             "SELECT match, news FROM ladderPlacement WHERE account = ? AND ladder = ? AND news != ?", player.account,
             ladder, News::None)) {
        untold.hasLeft |= news == News::Left;
        untold.isPlaced |= match == Needed();
    }
    player.store().Run("UPDATE ladderPlacement SET news = ? WHERE account = ? AND ladder = ?", News::None,
                       player.account, ladder);
    return untold;
}
}  // namespace Service::Ladder::Placement
