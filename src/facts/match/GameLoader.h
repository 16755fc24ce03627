#pragma once
#include <optional>

#include "account/UserPlayPattern.h"
#include "cards/xPlayerData.h"
#include "facts/match/GameSituation.h"
#include "facts/match/PlayModuleType.h"
#include "facts/match/TeamKeepData.h"

namespace Match {
class DataManager;
class GameScoreboard;

struct xInningScore {
    uint16_t inning = 0, score = 0;
};
struct xRunnerData {
    int cardTID = 0;     // 0 for an empty base
    int pitcherTID = 0;  // who let him on
};
struct xChangeData {
    int seqNO = 0;
    int inCardTID = 0, outCardTID = 0;
};

// What a side has done so far.
struct xTeamLoadInfo {
    int score() const;

    int userID = 0, teamTID = 0;
    std::vector<xInningScore> inningScore;
    int errorCount = 0, hitCount = 0, ballCount = 0, runCount = 0;
    int pitchCount = 0;   // of the pitcher on the mound
    int batterIndex = 0;  // due up
    int holdCondition = 0;
    std::vector<xPlayerData> players;
    std::vector<xPlayerRecord> batterRecords, pitcherRecords;
    std::vector<xStreakRecord> streakRecords;
    std::vector<xChangeData> changeDatas;  // by seqNO
    std::vector<Shared<IRecord>> seasonRecords;
};

// How a match stands when it begins, or is taken up again. As it is made, nothing has happened yet.
class GameLoader {
public:
    // The result of a game that the service has already seen to its end.
    void ApplyMatchResult(DataManager& dataMgr) const;
    void ApplyGameScore(GameScoreboard& board) const;
    bool IsGameEnd() const;  // it is decided; a draw is not

    bool isNetMode = false;  // the match server tells all but the players
    bool isContinue = false;
    PlayType playTypeBegin = PlayType::Play, playType = PlayType::Play;
    int playInning = 0;  // 0 for the one that the match starts in
    InningType playInningType = InningType::Top;
    int outCount = 0, ballCount = 0, strikeCount = 0;
    xTeamLoadInfo awayTeamInfo, homeTeamInfo;
    xRunnerData runner_01base, runner_02base, runner_03base;
    int winPitcherID = 0, losePitcherID = 0, savePitcherID = 0;
    std::optional<GameSituation> gameSituation;
    std::optional<UserPlayPattern> userPlayPattern;
};
}  // namespace Match
