#pragma once
#include "engine/ball/BallManager.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "tests/match/MatchFixture.h"

namespace Match {
// A match whose every state a test can wait for, also one that the user plays by hand.
struct FlowFixture : MatchTest {
    static constexpr BattedBall homeRun{180, 27, -20}, grounderToShort{160, -5, -14}, single{150, 9, 0},
        foul{140, 5, 60};

    static GameManager& match() { return *Instance::gameMgr; }
    static GameInfo& info() { return Instance::gameInfo(); }
    static GameInterface& user() { return Instance::gameInterface(); }
    static GameStateType state() { return match().GetGameState(); }
    static const GameResult& result() { return Instance::dataMgr->gameResult; }

    // The user has the home club, by hand. The computer neither steals nor picks off.
    void TakeUpByHand(const Standing& standing) {
        game.emplace(Exhibition{.module = PlayModuleType::SinglePlay, .isHomeUser = true, .stadiumTID = 200004},
                     standing);
        for (Flag flag :
             {Flag::Disable_AI_Steal, Flag::Disable_AI_Hold, Flag::Disable_ThrowError, Flag::Disable_Juggle})
            Engine::Instance::OPTION().SetFlag(flag);
        StepTo(GameStateType::Ready2Hit);
    }
    static void Wait(float seconds) {
        for (float time = 0; time < seconds; time += Clock::step) Instance::FixedUpdate();
    }
    template <class Test>
    static void StepUntil(Test isDone) {
        for (int i = 0; !isDone(); ++i) {
            if (i > 1'000'000) throw Error(Format("the match hangs in {0}", NameOf(state())));
            Instance::FixedUpdate();
        }
    }
    // The states on the way there.
    static std::vector<GameStateType> StepTo(GameStateType wanted) {
        std::vector<GameStateType> states;
        StepUntil([&] {
            if (states.empty() || states.back() != state()) states.push_back(state());
            return state() == wanted;
        });
        return states;
    }
    static void Dictate(BattedBall ball) {
        GameForceSystem& force = *match().gameForce;
        force.Start();
        force.pitchForce = {.pitchPosition = {0, 0.8f, 0}, .isForcePitch = true};
        force.hitForce = {true, {0, 0.8f, 0}, ball.up, ball.side, ball.kmh / 3.6f / 0.1168f, true};
    }
    // The user's man sends it there.
    static void Bat(BattedBall ball) {
        Dictate(ball);
        user().OnBatterReady();
        StepUntil([] { return state() == GameStateType::Throw && Engine::Instance::BALL_MANAGER().pitchRatio > 0.6f; });
        user().OnSwing(false);
    }
};
}  // namespace Match
