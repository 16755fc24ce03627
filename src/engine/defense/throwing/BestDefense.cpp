// Which base the holder of the ball plays.
#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DThrowFunc.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
// Who picks the ball up beside the base is his own pivot, but only once he has stepped on it.
bool HasYetToPivot(const DPlayer& fielder) {
    return fielder.State == DEFENSE_STATE_TYPE::HitCatch || fielder.State == DEFENSE_STATE_TYPE::LoseBallCatch;
}
}  // namespace

// The ball against the runner who is heading for one base.
struct DTimeExpectManager::Race {
    const DBaseDefenseTimeInfo& play;
    const RunnerAI* runner;
    float ballTime, runnerTime;

    bool isAlive() const { return runner && runner->isAlive(); }
    bool isRunning() const { return isAlive() && !runner->isBaseReach(); }
    bool isInBox() const { return runner && runner->runState() == RunDirection::OnBatterBox; }
    bool isUnderWay() const { return isRunning() || (isAlive() && isInBox()); }
    bool isForced() const { return runner && runner->isForce(); }
    bool needsTag() const { return isRunning() && !isForced(); }
    bool isByInfielder() const { return play.Player && play.Player->isInfielder(); }
    bool isTagPlay() const { return play.Type == DEFENSE_STATE_TYPE::Tag; }
    bool BallWins(float margin = 0) const { return ballTime - margin < runnerTime; }
    // From the relay man on. Whoever chooses a play thinks of the first throw only.
    float RelayTime() const {
        return play.Type == DEFENSE_STATE_TYPE::ThrowToRelay ? play.RelayExpectTime - play.GetReachTime() : 0;
    }
};

DTimeExpectManager::Race DTimeExpectManager::RaceTo(MBaseType base) const {
    auto& play = GetExpectDefense(base);
    const RunnerAI* runner = AIFunc::GetBaseAheadRunner(base);
    bool hasPlay = play.Type != DEFENSE_STATE_TYPE::None;       // an empty record would look like a ball already there
    bool needsNoTag = runner && runner->isBaseCatchOutState();  // nor does one who must go back after a catch
    float ballTime = hasPlay ? play.GetReachTimeFromNow(dManager.CurTime, needsNoTag) : DPlayer::never;
    return {play, runner, ballTime, AIFunc::GetRunnerRemainTime(base)};
}

// The plans are as old as his catch, and since then he has kept the ball. Of a fly the batter is out by itself.
bool DTimeExpectManager::IsOutAt(MBaseType base, float later) const {
    constexpr float close = 0.3f;
    if (Instance::INFO_CONTAINER().outCount > 2 || (!dManager.holder() && Plans::Catch().IsFly())) return false;
    Race race = RaceTo(base);
    bool isInPlay = base == MBaseType::Base1 ? race.isUnderWay() && race.isByInfielder() : race.isRunning();
    float kept = std::max(dManager.CurTime + later - race.play.StartTime, 0.0f);
    return isInPlay && race.BallWins(-kept - race.RelayTime() - close);
}

DBaseDefenseTimeInfo* DTimeExpectManager::SelectBestDefense_Situation(bool userControl, MBaseType arriveBase,
                                                                      bool checkforError) {
    MBaseType base = Choose(userControl, arriveBase, checkforError);
    return base == MBaseType::None ? nullptr : &GetExpectDefense(base);
}

// The scorer, who asks with checkforError, knows no close plays and no tricks.
MBaseType DTimeExpectManager::Choose(bool userControl, MBaseType arriveBase, bool checkforError) {
    auto& info = Instance::INFO_CONTAINER();
    float margin = checkforError ? 0 : DDefine::Defense_Tight_Margin;
    if (auto& home = GetExpectDefense(MBaseType::BaseH);
        home.HomeTagBangBangPlay && home.Type == DEFENSE_STATE_TYPE::Tag)
        return MBaseType::BaseH;
    if (info.outCount > 2) return MBaseType::None;
    if (userControl && IsBase(arriveBase))
        if (Race race = RaceTo(arriveBase); race.needsTag() && race.isTagPlay() && race.BallWins(margin))
            return arriveBase;

    if (!info.StealOrHoldOrWildPitch) {
        if (MBaseType base = ChooseOnBattedBall(); base != MBaseType::None) return base;
        if (!checkforError && CheckWaitForFakeRunning()) return MBaseType::None;
    }
    if (!checkforError) {
        if (CanCutOffRun()) return MBaseType::BaseH;
        if (MBaseType base = CheckOnlyRunnerTag(); base != MBaseType::None && RaceTo(base).isByInfielder()) return base;
    }
    return SelectBestDefense_General(margin);
}

// The sure third out, the second half of a double play, or the first half of one.
MBaseType DTimeExpectManager::ChooseOnBattedBall() {
    Race first = RaceTo(MBaseType::Base1);
    if (Instance::INFO_CONTAINER().outCount == 2 && first.isUnderWay() && first.isByInfielder() && first.BallWins())
        return MBaseType::Base1;
    if (SetupDoubleThrower && SetupDoubleThrower == first.play.Player && !HasYetToPivot(*SetupDoubleThrower)) {
        SetupDoubleThrower = nullptr;
        if (first.isUnderWay() && first.BallWins()) return MBaseType::Base1;
    }
    return StartDoublePlay();
}

// With nobody out they keep the run from scoring, if that is the quicker way.
MBaseType DTimeExpectManager::StartDoublePlay() {
    float bySecond = DoublePlayTime(MBaseType::Base2), byHome = DoublePlayTime(MBaseType::BaseH);
    b21Double = bySecond < DPlayer::never;
    b41Double = byHome < DPlayer::never;
    if (!b21Double && !b41Double) return MBaseType::None;
    bool goesHome = !b21Double || (Instance::INFO_CONTAINER().outCount == 0 && byHome < bySecond);
    MBaseType pivot = goesHome ? MBaseType::BaseH : MBaseType::Base2;
    SetupDoubleThrower = GetExpectDefense(pivot).Target;
    return pivot;
}

// Until the ball is at first by way of that base. Never, unless it beats both runners.
float DTimeExpectManager::DoublePlayTime(MBaseType pivot) const {
    constexpr float turn = 0.25f + DDefine::General_Throw_Time;  // from his glove to his release
    Race lead = RaceTo(pivot), first = RaceTo(MBaseType::Base1);
    if (!lead.isRunning() || !lead.isForced() || !lead.BallWins() || !lead.play.Target) return DPlayer::never;
    if (!first.isUnderWay() || !first.isForced()) return DPlayer::never;
    auto flight = DThrowFunc::CalcThrowTime(*lead.play.Target, Utility::GetBasePos(pivot),
                                            Utility::GetBasePos(MBaseType::Base1), MBaseType::Base1, true);
    float time = flight ? lead.ballTime + turn + *flight : DPlayer::never;
    return time < first.runnerTime ? time : DPlayer::never;
}

// A runner who needn't go and is beaten by a mile is bluffing: he looks him back before he takes the out behind him.
bool DTimeExpectManager::CheckWaitForFakeRunning() const {
    constexpr float uncommitted = 10;
    auto bluffs = [&](MBaseType base) {
        Race race = RaceTo(base);
        return race.needsTag() && race.BallWins(-DDefine::FakeRunnerCheckTimeMargin) &&
               FlatDistance(race.runner->GetFootStepPos(), Utility::GetBasePos(base)) > uncommitted;
    };
    auto hasOutAt = [&](MBaseType base) {
        Race race = RaceTo(base);
        return race.isRunning() && race.BallWins();
    };
    if (bluffs(MBaseType::BaseH) && (hasOutAt(MBaseType::Base1) || hasOutAt(MBaseType::Base2))) return true;
    return bluffs(MBaseType::Base3) && hasOutAt(MBaseType::Base1);
}

bool DTimeExpectManager::CanCutOffRun() const {
    Race home = RaceTo(MBaseType::BaseH);
    return home.play.Type == DEFENSE_STATE_TYPE::Throw && home.isByInfielder() && home.needsTag() &&
           home.runner->runState() == RunDirection::RunToH && home.BallWins(DDefine::Defense_Tight_Margin_Home);
}

// With nobody else on the move, whoever takes a throw at a base puts the tag on, in time or not.
MBaseType DTimeExpectManager::CheckOnlyRunnerTag() const {
    int inPlay = RaceTo(MBaseType::Base1).isRunning();
    MBaseType target = MBaseType::None;
    for (auto base : {MBaseType::Base2, MBaseType::Base3, MBaseType::BaseH}) {
        Race race = RaceTo(base);
        if (!race.isAlive()) continue;
        bool isSet = race.isTagPlay() && !race.runner->isBaseCatchOutState() &&
                     race.play.Player->State == DEFENSE_STATE_TYPE::ThrowCatch;
        if (isSet) target = base;
        inPlay += isSet || race.isRunning();
    }
    return inPlay == 1 ? target : MBaseType::None;
}

// The leading runner who can be beaten; else the leading one who nearly can.
MBaseType DTimeExpectManager::SelectBestDefense_General(float tightTargetMargin) const {
    bool isPitchPlay = Instance::INFO_CONTAINER().StealOrHoldOrWildPitch;
    MBaseType best = MBaseType::None, close = MBaseType::None, pickOff = MBaseType::None;
    for (auto base : firstToHome) {
        Race race = RaceTo(base);
        if (race.play.HoldThrowCatch && race.isTagPlay()) pickOff = base;
        bool isInPlay = base != MBaseType::Base1
                            ? race.isRunning()
                            : race.isUnderWay() && race.isByInfielder() && !(isPitchPlay && race.isInBox());
        if (isInPlay && race.BallWins(tightTargetMargin)) (race.BallWins() ? best : close) = base;
    }
    if (best != MBaseType::None) return best;
    if (!Utility::IsInFielder(dManager.BallHavePlayer))
        return Plans::Catch().IsToEndMotion() && !Plans::Catch().IsCatchFail() ? MBaseType::None : MBaseType::Relay;
    return close != MBaseType::None ? close : pickOff;
}
}  // namespace Tavo::Mechanism
