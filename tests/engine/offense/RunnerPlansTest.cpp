#include "engine/defense/MPlaySetter.h"
#include "engine/offense/OChangeToBaseInfo.h"
#include "tests/engine/offense/OnTheBases.h"

namespace Tavo::Mechanism {
namespace {
struct RunnerPlansTest : OnTheBases {};
}  // namespace

TEST_F(RunnerPlansTest, MoveKeepsItsBaseKindAndGazeInOneNumber) {
    ORunnerMoveInfo plan{ePP_RUNNER_1B, RMoveType::Linear, MBaseType::Base3, 1.5f, 0.8f, {1, 2, 3}, false};
    const auto sent = OChangeToBaseInfo::Of(plan);
    EXPECT_EQ(sent.targetBase, 123);
    EXPECT_FLOAT_EQ(sent.endTime, 2.3f) << "on the clock, not a duration";
    const RunnerMoveEvent heard = sent.ToMove();
    EXPECT_EQ(heard.moveType, RMoveType::Linear);
    EXPECT_EQ(heard.targetBase, MBaseType::Base3);
    EXPECT_FALSE(heard.isLookAt);
    EXPECT_EQ(heard.endPos, Vec3(1, 2, 3));
    plan.isLookAt = true;
    EXPECT_EQ(OChangeToBaseInfo::Of(plan).targetBase, 23);
    EXPECT_TRUE(OChangeToBaseInfo::Of(plan).ToMove().isLookAt);
}

TEST_F(RunnerPlansTest, MotionKeepsItsParameters) {
    const RunnerMotionEvent heard =
        OChangeToBaseInfo::Of(ORunnerMotionInfo{ePP_BATTER, RMotionType::ReachMotion, 4.5f, 3, 7}).ToMotion();
    EXPECT_EQ(heard.motionType, RMotionType::ReachMotion);
    EXPECT_EQ(heard.playTime, 4.5f);
    EXPECT_TRUE(heard.param == 3 && heard.detail == 7);
}

TEST_F(RunnerPlansTest, WhoIsHeldTooFarFromHisBaseIsSoOnTheOtherSideToo) {
    Occupy("1", MControlType::None);
    const ORunnerStateInfo hold{ePP_RUNNER_1B, RunnerState::Hold, RunDirection::Return1B, 1, 2};
    EXPECT_EQ(OChangeToBaseInfo::Of(hold).targetBase, +RunnerState::Hold);
    Info().SetRunnerOverLead(ePP_RUNNER_1B, true);
    const auto sent = OChangeToBaseInfo::Of(hold);
    EXPECT_EQ(sent.targetBase, RunnerStateEvent::overLeadHold);

    Info().ResetRunnerOverLead();
    MPlaySetter::OnRunnerChangeToBase(sent);
    EXPECT_TRUE(Info().GetIsOverLead(ePP_RUNNER_1B));
}

TEST_F(RunnerPlansTest, OnlyAReachedBaseIsTaken) {
    Occupy("1", MControlType::None);
    MPlaySetter::OnRunnerBaseReach({ePP_RUNNER_1B, MBaseType::Base2});
    EXPECT_EQ(From(1).currentBase, MBaseType::Base2);
    MPlaySetter::OnRunnerBaseReach({ePP_RUNNER_1B, MBaseType::None});
    EXPECT_EQ(From(1).currentBase, MBaseType::Base2);
    MPlaySetter::OnRunnerBaseReach({ePP_RUNNER_3B, MBaseType::Base3});  // nobody there
}

// His side sends him back while he touches the plate, and the two hear of each other too late.
TEST_F(RunnerPlansTest, WhoHasTouchedHomeIsInOnBothSides) {
    Occupy("3", MControlType::None);
    From(3).ClearBaseInfo(MBaseType::BaseH);
    From(3).isScore = true;
    MPlaySetter::OnRunnerChangeToBase(
        OChangeToBaseInfo::Of(ORunnerStateInfo{ePP_RUNNER_3B, RunnerState::Run, RunDirection::Return3B, 3, 5}));
    MPlaySetter::OnRunnerChangeToBase(OChangeToBaseInfo::Of(ORunnerMoveInfo{
        ePP_RUNNER_3B, RMoveType::Linear, MBaseType::Base3, 3, 2, Utility::GetBasePos(MBaseType::Base3)}));
    Pass(5);
    EXPECT_EQ(From(3).currentBase, MBaseType::BaseH);

    Occupy("3");
    From(3).SetTargetBase(MBaseType::Base3, true);
    MPlaySetter::OnRunnerBaseReach({ePP_RUNNER_3B, MBaseType::BaseH});
    Pass(5);
    EXPECT_TRUE(From(3).isScore);
    EXPECT_EQ(From(3).currentBase, MBaseType::BaseH);
}
}  // namespace Tavo::Mechanism
