#pragma once
#include <optional>

#include "facts/match/GameLoader.h"
#include "facts/match/GameMode.h"
#include "facts/match/GameResult.h"
#include "facts/match/GameReward.h"
#include "facts/match/SetInfo.h"
#include "facts/match/TeamInfo.h"
#include "runtime/object/Action.h"

namespace Match {
class HRDerby;

// What only some modes say of a match.
struct GameContents {
    void Reset() { *this = {.isMyClubSkipHighlight = isMyClubSkipHighlight}; }

    int awayQuickTeamTID = 0, homeQuickTeamTID = 0;
    bool isMyClubPreMatch = false;       // a placement match, which the service doesn't keep
    bool isMyClubSkipHighlight = false;  // lasts from match to match
    bool isChampPreMatch = false;        // a tryout
};

// An earlier game of a side.
struct RecentRecordData {
    int awayTeamTID = 0, homeTeamTID = 0;
    int awayScore = 0, homeScore = 0;
    int state = 0;  // 0 it won, 1 it lost, 2 a draw
};

// Everything that describes a match before it begins, and what the match leaves behind.
class DataManager {
public:
    explicit DataManager(GameMode mode = {}, GameSubMode subMode = {})
        : gameMode(mode), gameSubMode(subMode), moduleType(GetDefaultModuleType()) {}

    PlayModuleType GetDefaultModuleType() const;  // Max where the mode must choose
    void Initialize();                            // an ordinary game without teams
    void Destroy();                               // the teams, the result and the reward

    void ApplyGameMode(GameMode mode, GameSubMode subMode) {
        gameMode = mode;
        gameSubMode = subMode;
    }
    bool ApplyGameLoader(Shared<GameLoader> loader);  // false for none
    void SetPassInning(int inning) { setInfo.passInning = std::clamp(inning, 0, 9); }

    bool isQuickPlay() const { return playType == PlayType::Quick; }
    Shared<TeamInfo> userTeamInfo() const { return teamMgr.GetUserTeam(); }

    GameMode gameMode;
    GameSubMode gameSubMode;
    PlayModuleType moduleType;
    PlayType playTypeBegin = PlayType::Play, playType = PlayType::Play;
    std::optional<uint64_t> seed;  // of all its chance; without one the match draws its own
    Shared<GameLoader> gameLoader;
    SetInfo setInfo;
    TeamManager teamMgr;
    GameContents gameContents;
    std::vector<RecentRecordData> awayTeamRecentRecords, homeTeamRecentRecords;  // the latest first
    Shared<HRDerby> hrDerby;

    GameResult gameResult;
    GameReward gameReward;
    Action<> reportEnd;  // of a match that only the game knows. Run once, as soon as its result stands
};
}  // namespace Match
