#include "match/flow/modules/PlateWatch.h"

#include "engine/actors/Actor.h"
#include "engine/actors/ActorObject.h"
#include "engine/ball/BallManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/Plans.h"
#include "engine/field/Utility.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/running/RunnerMove.h"
#include "facts/match/GameEndRules.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/direction/GameDirection.h"
#include "runtime/base/Clock.h"

namespace Match {
namespace {
using Engine::RunnerAI;

// What would be seen for less than a second and a half isn't. Plays by hand go faster than the clock of the match.
bool IsShotLongEnough() {
    constexpr float shortest = 1.5f;
    return Instance::gameMgr->gameCamera().curCamTime >= shortest * Clock::TimeScale();
}

Vec3 Plate() { return Engine::Utility::GetBasePos(MBaseType::BaseH); }

// The next man who is on his way home, and not at the plate yet.
const RunnerAI* NextHome() {
    constexpr float atPlate = 1;  // metres
    for (const RunnerAI* runner : Engine::Instance::OFFENSE_MANAGER().allFromThird())
        if (runner->isAlive() && runner->runState() == Engine::RunDirection::RunToH &&
            Engine::FlatDistance(runner->GetPosition(), Plate()) > atPlate)
            return runner;
    return nullptr;
}

// He touches the plate, or has just done so and raises his arm.
const RunnerAI* WhoIsAtPlate() {
    constexpr float near = 3;  // metres
    for (const RunnerAI* runner : Engine::Instance::OFFENSE_MANAGER().allFromThird()) {
        const Engine::RunDirection way = runner->runState();
        const bool isHome = way == Engine::RunDirection::RunToH || way == Engine::RunDirection::OnBaseH;
        if (isHome && !runner->isOut && Engine::FlatDistance(runner->GetPosition(), Plate()) < near) return runner;
    }
    return nullptr;
}

float SecondsFromHome(const RunnerAI& runner) {
    return Engine::Utility::CalcDistance_ReachTime(runner.GetFootStepPos(), Plate(), AIFunc::CalcRunnerSpeed(&runner));
}

bool CanThrowBeatHimHome(const RunnerAI& runner) {
    constexpr float hardestThrow = 40;  // metres a second
    return Engine::FlatDistance(Engine::Instance::BALL_MANAGER().GetBallPos(), Plate()) <=
           hardestThrow * SecondsFromHome(runner);
}

const RunnerAI* RunnerTo(MBaseType base) {
    const RunnerAI* runner = AIFunc::GetBaseAheadRunner(base);
    return runner && !runner->isOut && runner->isRunning() ? runner : nullptr;
}

int HowManyRun() {
    const auto runs = [](const RunnerAI* runner) { return !runner->isOut && runner->isRunning(); };
    return int(std::ranges::count_if(Engine::Instance::OFFENSE_MANAGER().all(), runs));
}

// Until the last of them is at his base.
float SecondsOfRunning() {
    float seconds = 0;
    for (MBaseType base : {MBaseType::Base1, MBaseType::Base2, MBaseType::Base3, MBaseType::BaseH})
        if (RunnerTo(base)) seconds = std::max(seconds, AIFunc::GetRunnerRemainTime(base));
    return seconds;
}

// As the fielders reckon it themselves.
bool IsCloseAt(MBaseType base) {
    constexpr float close = 0.7f;  // seconds
    const RunnerAI* runner = RunnerTo(base);
    return runner && Engine::Utility::GetDefenseExpectTimeFromNow(base, runner->isForce()) <
                         AIFunc::GetRunnerRemainTime(base) + close;
}

// Everybody has seen the ball come down, and not into a glove.
bool IsSeenToFall() {
    constexpr float untilItSinksIn = 0.6f;  // seconds
    const Engine::BallPhysics& ball = Engine::Plans::Ball();
    const bool isLoose = Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::HitBall;
    return ball.IsImpacted &&
           (!isLoose || ball.ActionTime >= ball.GetImpactTime(0) + untilItSinksIn * Clock::TimeScale());
}

// Then nobody looks at anything else.
bool IsWinningRunDue() {
    const GameInfo& game = Instance::gameInfo();
    if (game.inning() < GameEndRules::lastRegularInning || game.inningType() == InningType::Top) return false;
    if (!IsSeenToFall() || game.hitResult() == HitResult::FlyOut) return false;
    const int home = int(std::ranges::count_if(Engine::Instance::OFFENSE_MANAGER().all(), [](const RunnerAI* runner) {
        return !runner->isOut && runner->currentBase == MBaseType::BaseH;
    }));
    return game.defenseLead() < home + (NextHome() ? 1 : 0);
}

// Nobody has the ball yet, or somebody may be put out at another base than home.
bool IsDecidedElsewhere() {
    if (IsWinningRunDue()) return false;
    const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
    if (ball.ballType == Engine::BallType::HitBall) return true;
    if (ball.ballType == Engine::BallType::ThrowBall) {
        const MBaseType target = Engine::Plans::Throw().Info.TargetBase;
        return RunnerTo(target == MBaseType::BaseH ? MBaseType::Base1 : target);  // from home it may go on to first
    }
    return std::ranges::any_of(std::array{MBaseType::Base1, MBaseType::Base2, MBaseType::Base3}, IsCloseAt);
}

// A throw that may beat him is followed until his last steps.
bool IsAlmostHome(const RunnerAI& runner) {
    constexpr float sinceThird = 2.2f, lastSteps = 1;  // seconds before the plate
    return SecondsFromHome(runner) <= (CanThrowBeatHimHome(runner) ? lastSteps : sinceThird);
}

// On his base, from where he looks home to whom he has driven in.
bool ShowHitter() {
    const RunnerAI* batter = Engine::Instance::GetRunner(ePP_BATTER);
    if (!Instance::gameInfo().isHit() || !batter || !batter->isAlive() || !batter->model()) return false;
    batter->model()->SetRotation(Engine::LookRotation(Engine::Flat(Plate() - batter->GetPosition())));
    Instance::gameMgr->gameDirection->PlayDirection(IngameDirectionType::Contend_base1, ePP_BATTER);
    return true;
}

const RunnerAI* LastScorer() {
    const RunnerAI* last = nullptr;
    for (const RunnerAI* runner : Engine::Instance::OFFENSE_MANAGER().allFromThird())
        if (runner->isScore && !runner->isOut && runner->model()) last = runner;
    return last;
}

bool IsAboutWhoIsOut() {
    const auto shown = Instance::gameMgr->gameCamera().followed();
    return std::ranges::any_of(Engine::Instance::OFFENSE_MANAGER().all(), [&](const RunnerAI* runner) {
        return runner->isOut && runner->model() && shown && runner->model()->body == shown;
    });
}

// Where team-mates have come out for him. The cut has whoever scored there already, and not on his way; who is out would
// run through the picture.
bool ShowAtBench(const RunnerAI& scorer, IngameDirectionType atFirst, IngameDirectionType atThird) {
    const bool isAtThird = Engine::Utility::GetDugOutPos(scorer.actor->isHomeTeam).x < 0;
    const IngameDirectionType cut = isAtThird ? atThird : atFirst;
    if (Instance::gameMgr->gameDirection->PlayDirection(cut, scorer.playerRole()) <= 0) return false;
    for (RunnerAI* runner : Engine::Instance::OFFENSE_MANAGER().all()) {
        if (runner->isScore && runner->move) runner->move->Reset();
        if (runner->isOut) runner->SetActive(false);
    }
    return true;
}
}  // namespace

bool PlateWatch::IsRunCertain() {
    const RunnerAI* next = NextHome();
    return next && !CanThrowBeatHimHome(*next) && HowManyRun() == 1;
}

// Who is out is seen below the word for a moment, and who has got to the ball is seen with it.
bool PlateWatch::IsNewsFresh() const {
    constexpr float ofOut = 1, ofBall = 0.3f;  // seconds
    const float scale = Clock::TimeScale();
    return (sinceOut < ofOut * scale || sinceLoose < ofBall * scale) && !IsWinningRunDue();
}

void PlateWatch::Update(bool isWanted) {
    const GameCamera& camera = Instance::gameMgr->gameCamera();
    const int before = std::exchange(outs, Instance::gameInfo().outCount());
    sinceOut = outs == before ? sinceOut + Clock::step : 0;
    const bool isLoose = Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::HitBall;
    sinceLoose = isLoose ? 0 : sinceLoose + Clock::step;
    if (camera.cameraType == CameraType::Contend_home) return StayOrLeave();
    if (!isWanted || !IsShotLongEnough() || IsNewsFresh() || IsDecidedElsewhere()) return;
    const RunnerAI *next = NextHome(), *scorer = WhoIsAtPlate();
    if (!scorer && (!next || !IsAlmostHome(*next))) return;
    shotOfBall = camera.cameraType;
    Show(scorer ? *scorer : *next);
}

// Until he has raised his arm. Who comes close behind him is seen in the same picture. Then the rest of the play is
// seen, if there is enough of it. Wherever the ball goes meanwhile, he is seen at the plate.
void PlateWatch::StayOrLeave() {
    constexpr float hisMoment = 1, atLeast = 0.3f, closeBehind = 4, worthSeeing = 1.5f;  // seconds
    const RunnerAI* next = NextHome();
    const bool isOnHisWay = next && next->playerRole() == shown;
    sinceHome = isOnHisWay ? 0 : sinceHome + Clock::step;
    if (sinceHome < atLeast) return;
    if (IsShotLongEnough() && IsDecidedElsewhere()) return GoBackToBall();
    if (next && SecondsFromHome(*next) < closeBehind) return Show(*next);
    if (IsShotLongEnough() && sinceHome >= hisMoment && SecondsOfRunning() >= worthSeeing) GoBackToBall();
}

void PlateWatch::Show(const RunnerAI& runner) {
    shown = runner.playerRole();
    sinceHome = 0;
    GameCamera& camera = Instance::gameMgr->gameCamera();
    if (camera.cameraType == CameraType::Contend_home && runner.model())
        return camera.SetSmoothLookAt(runner.model()->body);
    Instance::gameMgr->gameDirection->PlayDirection(IngameDirectionType::Contend_home, shown);
}

void PlateWatch::GoBackToBall() {
    Instance::gameMgr->gameCamera().ActiveCamera(shotOfBall, false, Engine::Instance::BALL_MANAGER().ballObject);
}

void PlateWatch::ShowLastRun() {
    using enum IngameDirectionType;
    const bool isGreat = ActState::HasTurnedGame();
    const RunnerAI* scorer = LastScorer();
    if (isGreat && scorer && ShowAtBench(*scorer, LateRun_1B, LateRun_3B)) return;
    if ((!IsShotLongEnough() && !IsAboutWhoIsOut()) || (!isGreat && ShowHitter())) return;
    if (scorer) ShowAtBench(*scorer, BackToTheBench_1B, BackToTheBench_3B);
}
}  // namespace Match
