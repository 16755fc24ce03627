#pragma once
#include "engine/ball/BallManager.h"
#include "engine/defense/DefenseManager.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/PlayerManager.h"
#include "match/rules/GameAct.h"
#include "match/rules/PlayerAttribute.h"
#include "match/walks/PitchCommands.h"
#include "runtime/base/Random.h"
#include "runtime/ui/Touches.h"

// Plays a side of the running match by the orders that its screens give: pitches, pick-offs, swings, steals, runners
// who are sent on or back, and throws.
class ScriptedHands {
public:
    // Who dozes off leaves his side to the computer after a minute.
    ScriptedHands(uint64_t seed, bool staysAwake) : chance(seed, "hands"), staysAwake(staysAwake) {}

    // Before each step.
    void Move() {
        using enum Match::GameStateType;
        const auto now = Match::Instance::gameMgr->GetGameState();
        if (now != state) {
            state = now, steps = 0, isDone = false, due = chance.Int(5, 60);
            if (staysAwake) Touches::Key("Shift");  // or the match takes him for one who has gone away
        }
        ++steps;
        if (state == Ready2Hit && steps > due && !std::exchange(isDone, true)) GetReady();
        if (state == Throw && bats()) Swing();
        if (state == Control && bats() && chance.Chance(0.01f)) user().OnRunAll(chance.Chance(0.7f));
        if (state == Control && fields()) ThrowSomewhere();
    }

private:
    static Match::GameInterface& user() { return Match::Instance::gameInterface(); }
    static bool bats() { return Match::Instance::attackTeam().isControl(); }
    static bool fields() { return Match::Instance::defenseTeam().isControl(); }

    void GetReady() {
        if (bats()) {
            for (auto runner : {Match::ePP_RUNNER_1B, Match::ePP_RUNNER_2B})
                if (Engine::Instance::GetRunner(runner) && chance.Chance(0.05f)) user().OnSteal(runner, true);
            return user().OnBatterReady();
        }
        if (!fields()) return;
        const bool mayHold = Match::Instance::gameInfo().CheckAvailableHold();
        for (int base = 1; base <= 3 && mayHold; ++base)
            if (Engine::Instance::GetRunner(Engine::RoleOnBase(Engine::MBaseType(base))) && chance.Chance(0.03f))
                return user().OnHold(Match::BaseType(base));
        const auto& arm = *Match::Instance::defenseTeam().pitcher()->playerAttribute;
        auto slot = PitchType(chance.Int(0, 4));
        if (!arm.GetPitchTID(slot)) slot = PitchType::Pitch01;
        user().OnPitch({chance.Float(-0.35f, 0.35f), chance.Float(0.35f, 1.05f)}, slot, Match::PitchRelease::Good,
                       false);
    }

    void Swing() {
        if (steps == 1) swings = chance.Chance(0.55f), error = chance.Float(-0.05f, 0.05f);
        if (!swings || Engine::Instance::BALL_MANAGER().pitchTiming < Match::IdealPress() + error) return;
        swings = false;
        user().OnSwing(Match::Instance::gameMgr->gameAct->batting.autoTrackingPos, false);
    }

    // To first as a rule, or wherever it comes to his mind.
    void ThrowSomewhere() {
        if (!chance.Chance(0.03f)) return;
        user().OnThrow(chance.Chance(0.6f) ? Engine::MBaseType::Base1 : Engine::MBaseType(chance.Int(1, 5)));
    }

    Random chance;
    const bool staysAwake;
    Match::GameStateType state = Match::GameStateType::None;
    int steps = 0, due = 0;
    bool isDone = false, swings = false;
    float error = 0;
};
