#pragma once
#include <array>
#include <optional>
#include <vector>

#include "cards/records/GameSituationType.h"
#include "engine/core/EngineTypes.h"
#include "runtime/base/Math.h"

namespace Match {
class Player;

// Off the bat: degrees up, and toward first base.
struct BattedBall {
    float kmh = 0, up = 0, side = 0;
};

// What is made to happen at one pitch. The fielders and the runners do the rest themselves.
struct Script {
    enum class Pitch { Strike, Ball, HitsBatter, InTheDirt };
    enum class Batter { Takes, Misses, Hits, Bunts };

    static Script Hit(BattedBall ball) { return {.batter = Batter::Hits, .ball = ball}; }
    static Script Bunt(BattedBall ball) { return {.batter = Batter::Bunts, .ball = ball}; }

    Pitch pitch = Pitch::Strike;
    Batter batter = Batter::Takes;
    BattedBall ball;
    std::string_view steals;  // from these bases: "13"
    int pickOff = 0;          // to that base, in place of the pitch
};

// One pitch and its play, as it ended. In a statistical game it is a whole plate appearance, or a steal.
struct Turn {
    struct Runner {
        const Player* player = nullptr;
        int base = 0;  // where he ended; 4 when he scored
        bool isOut = false;

        bool isOnBase() const { return player && !isOut && base < 4; }
    };
    struct Possession {
        E_PLAYER_POSITION role;
        float time;  // on the play clock
        Vec3 place;
    };

    bool Has(GameSituationType type) const { return std::ranges::count(situations, type) > 0; }

    int number = 0;  // from 1
    int inning = 0;
    InningType half = InningType::Top;
    int outsBefore = 0, outs = 0, runs = 0;
    const Player* batter = nullptr;
    std::array<Runner, 4> runners;  // by the base they began on; the batter only if he is done batting
    std::vector<GameSituationType> situations;

    // Only in played games
    HitResult result = HitResult::None;
    bool isSwing = false;
    std::optional<BattedBall> ball;
    float carry = 0;                  // metres, with no wall or glove in its way
    std::vector<Possession> holders;  // who had the ball after the pitch, in order
};
}  // namespace Match
