// How a walk bats without luck: docs/driver.md.
#include "engine/ball/BallManager.h"
#include "match/data/GameGlobal.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "runtime/driver/Driver.h"

namespace Match {
namespace {
// The edges of the zone are at -1 and 1.
bool ServePitch(const std::vector<std::string>& words, float) {
    const Box& zone = MatchUtility::strikeZoneSize();
    const Vec2 spot = zone.center() + zone.size() / 2.0f * Vec2(std::stof(words.at(0)), std::stof(words.at(1)));
    GameForceSystem& force = *Instance::gameMgr->gameForce;
    force.Reset();
    force.Start();
    force.pitchForce = {.pitchPosition = {spot, 0}, .isForcePitch = true};
    return true;
}

bool WaitForTimeToSwing(const std::vector<std::string>&, float waited) {
    constexpr float patience = 10, outInFront = 0.02f;
    if (waited > patience) throw Error("no pitch comes");
    const float meetsAt = Engine::Instance::BALL_MANAGER().pitchTiming + GameGlobal::swingHitTiming() + outInFront;
    return Instance::gameMgr->GetGameState() == GameStateType::Throw &&
           meetsAt >= Instance::gameInfo().pitchInfo().ballReachTime;
}

const bool hasPitchCommands = Driver::AddCommand("serve", ServePitch) && Driver::AddCommand("due", WaitForTimeToSwing);
}  // namespace
}  // namespace Match
