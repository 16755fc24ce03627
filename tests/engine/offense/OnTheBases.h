#pragma once
#include <functional>

#include "engine/actors/Actor.h"
#include "engine/core/Chance.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "runtime/base/Clock.h"
#include "tests/engine/OnField.h"

namespace Tavo::Mechanism {
// A batter and his runners, all of average speed, with no defense to mind. The user sends them.
struct OnTheBases : OnField {
    struct RunnerMotions : ISetter {
        bool isRefresh() const override { return false; }
        void SetActor(Actor*) override {}
        AnimatorController FindSrcAnimator() const override { return AnimatorController::ATTACKER; }
        bool ReplaceAnimation() override { return true; }
    };

    static InfoContainer& Info() { return Instance::INFO_CONTAINER(); }
    static OffenseManager& Offense() { return Instance::OFFENSE_MANAGER(); }
    static RunnerAI& From(int base) { return *Offense().GetRunner(base); }

    // They stand at their leads, and the pitcher has begun his motion.
    void Occupy(std::string_view bases, MControlType control = MControlType::Player) {
        Chance::Seed(1);
        Info().OffenseControlType = control;
        Offense().ClearRunner(true);
        Enter(ePP_BATTER);
        for (char base : bases) Enter(offenseRoles[base - '0']);
        Offense().Reset(true);
        AIFunc::OnEnterPitchAndSteal();
        Pass(2.5f);
    }
    void Enter(E_PLAYER_POSITION role) {
        Actor* actor = Instance::CreateActor(
            {.playerID = ++entered, .goPlayer = &CreateBody(NameOf(role)), .position = role, .animSetter = &motions});
        actor->actorAttrib.SetAttrib(ActorAttributeType::R_Default_Speed, 0.5f);
        Instance::SetupAI(actor);
    }
    static void PutInPlay(HITBALL_CATCH_TYPE kind) {
        Info().isHit = true;
        Info().hitResult = HitResult::GroundBall;
        Info().SetHitBallCatchType(kind);
    }

    void Step() {
        Offense().OUpdate();
        Instance::UpdateActor();
        if (afterStep) afterStep();
    }
    void Pass(float seconds) {
        for (float time = 0; time < seconds; time += Clock::step) Step();
    }
    // How long it took; a minute if it never happens.
    float Until(const std::function<bool()>& isDone) {
        float time = 0;
        for (; time < 60 && !isDone(); time += Clock::step) Step();
        return time;
    }
    float UntilAllStand() { return Until(AIFunc::IsRunnerTurnEnd); }

    static inline RunnerMotions motions;
    std::function<void()> afterStep;
    int entered = 0;
};
}  // namespace Tavo::Mechanism
