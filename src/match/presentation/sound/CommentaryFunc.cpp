#include "match/presentation/sound/CommentaryFunc.h"

#include "engine/ball/BallManager.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/defense/throwing/DThrowManager.h"
#include "engine/offense/AIFunc.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/rules/atbat/SwingFault.h"

// About the batter, the pitch and the play.
namespace Match::CommentaryFunc {
namespace {
using Engine::BallType;

bool IsBetween(int value, int first, int last) { return value >= first && value <= last; }
BallType BallKind() { return Engine::Instance::BALL_MANAGER().ballType; }
bool IsBattedBall() { return BallKind() == BallType::HitBall; }
bool IsPerson(E_PLAYER_POSITION role, int person) {
    const Player* player = Instance::GetPlayer(role);
    return player && player->uniqueId() == person;
}

// Bases count from 1.
bool WentFrom(int base) { return Engine::Instance::INFO_CONTAINER().GetIsSteal(StealType(base - 1)); }
bool IsOutFrom(int base) { return Engine::AIFunc::IsRunnerOut(runnerRoles[base - 1]); }
}  // namespace

bool ConditionRandom(int) { return true; }

bool ConditionOutCount(int outs) { return Instance::gameInfo().outCount() == outs; }

bool ConditionRunner(int param) {
    constexpr int first = 1, second = 2, third = 4;
    constexpr int bases[] = {
        0, first, second, third, first | second, first | third, second | third, first | second | third};
    auto taken = [](E_PLAYER_POSITION role, int base) { return Instance::GetPlayer(role) ? base : 0; };
    return IsBetween(param, 0, 7) &&
           bases[param] == (taken(ePP_RUNNER_1B, first) | taken(ePP_RUNNER_2B, second) | taken(ePP_RUNNER_3B, third));
}

bool ConditionBatterAdmission(int person) { return person == 0 || IsPerson(ePP_BATTER, person); }

bool ConditionThreeBA_OrMore(int param) {
    constexpr int fewest = 2, hitless[] = {9, 0, 4, 12, 18, 25};
    const Player* batter = Instance::GetPlayer(ePP_BATTER);
    const BatterRecord* record = batter ? batter->batterRec() : nullptr;
    if (!record) return false;
    const size_t times = size_t(record->GetRecord(BatterRecordType::Bat) - fewest);
    return times < std::size(hitless) && param == hitless[times] + record->HIT();
}

bool ConditionHomerunBefore(int param) { return param == 0 && Instance::gameInfo().hitResult() == HitResult::Homerun; }

bool ConditionRunnerExist(int param) {
    if (!IsBetween(param, 0, 1)) return IsPerson(ePP_BATTER, param) || IsPerson(ePP_P, param);
    return (Engine::AIFunc::GetRunnerCount(Engine::RunnerCountType::dead) > 0) == (param == 1);
}

bool ConditionPlayerCondition(int param) {
    if (!IsBetween(param, 1, 10)) return false;
    const Player* player = param % 2 ? Instance::attackTeam().curBatter() : Instance::defenseTeam().pitcher();
    return player && player->playerBase->conditionState() == ConditionState((param - 1) / 2);
}

bool ConditionFirstBall(int param) {
    return param == 0 || (IsBetween(param, 1, 3) && std::ssize(Instance::gameInfo().listPitching) == param - 1);
}

bool ConditionBallCount(int param) {
    const GameInfo& game = Instance::gameInfo();
    return IsBetween(param, 0, 10) && game.strikeCount() == (param + 1) / 4 && game.ballCount() == (param + 1) % 4;
}

bool ConditionBallJudge(int param) {
    const GameInfo& game = Instance::gameInfo();
    const HitResult result = game.hitResult();
    switch (param) {
        case 0: return result == HitResult::Ball;
        case 1: return result == HitResult::Balls;
        case 2: return result == HitResult::HitByPitch;
        case 3: return result == HitResult::Strike;
        case 4: return result == HitResult::Strike && game.isSwing;
        case 5: return result == HitResult::StrikeOut && game.isSwing;
        case 6: return result == HitResult::StrikeOut && !game.isSwing;
        case 7: return game.isWildPitch();
        case 8: return FaultOfSwing() == SwingFault::Early;
        case 9: return FaultOfSwing() == SwingFault::Late;
        case 10: return FaultOfSwing() == SwingFault::Under;
        case 11: return FaultOfSwing() == SwingFault::Over;
        default: return false;
    }
}

constexpr float straightBack = 100;  // degrees

bool ConditionFoulDirection(int param) {
    return IsBetween(param, 0, 1) || (param == 2 && std::abs(Instance::gameInfo().hitInfo().LRValue) > straightBack);
}

bool ConditionFoulCall(int param) {
    const GameInfo& game = Instance::gameInfo();
    if (param == 1) return game.hitResult() == HitResult::FlyOut;
    if (param == 4) return std::abs(game.hitInfo().LRValue) >= straightBack;
    return IsBetween(param, 0, 3);
}

bool ConditionBuntDirection(int param) { return IsBetween(param, 0, 3); }
bool ConditionInFieldHitDirection(int param) { return IsBetween(param, 0, 8) && IsBattedBall(); }
bool ConditionOutFieldHitDirection(int param) { return IsBetween(param, 0, 6) && IsBattedBall(); }

bool ConditionHit(int param) {
    if (param == 0) return true;
    if (!IsBattedBall()) return false;
    const bool offTheWall = Engine::Instance::BALL_MANAGER().ballPhysics.GetBallBounceItem(0).IsFenceCollision;
    return offTheWall ? param == 18 : IsBetween(param, 1, 17);
}

bool ConditionHomerun(int param) {
    return param == 0 || param == 1 + Engine::AIFunc::GetRunnerCount(Engine::RunnerCountType::normal);
}

bool ConditionDefenderCatch(int param) {
    constexpr E_PLAYER_POSITION catchers[] = {ePP_P,  ePP_1B, ePP_2B, ePP_SS, ePP_3B, ePP_P,  ePP_LF,
                                              ePP_RF, ePP_CF, ePP_C,  ePP_1B, ePP_2B, ePP_SS, ePP_3B};
    const Engine::DHitCatchManager& plan = Engine::Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER();
    const E_PLAYER_POSITION role = plan.CatchPlayerRole();
    if (role == ePP_NONE || Instance::gameInfo().isFoul() || !plan.IsFly()) return false;
    return param == 0 || (IsBetween(param, 1, std::size(catchers)) && catchers[param - 1] == role);
}

bool ConditionError(int param) {
    return param == 0 || (param == 1 && BallKind() == BallType::LoseBall) ||
           (param == 2 && BallKind() == BallType::ThrowBall);
}

bool ConditionHustlePlay(int param) {
    return param == int(Engine::Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER().IsOnDivingCatch());
}

bool ConditionDefenderThrow(int param) {
    const MBaseType target = Engine::Instance::DEFENSE_MANAGER().THROW_MANAGER().Info.TargetBase;
    return param == 0 || (param == +target && target <= MBaseType::Relay);
}

bool ConditionDefenderThrowResult(int param) {
    const TurnResult result = Instance::gameInfo().turnResult();
    return param == 0 || (param == 1 && result == TurnResult::Out) || (param == 2 && result == TurnResult::Safe);
}

bool ConditionHoldBase(int base) {
    return base == 0 || (IsBetween(base, 1, 3) && base == +Instance::gameInfo().holdBase);
}

bool ConditionHoldJudge(int param) { return param == int(Instance::gameInfo().turnResult() == TurnResult::Out); }

bool ConditionSteal(int param) { return IsBetween(param, 0, 2) && WentFrom(param + 1); }

bool ConditionStealSuccess(int param) {
    auto madeIt = [](int base) { return WentFrom(base) && !IsOutFrom(base); };
    return param == 0 || (param == 1 && (madeIt(1) || madeIt(2) || madeIt(3)));
}

bool ConditionStealFail(int base) { return base == 0 || (IsBetween(base, 1, 3) && WentFrom(base) && IsOutFrom(base)); }
}  // namespace Match::CommentaryFunc
