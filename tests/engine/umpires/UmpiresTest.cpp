#include "engine/actors/Animator.h"
#include "engine/core/EventManager.h"
#include "engine/field/Utility.h"
#include "engine/umpires/Judge.h"
#include "engine/umpires/JudgeManager.h"
#include "engine/umpires/JudgementFormationManager.h"
#include "tests/engine/OnField.h"

using namespace Engine;

namespace {
JudgeManager& Crew() { return Instance::JUDGE_MANAGER(); }
Judge& Umpire(E_PLAYER_POSITION role) { return *Crew().GetJudge(role); }

AniParam SignalOf(E_PLAYER_POSITION role) {
    auto behaviour = Crew().JUDGE_FORMATION_MANAGER().GetBehaviour(role);
    return behaviour ? behaviour->MotionParameter : AniParam::none;
}

void UmpiresGoOn(float seconds) {
    for (float time = 0; time < seconds; time += 0.02f) Crew().FixedUpdate();
}
}  // namespace

struct Umpires : OnField {
    Umpires() {
        Crew().Initialize();
        Crew().SetupPosition();
        UmpiresGoOn(0.5f);
    }
};

TEST_F(Umpires, SignalEachPitch) {
    using enum AniParam;
    struct Case {
        TurnResult result;
        int strikes;
        float LR, distance;
        std::array<AniParam, 4> signals;
    };
    const Case cases[] = {
        {TurnResult::Strike, 2, 0, 0, {tStrike}},
        {TurnResult::Strike, 3, 0, 0, {}},
        {TurnResult::StrikeOut, 3, 0, 0, {tSO, tHit, tHit, tHit}},
        {TurnResult::HitByPitch, 0, 0, 0, {tBall}},
        {TurnResult::IntentionalWalk, 0, 0, 0, {}},
        {TurnResult::Foul, 1, 50, 30, {tFoul, tFoul_Common, tHit, tHit}},
        {TurnResult::Foul, 1, -50, 70, {tFoul, tHit, tHit, tFoul_3B}},
        {TurnResult::Foul, 1, 40, 20, {tFoul, tHit, tHit, tHit}},
    };
    for (const Case& c : cases) {
        InfoContainer& info = Instance::INFO_CONTAINER();
        info.turnResult = c.result;
        info.strikeCount = c.strikes;
        info.LRValue = c.LR;
        info.impactDistance = c.distance;
        Crew().Reset();
        Crew().OnTurnResult();
        for (auto role : judgeRoles)
            EXPECT_EQ(NameOf(SignalOf(role)), NameOf(c.signals[JudgeSlot(role)])) << "case " << &c - cases;
    }
}

TEST_F(Umpires, StepAsideForAStealOfHomeAndComeBack) {
    Crew().OnSteal(MBaseType::BaseH);
    UmpiresGoOn(0.25f);
    EXPECT_TRUE(IsNear(Umpire(ePP_JUDGE_H).GetPos(), {0, 0, -2.6f})) << "he takes a moment";
    UmpiresGoOn(2.3f);
    EXPECT_TRUE(IsNear(Umpire(ePP_JUDGE_H).GetPos(), {2.1f, 0, -2.9f}));

    Crew().SetAllActive(false);
    Instance::EVENT_MANAGER().OnEvent_Judgement(JUDGE_EVENT_TYPE::Reset);
    UmpiresGoOn(0.5f);
    EXPECT_TRUE(IsNear(Umpire(ePP_JUDGE_H).GetPos(), {0, 0, -2.6f}));
    EXPECT_TRUE(Umpire(ePP_JUDGE_H).playerObject->Active());
}

TEST_F(Umpires, FinishACallBeforeTheyTurnToAnotherBase) {
    Crew().OnBaseJudgement(MBaseType::Base2, true);
    UmpiresGoOn(1);
    Crew().JUDGE_FORMATION_MANAGER().OnEvent(JUDGEMENT_FORMATION_EVENT::Rotate_To_1Base);
    EXPECT_EQ(SignalOf(ePP_JUDGE_2B), AniParam::tOut_Normal);
    EXPECT_EQ(SignalOf(ePP_JUDGE_3B), AniParam::fTurn_Angle);
    UmpiresGoOn(1.1f);
    EXPECT_NEAR(Umpire(ePP_JUDGE_3B).Calc_Angle(Utility::GetBasePos(MBaseType::Base1)), 0, 1);
    Crew().JUDGE_FORMATION_MANAGER().OnEvent(JUDGEMENT_FORMATION_EVENT::Rotate_To_1Base);
    EXPECT_EQ(SignalOf(ePP_JUDGE_2B), AniParam::fTurn_Angle);
}
