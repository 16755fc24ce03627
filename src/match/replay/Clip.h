#pragma once
#include <array>
#include <optional>
#include <variant>
#include <vector>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "engine/defense/MPlaySetter.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/offense/OChangeToBaseInfo.h"
#include "facts/match/GameScoreboard.h"
#include "match/data/GameStateType.h"
#include "match/data/TurnRecords.h"
#include "match/replay/ClipType.h"

namespace Match {
class GameManager;
class Player;
class Team;
}  // namespace Match

namespace Replay {
constexpr size_t mostEvents = 500;  // of a kind, in one play

// Something that happened, and how many seconds after the pitch had left the hand.
template <class What>
struct Timed {
    double replayTime = 0;
    What what{};
};

// How the game stood when the play began.
struct Common {
    int inning() const { return gameScore ? gameScore->inning() : 0; }
    Engine::InningType inningtype() const { return gameScore ? gameScore->inningType() : Engine::InningType::Max; }

    void Save(const Match::GameManager& game);
    void Setting(Match::GameManager& game) const;
    void SetCounts(Match::GameManager& game) const;  // the score too
    void SetPitcher(Match::Player& pitcher) const;   // how tired he was

    std::optional<Match::GameScoreboard> gameScore;
    int count_S = -1, count_B = -1, count_O = -1;
    int batterOrder = -1;
    int pitcherTID = 0, pitchCount = -1;
    float useStaminaInGame = -1, useStamina = -1, fatigue = -1;
    int formationTID = 0;
    int runnerState = 0;  // a BaseRunnerState
};

// How much the play is worth seeing, and what that comes from.
struct Point {
    void Execute();

    float playPoint = 0;
    ClipType recType = ClipType::None;
    int before_outcount = 0, before_runnerstate = 0, before_score_A = 0, before_score_H = 0;
    int after_outcount = 0, after_runnerstate = 0, after_score_A = 0, after_score_H = 0;
    int earnScore = 0;
};

// What a side's players had done by then, in the order of its batters, and which positions they played. A place is
// empty where nobody has a record.
struct Record {
    void Save(const Match::Team& team);
    void TakePlaces(Match::Team& team) const;  // everybody to where he was; not when a file has lost somebody
    void Setting(const Match::Team& team) const;
    void Setting(const Match::Player& player) const;

    std::vector<std::optional<BatterRecord>> batterRec;
    std::vector<std::optional<PitcherRecord>> pitcherRec;
};

struct SwingData {
    Match::HitInfo hit;
    batter_swing swingType = batter_swing::none;
    strikezoneArea strikezoneType{};
    Engine::HitResult hitResult{};
    bool isFoul = false, isHBP = false;
};

struct Batter {
    int cardTID = -1;
    std::optional<Timed<SwingData>> swingData;
    std::optional<double> hitTime;      // when bat and ball met
    std::vector<Timed<bool>> buntList;  // he squares to bunt, or no longer does
};

struct PitchingData {
    int pitchTID = 0;
    Vec2 pitchPos{0};
    float ballReachTime = 0, ballMovement = 0;
    Match::CarelessPitchType carelessPitch{};
    Match::PitchRelease pitchRelease{};
    bool isIBB = false;  // he is put on without a pitch
};

struct ThrowEndData {
    Engine::HitResult hitResult{};
    Match::WildPitchInfo wildPitch;
};

struct Pitcher {
    int cardTID = -1;
    std::optional<PitchingData> pitchData;  // none for a pick-off
    std::optional<Timed<ThrowEndData>> throwEndData;
};

struct JudgeOnBase {
    Engine::E_PLAYER_POSITION runnerRole{}, errorRole{};
    bool bOut = false, bTag = false;
};
using ThrowBase = std::variant<Timed<Engine::EventDefenderThrow>, Timed<Engine::EventDefenderRunToBase>,
                               Timed<JudgeOnBase>, Timed<Engine::EventDefenderTag>>;

struct Defender {
    std::optional<Engine::EventHitCatch> swingDefInfo;  // who was to field the ball, and how
    std::vector<ThrowBase> throwList;
};

using RunBase = std::variant<Timed<Engine::OChangeToBaseInfo>, Timed<Engine::EventRunnerBaseReach>>;

struct RunnerData {
    int TID = -1;  // below 1 there is nobody
    float leadDist = -1;
    bool IsSteal = false;
    float stealDelay = -1;
    std::vector<RunBase> baserunList;
};

// The record of one play.
struct Clip {
    bool endScene() const {  // more came of it than another pitch
        using enum ClipType;
        return type != None && !(type >= hold_1b && type <= wildpitch) &&
               !(type >= celebrate_pitch && type <= celebrate_runner);
    }
    bool isHomeRun() const { return type >= ClipType::hr && type <= ClipType::hr4; }
    float scenePoint() const { return point.playPoint; }

    int order = 0;  // within its match
    ClipType type = ClipType::None;
    Common common;
    Point point;
    Batter batter;
    Pitcher pitcher;
    Defender defender;
    std::array<RunnerData, 4> runner;                    // the batter, and those on first, second and third
    std::vector<Timed<Match::GameStateType>> playState;  // the states that the match went through
    Record record_A, record_H;
};
}  // namespace Replay
