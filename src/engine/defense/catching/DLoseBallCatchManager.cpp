#include "engine/defense/catching/DLoseBallCatchManager.h"

#include "engine/ball/BallPhysics.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchTables.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"

namespace Tavo::Mechanism {
namespace {
LOSEBALL_CATCH_MOTION_TYPE PickUpToward(DEFENSE_DIRECTION side) {
    switch (side) {
        case DEFENSE_DIRECTION::Back: return LOSEBALL_CATCH_MOTION_TYPE::Running_Catch_Back;
        case DEFENSE_DIRECTION::ForeHand: return LOSEBALL_CATCH_MOTION_TYPE::Running_Catch_ForeHand;
        case DEFENSE_DIRECTION::BackHand: return LOSEBALL_CATCH_MOTION_TYPE::Running_Catch_BackHand;
        default: return LOSEBALL_CATCH_MOTION_TYPE::Running_Catch_Front;
    }
}
}  // namespace

float DLoseBallCatchFunc::CalcLoseBallCatchTime(const DPlayer& player, const BallPhysics& ball, float defaultDelay) {
    constexpr float soonest = 1, latest = 10, step = 0.5f;
    for (float time = soonest; time < latest; time += step) {
        float distance = glm::distance(player.FootStepPos(), ball.GetPosition(time + defaultDelay));
        if (distance / player.Safe_Speed_By_Dist(distance) < time) return time + defaultDelay;
    }
    return latest + defaultDelay;
}

void DLoseBallCatchManager::Reset() {
    SetupDone = PlayDone = OnJuggle = false;
    Info = {};
}

void DLoseBallCatchManager::Setup_CatchMiss(DPlayer& player, const BallPhysics& ball, float defaultDelay) {
    float time = DLoseBallCatchFunc::CalcLoseBallCatchTime(player, ball, defaultDelay);
    Setup_CatchMiss_Action(player, dManager.CurTime + time, Flat(ball.GetPosition(time)));
}

void DLoseBallCatchManager::Setup_CatchMiss_Action(DPlayer& player, float endTime, Vec3 endPos) {
    auto key = player.DefenseRole() == ePP_C ? LOSEBALL_CATCH_MOTION_TYPE::catcher : LOSEBALL_CATCH_MOTION_TYPE::normal;
    Plan(player, endTime, endPos, DHitCatchMotionInfoTBL::GetData(+key).get(), HIT_CATCH_MOVE_TYPE::LOSE_BALL_CHASE);
}

void DLoseBallCatchManager::Setup_Fumble(DPlayer& player, const BallPhysics& ball) {
    constexpr float settled = 1;
    auto side = DPlayerFunc::CalcDirection(player.forwardVector(), player.isLeftHand(),
                                           ball.GetPosition(settled) - player.FootStepPos());
    const DHitCatchMotionInfo* motion = DHitCatchMotionInfoTBL::GetData(+PickUpToward(side.dir)).get();
    float time = DDefine::LoseBallDelay + (motion ? motion->MotionTime : DDefine::CatchReactionTime);
    OnJuggle = false;
    Plan(player, dManager.CurTime + time, Flat(ball.GetPosition(time)), motion, HIT_CATCH_MOVE_TYPE::NO_MOTION_MOVE);
}

void DLoseBallCatchManager::Plan(DPlayer& player, float time, Vec3 position, const DHitCatchMotionInfo* motion,
                                 HIT_CATCH_MOVE_TYPE move) {
    Info.Setup(player, false, position, time, 0, HIT_CATCH_SPEED_TYPE::SafeSpeed);
    Info.MotionInfo = motion;
    Info.MoveType = move;
    SetupDone = true;
    PlayDone = false;
}
}  // namespace Tavo::Mechanism
