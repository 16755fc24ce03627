#pragma once
#include <optional>

#include "engine/core/EngineTypes.h"
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class DPlayer;
struct DFieldFormationBehaviour;

// Where those without the ball belong, and how long they need to get there.
namespace DFieldFormationFunction {
float Calc_SafeZoneSpeed(Vec3 from, Vec3 to, const DPlayer& player);  // all four in seconds
float Calc_SpeedBaseCover(Vec3 from, Vec3 to);
float Calc_WalkBaseCover(Vec3 from, Vec3 to);
float Calc_Walk(Vec3 from, Vec3 to);

MBaseType GetRelayTarget();
Vec3 BestRelayPos(MBaseType relayTarget, Vec3 catchPos);
// As near to the best place as he gets in time.
Vec3 CalcRelayPos(const DPlayer& relayPlayer, float startTime, float catchTime, Vec3 catchPos);
Vec3 CalcOutfielderHustlePos(const DPlayer& player);

// A try for a ball that somebody else will field.
struct Hustle {
    Vec3 hustlePos{0};        // the ball's
    Vec3 hustlePlayerPos{0};  // as far as he gets
    float ballTime = 0;
    bool TexasFlyHustle = false;
};
std::optional<Hustle> CalcInfielderHustle(const DPlayer& player);
std::optional<Vec3> CalcPitcherLinedriveHustle(const DPlayer& pitcher);  // where the ball passes him

float GetSecondPlayStartTime(const DFieldFormationBehaviour* behaviour);
bool IsEndMotionPlay(const DPlayer& player);  // no plan needs him any more
}  // namespace DFieldFormationFunction
}  // namespace Tavo::Mechanism
