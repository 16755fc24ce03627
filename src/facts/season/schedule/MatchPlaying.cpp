#include "facts/season/schedule/MatchPlaying.h"

#include "cards/tables/TeamDivisionTBL.h"
#include "cards/utility/TeamUtility.h"
#include "facts/match/DataManager.h"
#include "facts/match/TeamFactory.h"
#include "facts/season/awards/PlayerPosRanking.h"
#include "facts/season/league/SeasonTeam.h"
#include "facts/season/schedule/ScheduleInfo.h"

namespace MyClub::Season {
namespace {
void CountPennantGame(const MatchPlay& play, Team* away, Team* home) {
    const Match::GameResult& result = play.matchResult;
    if (away) away->ApplyPennantGame(*result.awayTeamRecord, result.awayDeltaScore());
    if (home) home->ApplyPennantGame(*result.homeTeamRecord, result.homeDeltaScore());
    if (!away || !home) return;
    if (away->isUserTeam) home->recordInfo.otherRecord.Result(result.awayDeltaScore());
    if (home->isUserTeam) away->recordInfo.otherRecord.Result(result.homeDeltaScore());
}

void CountPostSeasonGame(const MatchPlay& play, Team* away, Team* home) {
    if (away) away->ApplyPostSeasonGame(*play.matchResult.awayTeamRecord);
    if (home) home->ApplyPostSeasonGame(*play.matchResult.homeTeamRecord);
}
}  // namespace

bool MatchPlaying::ApplyNextRound(int round, const MatchInfos& games) {
    *this = {};
    roundNumber = round;
    for (auto& game : games) roundMatches.push_back({game});
    return !roundMatches.empty();
}

bool MatchPlaying::ApplyNextRoundEx(int round, const MatchInfos& games, int allStarProgress) {
    if (!ApplyNextRound(round, games)) return false;
    isAllStar = allStarProgress < GetAllStar();
    if (!isAllStar) return true;
    const auto sides = TeamDivisionTBL::GetDatas();
    MatchInfo game{.roundNumber = round,
                   .roundMatch = 1,
                   .awayTeamID = sides.front().teamTID,
                   .homeTeamID = sides.back().teamTID,
                   .isUserMatch = true,
                   .hrDerbyIndex = GetHRDerby(),
                   .allStarIndex = GetAllStar()};
    roundMatches = {{MakeShared<MatchInfo>(game)}};
    return true;
}

int MatchPlaying::MarkOf(int MatchInfo::*mark) const {
    for (const MatchPlay& play : roundMatches)
        if (int value = (*play.matchInfo).*mark; value > 0) return value;
    return 0;
}

bool MatchPlaying::IsRoundEnd() const {
    return !roundMatches.empty() && std::ranges::all_of(roundMatches, &MatchPlay::IsExitsResult);
}

MatchPlay* MatchPlaying::FindMatchPlayByTeamID(int teamID) {
    auto found = std::ranges::find_if(roundMatches, [=](auto& play) { return play.matchInfo->Has(teamID); });
    return found == roundMatches.end() ? nullptr : &*found;
}

MatchPlay* MatchPlaying::NextMatchPlay(int userTeamID) {
    if (MatchPlay* own = FindMatchPlayByTeamID(userTeamID); own && !own->IsExitsResult()) return own;
    auto next = std::ranges::find_if_not(roundMatches, &MatchPlay::IsExitsResult);
    return next == roundMatches.end() ? nullptr : &*next;
}

bool MatchPlaying::ApplyMatchStart(Match::DataManager& dataMgr, const ScheduleInfo& info, const TeamManager& teamMgr) {
    const MatchPlay* play = NextMatchPlay(info.userTeamTID);
    if (!play) return false;
    const MatchInfo& game = *play->matchInfo;
    dataMgr.Initialize();
    dataMgr.gameLoader = nullptr;  // nothing of the game before may reach this one
    dataMgr.setInfo.gameNo = game.gameNo();
    dataMgr.setInfo.stadiumTID = Manage::Utility::GetStadiumTIDFromTeamTID(game.homeTeamID);
    for (auto [side, teamTID] : {std::pair(FieldType::Home, game.homeTeamID), {FieldType::Away, game.awayTeamID}}) {
        auto team = teamMgr.FindTeam(teamTID);
        TeamFactory::BuildMyClubSeasonMatchTeam(dataMgr, side, info.seasonCalendar(), teamTID, team ? team->starter : 0,
                                                info.IsUserTeam(teamTID));
    }
    return true;
}

bool MatchPlaying::ApplyMatchResult(Match::DataManager& dataMgr) {
    auto play = std::ranges::find_if(roundMatches, [&](const MatchPlay& each) {
        const MatchInfo& game = *each.matchInfo;
        return game.gameNo() == dataMgr.setInfo.gameNo && game.awayTeamID == dataMgr.teamMgr.awayTeamTID() &&
               game.homeTeamID == dataMgr.teamMgr.homeTeamTID();
    });
    if (!dataMgr.gameResult.isValid() || play == roundMatches.end()) return false;
    if (play->matchInfo->isUserMatch) {
        play->awayTeam = dataMgr.teamMgr.awayTeam();
        play->homeTeam = dataMgr.teamMgr.homeTeam();
        if (auto best = PlayerPosRanking::GetMatchMVP(dataMgr.gameResult)) mvpRecord = best->record;
    }
    play->matchResult = dataMgr.gameResult;
    dataMgr.Destroy();
    return true;
}

bool MatchPlaying::ApplyRoundResult(const TeamManager& teamMgr, bool isPennantRace) {
    if (!IsRoundEnd()) return false;
    for (const MatchPlay& play : roundMatches) {
        MatchInfo& game = *play.matchInfo;
        if (game.isMatchEnd) continue;  // a game counts once
        game.Result(play.matchResult.awayScore(), play.matchResult.homeScore());
        game.ResultEx(play.matchResult.awayStarterTID, play.matchResult.homeStarterTID);
        if (isAllStar) continue;
        auto count = isPennantRace ? CountPennantGame : CountPostSeasonGame;
        count(play, teamMgr.FindTeam(game.awayTeamID).get(), teamMgr.FindTeam(game.homeTeamID).get());
    }
    return true;
}
}  // namespace MyClub::Season
