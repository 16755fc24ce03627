#pragma once
#include <optional>

#include "match/data/GameScoreboard.h"
#include "match/data/TurnRecords.h"
#include "replay/ClipType.h"

namespace Replay {
// How the game stood when the play began.
struct Common {
    int inning() const { return gameScore ? gameScore->inning() : 0; }
    Engine::InningType inningtype() const { return gameScore ? gameScore->inningType() : Engine::InningType::Max; }

    std::optional<Match::GameScoreboard> gameScore;
    int batterOrder = 0;
};

// How much the play is worth seeing, and what that comes from.
struct Point {
    float playPoint = 0;
    int before_runnerstate = 0, before_score_A = 0, before_score_H = 0;
    int after_runnerstate = 0, after_score_A = 0, after_score_H = 0;
};

struct SwingData {
    float LHValue = -1, LRValue = -1;  // the ball's angles: upwards and sideways
    float hitForce = -1;
    Vec3 hitPos;
    Engine::HitResult hitResult = Engine::HitResult::None;
};

struct Batter {
    int cardTID = -1;
    std::optional<SwingData> swingData;
};

struct PitchingData {
    int pitchTID = 0;
    Vec2 pitchPos;
    float ballReachTime = 0;
    Match::PitchRelease pitchRelease = Match::PitchRelease::Missing;
};

struct Pitcher {
    int cardTID = -1;
    std::optional<PitchingData> pitchData;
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
};
}  // namespace Replay
