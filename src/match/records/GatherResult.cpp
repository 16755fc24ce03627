#include "match/records/GatherResult.h"

#include "cards/records/TeamRecord.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/records/GameRecorder.h"

namespace Match {
void GatherResult(const GameManager& gameMgr, GameResult& result) {
    result.gameScore = MakeShared<GameScoreboard>(gameMgr.gameInfo->gameScore);
    result.gameSituation = MakeShared<GameSituation>(*gameMgr.gameSituation);
    if (gameMgr.userPlayPattern) result.userPlayPattern = MakeShared<UserPlayPattern>(*gameMgr.userPlayPattern);

    const GameRecorder& recorder = *gameMgr.gameRecorder;
    result.awayTeamRecord = recorder.awayTeam.GetTeamRecord();
    result.homeTeamRecord = recorder.homeTeam.GetTeamRecord();
    result.winPitcherTID = recorder.winPitcherUID();
    result.losePitcherTID = recorder.losePitcherUID();
    result.savePitcherTID = recorder.savePitcherUID();
    // When both have left, each player reads that it was he: he has lost.
    for (const Team* team : {&gameMgr.opTeam(), &gameMgr.myTeam()})
        if (team->hasForfeited) result.forfeitedBy = team->fieldType();
    if (auto starter = gameMgr.awayTeam->teamInfo->startPitcher()) result.awayStarterTID = starter->cardTID();
    if (auto starter = gameMgr.homeTeam->teamInfo->startPitcher()) result.homeStarterTID = starter->cardTID();
}
}  // namespace Match
