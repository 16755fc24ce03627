/*
 * Gives short access to the managers inside DefenseManager and answers common questions about the
 * play they plan. Nothing is stored here: the accessors go through Instance at each call, so an
 * answer holds only for the moment it is asked. The later helpers join the catch plan with the
 * ball's flight, the runners on base or the type of the batted ball.
 */
#pragma once
#include "engine/ball/BallManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/bases/DRunToBaseManager.h"
#include "engine/defense/bases/DTagManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/defense/catching/DHitCatchTables.h"
#include "engine/defense/catching/DLoseBallCatchManager.h"
#include "engine/defense/throwing/DThrowCatchManager.h"
#include "engine/defense/throwing/DThrowManager.h"
#include "engine/field/Utility.h"

// The plans of the play at hand, for all who follow it.
namespace Tavo::Mechanism::Plans {
inline DHitCatchManager& Catch() { return Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER(); }
inline DLoseBallCatchManager& LooseBall() { return Instance::DEFENSE_MANAGER().LOSE_BALL_CATCH_MANAGER(); }
inline DThrowManager& Throw() { return Instance::DEFENSE_MANAGER().THROW_MANAGER(); }
inline DThrowCatchManager& Receive() { return Instance::DEFENSE_MANAGER().THROW_CATCH_MANAGER(); }
inline DRunToBaseManager& RunToBase() { return Instance::DEFENSE_MANAGER().RUN_TO_BASE_MANAGER(); }
inline DTagManager& Tag() { return Instance::DEFENSE_MANAGER().TAG_MANAGER(); }

// Works for a manager that has isRunning() and an Info with a Player. A plan that is over doesn't
// count, even if it still names him.
template <class Plan>
bool Needs(const Plan& plan, const DPlayer& player) {
    return plan.isRunning() && plan.Info.Player == &player;
}

inline const BallPhysics& Ball() { return Instance::BALL_MANAGER().ballPhysics; }
// Null while the ball has no first arc in use, so callers must check. The pointer leads into the
// ball's own data.
inline const BallBounceItem* FirstArc() {
    auto& arc = Ball().GetBallBounceItem(0);
    return arc.IsUse ? &arc : nullptr;
}

// On its way down into the stands: from then on everybody sees it.
inline bool IsLeavingPark() {
    const BallBounceItem* arc = FirstArc();
    return arc && arc->Is_Over_HomeRunChecker && Ball().ActionTime > arc->Max_Height_Time;
}

// When the fielder of the batted ball begins his catch.
inline float CatchMotionStart() {
    // A catch due at 3.0 with a motion of 0.4 begins at 2.6. Without motion data the start is the
    // catch time itself.
    auto* motion = Catch().MotionData();
    return Catch().Time() - (motion ? motion->MotionTime : 0);
}
inline bool IsFieldedInInfield() { return Utility::IsInFielder(Catch().CatchPlayerRole()); }
inline bool HasRunner(E_PLAYER_POSITION role) { return Instance::GetRunner(role); }
inline bool HasRunnerInScoringPosition() { return HasRunner(ePP_RUNNER_2B) || HasRunner(ePP_RUNNER_3B); }

// Both tests are ranges, so they rest on the order of the enum's values: a type inserted within a
// range counts as an infield ball.
inline bool IsInfieldBall(HITBALL_CATCH_TYPE type) {
    using enum HITBALL_CATCH_TYPE;
    return (type >= EasyInfieldFly && type <= InfieldLineDrive) ||
           (type >= EasyInfieldGround && type <= InfieldGroundHit);
}
inline bool IsOutfieldBall(HITBALL_CATCH_TYPE type) {
    // Whatever lies between None and HomeRun and isn't an infield ball, so a new type added there
    // falls in here by default.
    return type > HITBALL_CATCH_TYPE::None && type < HITBALL_CATCH_TYPE::HomeRun && !IsInfieldBall(type);
}
}  // namespace Tavo::Mechanism::Plans
