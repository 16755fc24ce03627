#include "match/flow/modules/ForcedAtBat.h"

#include "engine/core/Chance.h"
#include "engine/core/Geometry.h"
#include "match/data/Player.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/rules/simulator/SimulatorTables.h"

namespace Match {
namespace {
float Draw(float from, float to) { return Chance::rules().Float(from, to); }

void ForcePitch(PitchForceData& pitch, const Player& pitcher, Vec2 position) {
    const PlayerAttribute& arm = *pitcher.playerAttribute;
    pitch.isForcePitch = true;
    pitch.pitchType = arm.GetPitchTypeByID(arm.GetRandomPitchTID());
    pitch.pitchPosition = {position, 0};
}

void ForceHomeRun(HitForceData& hit) {
    using enum HighlightHomerunDefineType;
    constexpr auto value = HighlightHomerunDefineTBL::GetData;
    constexpr float nearTheLine = 44;
    hit.isForceHit = true;
    hit.LRValue = Draw(value(HighlightHomerunLRvalueMin), value(HighlightHomerunLRvalueMax));
    hit.LHValue = Draw(value(HighlightHomerunLHvalueMin), value(HighlightHomerunLHvalueMax));
    hit.hitForce = Engine::Lerp(value(HighlightHomerunLRForce), value(HighlightHomerunCenterForce),
                                std::abs(hit.LRValue / nearTheLine));
}

void ForceGrounder(HitForceData& hit) {
    const auto ball = HighlightDefenseTBL::GetRandomData();
    if (!ball) return;
    hit.isForceHit = true;
    hit.hitForce = Draw(ball->HitForceMin, ball->HitForceMax);
    hit.LRValue = Draw(ball->LRValueMin, ball->LRValueMax);
    hit.LHValue = Draw(ball->LHValueMin, ball->LHValueMax);
}
}  // namespace

void ForceAtBat(GameForceSystem& force, GameSituationType ending, const Player& pitcher, const Player& batter) {
    force.Reset();
    force.Start();
    ForcePitch(
        force.pitchForce, pitcher,
        ending == GameSituationType::BB ? MatchUtility::GetRandomBallPitch() : MatchUtility::GetRandomStrikePitch());
    switch (ending) {
        case GameSituationType::HR: return ForceHomeRun(force.hitForce);
        case GameSituationType::GDP: return ForceGrounder(force.hitForce);
        case GameSituationType::BB: force.pitchForce.isBalls = true; return;
        case GameSituationType::HBP:
            force.pitchForce.isHitByPitch = true;
            force.pitchForce.pitchPosition.x = Draw(0.5f, 0.6f) * (batter.isLeftHand ? 1.0f : -1.0f);
            return;
        case GameSituationType::SO:
            force.hitForce.isHitMiss = true;
            force.hitForce.isForceHit = Chance::rules().Chance(0.5f);  // else he may as well watch it go by
            return;
        default: return force.End();
    }
}
}  // namespace Match
