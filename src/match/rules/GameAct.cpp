/*
 * Holds the decisions of a turn at bat and judges how a pitch ended. A ball that was hit goes
 * through CalcHitResult, any other pitch through CalcNonHitResult; both read the counts as they
 * stood before this pitch and change nothing. A separate check tells whether a table row applies
 * to the match's mode and stage of the season.
 */
#include "match/rules/GameAct.h"

#include "engine/ball/BallPhysics.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/rules/GameUtil.h"

namespace Match {
namespace {
constexpr int anyMode = -1, watchedSeason = 1;

bool IsEnabledSeries(int subMode) {
    using enum MyClub::Season::SeriesType;
    constexpr int pennantRace = 1, playoffs = 2, finals = 3;
    // Only 1 to 3 restrict a row; any other value fits every series.
    if (subMode < pennantRace || subMode > finals) return true;
    const auto& season = DataCenter::Inst::myClubMgr->briefSeasonInfo;
    if (subMode == playoffs) return season.is({PostSeason_C, PostSeason_B, PostSeason_A});
    return season.is({subMode == finals ? PostSeason_S : PennantRace});
}
}  // namespace

GameAct::GameAct(GameManager& gameMgr)
    : pitching(gameMgr),
      hold(gameMgr),
      steal(gameMgr),
      overLead(gameMgr),
      batting(gameMgr),
      change(gameMgr),
      shift(gameMgr) {
    Reset();
}

void GameAct::Reset() {
    pitching.Reset();
    // Max stands for no base. Steal and lead-off are not touched here, nor is the shift.
    hold.holdBase = BaseType::Max;
    batting.Reset();
    change.Clear();
}

// The fence is tested before the foul, so a ball that left the field is never called foul here. A
// foul with two strikes is an out only if the batter was set to bunt.
HitResult GameAct::CalcHitResult(const GameInfo& gameInfo, const Engine::BallPhysics& ball) {
    if (auto arc = ball.IsOverFence()) return *arc == 0 ? HitResult::Homerun : HitResult::GroundDouble;
    if (ball.IsOutSideFenceAfterFair()) return HitResult::GroundDouble;
    if (!gameInfo.isFoul()) return HitResult::GroundBall;
    return gameInfo.isBuntReady() && gameInfo.strikeCount() >= 2 ? HitResult::BuntOut : HitResult::Foul;
}

// A hit batter comes first, whatever the count. A swing makes a pitch outside the zone a strike;
// without one it is a ball, and with three balls already it becomes Balls, the walk.
HitResult GameAct::CalcNonHitResult(const GameInfo& gameInfo, Vec2 ballZeroPos) {
    if (gameInfo.isHitByPitch()) return HitResult::HitByPitch;
    if (!gameInfo.isSwing && !GameUtil::IsStrike(ballZeroPos))
        return gameInfo.ballCount() < 3 ? HitResult::Ball : HitResult::Balls;
    if (gameInfo.strikeCount() < 2) return HitResult::Strike;
    return IsNotOutSituation(gameInfo) ? HitResult::NotOut : HitResult::StrikeOut;
}

bool GameAct::IsNotOutSituation(const GameInfo& gameInfo) {
    const bool isInTheDirt = gameInfo.pitchInfo().carelessPitch == CarelessPitchType::WildPitch;
    // With a runner on first and one out the batter can't run; with two outs he can, runner or
    // not.
    const bool isFirstOpen = gameInfo.outCount() >= 2 || !Engine::Instance::GetRunner(ePP_RUNNER_1B);
    return gameInfo.strikeCount() >= 2 && gameInfo.isSwing && isInTheDirt && isFirstOpen;
}

bool GameAct::IsEnabledMode(const GameManager& gameMgr, int mode, int subMode) {
    const bool isWatchedSeason = gameMgr.gameMode() == GameMode::MyClub && gameMgr.isViewGame();
    return (mode == anyMode || (mode == watchedSeason && isWatchedSeason)) && IsEnabledSeries(subMode);
}
}  // namespace Match
