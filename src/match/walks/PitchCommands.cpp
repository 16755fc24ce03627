// How a walk bats without luck: docs/driver.md.
#include "match/walks/PitchCommands.h"

#include "cards/PlayerBase.h"
#include "cards/tables/PlayerDefinePitchTBL.h"
#include "engine/ball/BallPhysicsUtil.h"
#include "engine/ball/SwingMoment.h"
#include "foundation/AppString.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameUtil.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "runtime/base/Clock.h"
#include "runtime/driver/Driver.h"
#include "runtime/ui/Seen.h"

namespace Match {
namespace {
PitchType PitchNamed(std::string_view name) {
    const PlayerBase& pitcher = *Instance::defenseTeam().pitcher()->playerBase;
    std::string known;
    for (int slot = 0; slot < +PitchType::Max; ++slot) {
        const auto pitch = PlayerDefinePitchTBL::GetData(pitcher.GetPitchTID(PitchType(slot)));
        if (!pitch) continue;
        const std::string text = AppString::GetString(pitch->stringTID);
        if (text == name) return PitchType(slot);
        known += " " + text;
    }
    throw Error("the pitcher only knows" + known);
}

bool ServePitch(const std::vector<std::string>& words, float) {
    Serve({std::stof(words.at(0)), std::stof(words.at(1))});
    PitchForceData& pitch = Instance::gameMgr->gameForce->pitchForce;
    pitch.isWild = words.back() == "wild";
    if (words.size() > 2 && words[2] != "wild") pitch.pitchType = PitchNamed(words[2]);
    return true;
}

// Of the pitch that was served: a swing at it sends the ball off just so.
bool DictateHit(const std::vector<std::string>& words, float) {
    using namespace Engine::BallPhysicsUtil;
    constexpr float kmhPerMetreASecond = 3.6f;
    const float kmh = std::stof(words.at(0)), up = std::stof(words.at(1)), side = std::stof(words.at(2));
    GameForceSystem& force = *Instance::gameMgr->gameForce;
    if (!force.pitchForce.isForcePitch) Serve({0, 0});
    force.hitForce = {.isActive = true,
                      .hitPosition = force.pitchForce.pitchPosition,
                      .LHValue = up,
                      .LRValue = side,
                      .hitForce = RevertForce(kmh / kmhPerMetreASecond * cfBallMass),
                      .isForceHit = true};
    return true;
}

bool SendStealer(const std::vector<std::string>& words, float) {
    Instance::gameInterface().OnSteal(E_PLAYER_POSITION(+ePP_BATTER + std::stoi(words.at(0))), true);
    return true;
}

bool WaitForTimeToSwing(const std::vector<std::string>&, float waited) {
    constexpr float patience = 10;
    if (waited > patience) throw Error("no pitch comes");
    return Instance::gameMgr->GetGameState() == GameStateType::Throw &&
           GameUtil::SeenPitchTime(Seen::AtTouch()) + Clock::Delta() >= Engine::SwingMoment();
}

const bool hasPitchCommands = Driver::AddCommand("serve", ServePitch) && Driver::AddCommand("hit", DictateHit) &&
                              Driver::AddCommand("due", WaitForTimeToSwing) && Driver::AddCommand("steal", SendStealer);
}  // namespace

void Serve(Vec2 place) {
    const Box& zone = MatchUtility::strikeZoneSize();
    const Vec2 spot = zone.center() + zone.size() / 2.0f * place;
    GameForceSystem& force = *Instance::gameMgr->gameForce;
    force.Reset();
    force.Start();
    force.pitchForce = {.pitchPosition = {spot, 0}, .isForcePitch = true};
}
}  // namespace Match
