#include "facts/match/GameResult.h"

#include "cards/records/TeamRecord.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/records/GameRecorder.h"

namespace Match {
void GameResult::GatherBy(const GameManager& gameMgr) {
    gameScore = MakeShared<GameScoreboard>(gameMgr.gameInfo->gameScore);
    gameSituation = MakeShared<GameSituation>(*gameMgr.gameSituation);
    if (gameMgr.userPlayPattern) userPlayPattern = MakeShared<UserPlayPattern>(*gameMgr.userPlayPattern);

    const GameRecorder& recorder = *gameMgr.gameRecorder;
    awayTeamRecord = recorder.awayTeam.GetTeamRecord();
    homeTeamRecord = recorder.homeTeam.GetTeamRecord();
    winPitcherTID = recorder.winPitcherUID();
    losePitcherTID = recorder.losePitcherUID();
    savePitcherTID = recorder.savePitcherUID();
    if (auto starter = gameMgr.awayTeam->teamInfo->startPitcher()) awayStarterTID = starter->cardTID();
    if (auto starter = gameMgr.homeTeam->teamInfo->startPitcher()) homeStarterTID = starter->cardTID();
}

const TeamRecord* GameResult::RecordOf(bool isWinner) const {
    if (!awayDeltaScore()) return nullptr;
    return ((awayDeltaScore() > 0) == isWinner ? awayTeamRecord : homeTeamRecord).get();
}

int GameResult::winUserID() const { return RecordOf(true) ? RecordOf(true)->userID : 0; }
int GameResult::loseUserID() const { return RecordOf(false) ? RecordOf(false)->userID : 0; }
int GameResult::winTeamTID() const { return RecordOf(true) ? RecordOf(true)->teamTID : 0; }
int GameResult::loseTeamTID() const { return RecordOf(false) ? RecordOf(false)->teamTID : 0; }
}  // namespace Match
