/*
 * Turns a runner's state into a queue of timed moves and carries his body along them. SetMove
 * drops what was still to come and plans anew from the runner's targetBase, which must be set
 * before. Start queues a move and begins it at once, while AddMoveItem alone leaves it waiting.
 * Update begins a waiting move when its time comes and puts the body where currentPath has it.
 * Planning, network moves and rewinding share the queue, so currIdx must stay on the next move to
 * begin. In the travels planned here startTime is a moment, but endTime is the seconds taken.
 */
#include "engine/offense/running/RunnerMove.h"

#include "engine/actors/Actor.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/runner/RunnerUtility.h"
#include "engine/tables/DefaultRunnerConstTBL.h"
#include "engine/umpires/Judge.h"
#include "engine/umpires/JudgeManager.h"

namespace Tavo::Mechanism {
namespace {
constexpr float keepsFacingWithin = 1.5f;  // of his base, in metres
constexpr float dugOutPace = 0.5f;         // of his speed

// Start times in the queue are moments on this clock.
float MoveClock() { return Instance::OFFENSE_MANAGER().curTime; }

// A corner behind the umpire at the plate, for whom the straight way would brush against him.
std::optional<Vec3> CornerBehindUmpire(Vec3 start, Vec3 end) {
    constexpr float elbowRoom = 1.3f;  // metres
    const Judge* umpire = Instance::JUDGE_MANAGER().GetJudge(ePP_JUDGE_H);
    if (!umpire) return {};
    // aside is ahead turned a quarter round on the ground, so the dot products tell how far along
    // the way the umpire stands and how far off it. From (0, 0, 0) to (0, 0, 10) aside is (1, 0,
    // 0), and an umpire at (0.5, 0, 4) is 4 m along and 0.5 m off, within elbowRoom.
    const Vec3 him = umpire->GetPos(), ahead = Unit(end - start), aside{ahead.z, 0, -ahead.x};
    const float untilHim = glm::dot(him - start, ahead);
    if (untilHim < 0 || untilHim > FlatDistance(start, end)) return {};
    if (std::abs(glm::dot(him - start, aside)) > elbowRoom) return {};
    // The corner goes on the side of him that is away from the plate, so that the runner isn't
    // sent between the two.
    const float fromPlate = glm::dot(him - Utility::GetBasePos(MBaseType::BaseH), aside);
    return him + aside * std::copysign(elbowRoom, fromPlate);
}

// Who is out at first runs on, and round the coach: behind the first baseman he would be in the way of the next throw.
constexpr std::array roundFirst{Vec3(25, 0, 23), Vec3(26, 0, 13)};

// Measures along the direction from the origin to first, so steps to the side don't count. With
// first at (20, 0, 20), a runner at (21, 0, 21) is 1.41 m past it, which is enough.
bool HasRunThroughFirst(const RunnerAI& runner) {
    constexpr float beyond = 1;  // metres
    const Vec3 first = Utility::GetBasePos(MBaseType::Base1);
    return runner.isBatter() && runner.targetBase == MBaseType::Base1 &&
           glm::dot(runner.GetFootStepPos() - first, Unit(first)) > beyond;
}
}  // namespace

// A stop has the same moment for its start and its end. A stopTime of zero or less means now.
RMoveInfo RMoveInfo::StopMove(Vec3 pos, float stopTime, MBaseType targetBase) {
    if (stopTime <= 0) stopTime = MoveClock();
    return {RMoveType::Stop, targetBase, pos, pos, stopTime, stopTime};
}

// Keeps a reference to the runner, who must outlive this object. The speed is worked out afresh by
// SetMove and CreateMove.
RunnerMove::RunnerMove(RunnerAI& runner) : runner(runner) {
    runPath.Initialize(runner.GetAttrib(ActorAttributeType::R_AddRatio_CurvedMove),
                       OffenseConstTBL::GetData(OffenseConst::DefaultLinearPathBlend),
                       AIFunc::CalcRunnerSpeed(&runner));
}

// Leaves runPath alone, with any start that was moved. As currentPath is null, the next Update
// goes straight to the last move in the queue.
void RunnerMove::Reset() {
    runnerList.Reset();
    currentPath = nullptr;
    OverRun = false;
}

void RunnerMove::SetRunnerSpeed() { runPath.runSpeed = AIFunc::CalcRunnerSpeed(&runner); }

// Following the moves

void RunnerMove::Update(float curTime) {
    if (const RMoveInfo* next = runnerList.CurrentItem()) {
        // Without a path there is nothing to finish, so the last move begins whatever its
        // startTime, and those before it are skipped.
        if (!currentPath) runnerList.currIdx = runnerList.LastIdx();
        if (!currentPath || curTime >= next->startTime) CreateMove();
    }
    if (!MoveEnd()) ApplyRunnerMove(currentPath->GetPathPos(curTime));
}

void RunnerMove::ApplyRunnerMove(Vec3 position) {
    // He turns before he is moved: on a curve he looks at the place he is about to take, and once
    // there he would have no direction to look in.
    if (currentPath->isLookAt &&
        glm::distance(runner.GetFootStepPos(), Utility::GetBasePos(runner.targetBase)) > keepsFacingWithin)
        runner.LookAt(currentPath == &curvePath ? position : currentPath->endPos);
    runner.SetPosition(position);
}

void RunnerMove::CreateMove() {
    // Brings him up to date on the old path first, since a stop takes his footing as its place.
    if (!MoveEnd()) runner.SetPosition(currentPath->GetPathPos(MoveClock()));
    AniParamFunc::SetBool(runner.actor, AniParam::Advance, runner.isAdvance());
    SetRunnerSpeed();
    RMoveInfo* item = runnerList.CurrentItem();
    if (!item) return;

    StartPath(*item);
    // A later move of the same run mustn't make him forget that he means to round the base.
    if (item->targetBase != runner.targetBase) runner.SetTargetBase(item->targetBase);
    ++runnerList.currIdx;
    // The new path may have begun some time ago, so he is put where it has him now, not at its
    // start.
    if (!MoveEnd()) runner.SetPosition(currentPath->GetPathPos(MoveClock()));
}

void RunnerMove::StartPath(RMoveInfo& item) {
    switch (item.moveType) {
        case RMoveType::Accel:
            accelPath.Begin(item, AIFunc::GetAccelFirstSpeed());
            currentPath = &accelPath;
            if (item.isLookAt) runner.LookAt(item.endPos);
            break;
        case RMoveType::Linear:
            linearPath.Begin(item);
            currentPath = &linearPath;
            if (item.isLookAt) runner.LookAt(item.endPos);
            break;
        case RMoveType::Curve:
            // A curve has no place in endPos. RunFrom packs the path type, start base and current
            // base into x, y and z, and the last two pick the row here. Without such a row the old
            // path stays.
            if (auto* section = runPath.GetPath(runPathType::OutField, MBaseType(int(item.endPos.y)),
                                                MBaseType(int(item.endPos.z)))) {
                curvePath.Begin(item, *section);
                currentPath = &curvePath;
            }
            break;
        case RMoveType::Stop:
            if (item.startTime > MoveClock()) break;
            StopMove();
            // item is the entry in the queue itself, so the place where he stopped is kept there.
            item.startPos = item.endPos = runner.GetFootStepPos();
            break;
        default: break;
    }
}

void RunnerMove::StopMove() {
    if (currentPath) currentPath->StopMove();
}

// The queue

void RunnerMove::AddMoveItem(const RMoveInfo& item) {
    MBaseType startBase = runner.startBase();
    // A start from his start base moves the beginning of the curved way. RunFrom reads the length
    // of that way, so SetRunMove must queue the start before it plans the run.
    if (item.moveType == RMoveType::Accel && runner.currentBase == startBase)
        runPath.ApplyAccelDist(item.endPos, glm::distance(Utility::GetBasePos(startBase), item.endPos), startBase);
    runnerList.RemoveReserveItem();
    runnerList.push_back(item);
    runner.AddPacketItem(item);
}

void RunnerMove::AddStopMove(MBaseType target) {
    AddMoveItem(RMoveInfo::StopMove(runner.GetFootStepPos(), MoveClock(), target));
}

bool RunnerMove::RemoveLastStop(float notBefore) {
    const RMoveInfo* last = runnerList.LastItem();
    if (!last || last->moveType != RMoveType::Stop || last->startTime < notBefore) return false;
    runnerList.pop_back();
    // The stop may have been begun already. With three moves and currIdx at 3, two are left, and
    // currIdx must come down to 2 or it would lie past the end.
    runnerList.currIdx = std::min(runnerList.currIdx, runnerList.Count());
    return true;
}

void RunnerMove::RemoveLastMoveStop(float changeActTime) {
    // A negative time asks for nothing, and the message goes out only if a stop was taken away.
    // Its endTime carries changeActTime, which SetMoveByNetwork hands to RemoveLastStop.
    if (changeActTime < 0 || !RemoveLastStop(changeActTime)) return;
    runner.Send(RMoveInfo{
        .moveType = RMoveType::RemoveMotionMove, .startTime = MoveClock(), .endTime = changeActTime, .isLookAt = true});
}

void RunnerMove::SetMoveByNetwork(const RMoveInfo& item) {
    if (item.moveType == RMoveType::RemoveMotionMove) {
        RemoveLastStop(item.endTime);
        runner.ChangeReachTime(item.endTime);
        return;
    }
    if (const RMoveInfo* next = runnerList.CurrentItem(); next && next->startTime >= item.startTime)
        runnerList.RemoveReserveItem(runnerList.currIdx);
    AddMoveItem(item);
    if (!currentPath || currentPath->endTime() < MoveClock()) CreateMove();
}

MBaseType RunnerMove::RewindMove(float time) {
    // Needs the queue in order of startTime, so that begun counts the moves started by then. With
    // starts at 10, 12 and 15 and a time of 13, begun is 2. If the second move arrives at 14, it
    // is begun again, and CreateMove leaves currIdx at 2.
    auto later = std::ranges::find_if(runnerList, [&](const RMoveInfo& item) { return item.startTime > time; });
    int begun = int(later - runnerList.begin());
    const RMoveInfo* then = runnerList.At(begun - 1);
    if (then && then->moveType != RMoveType::Stop && time < then->ArriveTime()) {
        runnerList.currIdx = begun - 1;
        CreateMove();
    } else if (begun < runnerList.currIdx) {  // he stood still then, and has set off since
        StopMove();
        runnerList.currIdx = begun;
        // begun is below currIdx here, so as long as currIdx is at most the count, later is an
        // item and not the end of the queue.
        runner.SetPosition(later->startPos);
    }
    return then ? then->targetBase : MBaseType::None;
}

const RMoveInfo* RunnerMove::LastTravel() const {
    // Moves not yet begun count too, so during the start this finds the run queued behind it, or
    // the start itself if that goes all the way to the base.
    for (int index = runnerList.LastIdx(); index >= 0; --index)
        if (runnerList[index].moveType != RMoveType::Stop) return &runnerList[index];
    return nullptr;
}

RMoveType RunnerMove::GetCurrentMoveType() const {
    if (!currentPath) return RMoveType::None;
    return isAccelerating() && LastTravel() ? LastTravel()->moveType : currentPath->moveType;
}

float RunnerMove::GetEndTime() const {
    if (MoveEnd()) return MoveClock();
    return isAccelerating() && LastTravel() ? LastTravel()->ArriveTime() : currentPath->endTime();
}

// While he gathers speed this is still the end of the start, unlike GetEndTime, which looks on to
// the run.
Vec3 RunnerMove::GetEndPos() const { return currentPath ? currentPath->endPos : runner.GetFootStepPos(); }

Vec3 RunnerMove::PlaceIn(float seconds) const {
    if (MoveEnd()) return runner.GetFootStepPos();
    // beyond is how many metres past the end of the path he would be at full speed: half a second
    // past it at 8 m/s makes 4 m. At zero or less he is still on the path.
    const float time = MoveClock() + seconds, beyond = (time - currentPath->endTime()) * runPath.runSpeed;
    if (beyond <= 0) return currentPath->PlaceAt(time);
    const bool isRounding = currentPath == &curvePath;
    if (auto* next =
            isRounding ? runPath.GetPath(runPathType::OutField, runner.startBase(), runner.targetBase) : nullptr)
        return next->PointAt(beyond);
    return currentPath->endPos + Unit(currentPath->endPos - currentPath->startPos) * beyond;
}

// Planning

float RunnerMove::SetMove(RunnerState state, int param, bool isForce) {
    runnerList.RemoveReserveItem(runnerList.currIdx);
    // With currIdx at the count, the next item pushed is the one that CreateMove begins. A param
    // of -1 ends after this clearing, with him stopped.
    runnerList.currIdx = runnerList.Count();
    StopMove();
    SetRunnerSpeed();
    if (param == -1) return 0;

    using enum RunnerMotionConstType;
    constexpr auto constant = RunnerMotionConstTBL::GetData;
    Vec3 base = Utility::GetBasePos(runner.targetBase);
    switch (state) {
        case RunnerState::Lead:
            if (param == +RunnerLead::Normal)
                return LeadTo(constant(SecondLeadNormalDist), constant(SecondLeadNormalTime), isForce);
            if (param == +RunnerLead::Fake)
                return LeadTo(constant(SecondLeadFakeDist), constant(SecondLeadFakeTime), isForce);
            return 0;
        case RunnerState::OverLead: {
            float beyond = DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::RunnerOverLeadDist);
            Vec3 end = Utility::GetLeadPathPos(runner.startBase(), runner.leadEndPosition + beyond);
            // LeadTo finds the same end again; here it serves only for the duration. If the slow
            // lead covers 3 m in 1.5 s, the pace is 2 m/s, and 4 m take 2 s.
            float pace = constant(SecondLeadSlowDist) / constant(SecondLeadSlowTime);
            return LeadTo(beyond, glm::distance(runner.GetFootStepPos(), end) / pace, isForce);
        }
        case RunnerState::Hold: {
            float speed = Instance::INFO_CONTAINER().holdRunnerSpeed;
            return MoveTo(base, speed > 0 ? speed : runPath.runSpeed);
        }
        case RunnerState::OverLeadReturn:
        case RunnerState::HalfWayReturn: return MoveTo(base, runPath.runSpeed);
        case RunnerState::Run: return SetRunMove();
        case RunnerState::HalfWay: return MoveTo(AIFunc::CalcHalfwayPosition(runner), runPath.runSpeed);
        case RunnerState::Turn:
        case RunnerState::MoveStop:
            AddStopMove(runner.targetBase);
            CreateMove();
            return 0;
        case RunnerState::TagUp:
            return MoveTo(Utility::GetAwayPosition(base, runner.GetFootStepPos(), constant(RunnerTagUpDist)),
                          runPath.runSpeed);
        case RunnerState::MoveDugOut: return WalkOff(Utility::GetRunnerDugOutPos(param == 1, runner.targetBase));
        default: return 0;
    }
}

float RunnerMove::Start(const RMoveInfo& item) {
    AddMoveItem(item);
    CreateMove();
    return item.endTime;
}

// speed must be above zero, as the distance is divided by it: 12 m at 8 m/s give 1.5 s.
float RunnerMove::MoveTo(Vec3 end, float speed) {
    Vec3 start = runner.GetFootStepPos();
    return Start(
        {RMoveType::Linear, runner.targetBase, start, end, MoveClock(), glm::distance(start, end) / speed, true});
}

// The first leg begins at once, and each later one is queued to start when those before it are
// done. At a run speed of 8 m/s he walks at 4, so legs of 8 m and 12 m take 2 s and 3 s: the
// second starts 2 s from now, and the answer is 5.
float RunnerMove::WalkOff(Vec3 dugout) {
    std::vector<Vec3> corners;
    if (HasRunThroughFirst(runner)) corners.assign(roundFirst.begin(), roundFirst.end());
    const Vec3 start = runner.GetFootStepPos();
    // Only the last leg, the one to the dugout, is checked against the umpire.
    if (const auto corner = CornerBehindUmpire(corners.empty() ? start : corners.back(), dugout))
        corners.push_back(*corner);
    corners.push_back(dugout);

    const float speed = runPath.runSpeed * dugOutPace;
    float seconds = MoveTo(corners.front(), speed);
    for (size_t i = 1; i < corners.size(); ++i) {
        const float leg = glm::distance(corners[i - 1], corners[i]) / speed;
        AddMoveItem(
            {RMoveType::Linear, runner.targetBase, corners[i - 1], corners[i], MoveClock() + seconds, leg, true});
        seconds += leg;
    }
    return seconds;
}

// Sideways, with his eyes on the pitcher. Forced, he is there already.
float RunnerMove::LeadTo(float beyondFirstLead, float duration, bool isForce) {
    Vec3 end = Utility::GetLeadPathPos(runner.startBase(), runner.leadEndPosition + beyondFirstLead);
    // A forced lead of 2 s at clock 100 is given the start 98, so its time is already up when
    // CreateMove places him.
    float startTime = MoveClock() - (isForce ? duration : 0);
    Start({RMoveType::Linear, runner.targetBase, runner.GetFootStepPos(), end, startTime, duration});
    return isForce ? 0 : duration;
}

// He gathers speed over the first metres, unless he is rounding a base.
float RunnerMove::SetRunMove() {
    Vec3 start = runner.GetFootStepPos(), base = Utility::GetBasePos(runner.targetBase);
    if (OverRun) return Start(RunFrom(start, MoveClock(), true));

    // The speed is taken to grow evenly, so the mean of the first and the full speed gives the
    // time for accelDist.
    float meanSpeed = (AIFunc::GetAccelFirstSpeed() + runPath.runSpeed) / 2;
    float accelDist = AIFunc::GetAccelMoveDist(), distance = glm::distance(start, base);
    if (accelDist >= distance)
        return Start({RMoveType::Accel, runner.targetBase, start, base, MoveClock(), distance / meanSpeed, true});

    bool isCurved = IsCurvedRun();
    Vec3 end = EndOfStart(isCurved);
    // A batter's start may be longer than accelDist, and the rest of it is at full speed. With a
    // mean of 6 m/s, a full speed of 8, an accelDist of 6 m and 8 m to cover, it takes 1 s and
    // 0.25 s.
    float atFullSpeed = std::max(glm::distance(start, end) - accelDist, 0.0f);
    float startTakes = accelDist / meanSpeed + atFullSpeed / runPath.runSpeed;
    Start({RMoveType::Accel, runner.targetBase, start, end, MoveClock(), startTakes, true});

    RMoveInfo run = RunFrom(end, MoveClock() + startTakes, isCurved);
    AddMoveItem(run);
    return startTakes + run.endTime;
}

// At full speed to his target. Where the table has no curve he runs straight.
RMoveInfo RunnerMove::RunFrom(Vec3 start, float startTime, bool isCurved) const {
    MBaseType startBase = runner.startBase(), target = runner.targetBase;
    if (auto* section = isCurved ? runPath.GetPath(runPathType::OutField, startBase, runner.currentBase) : nullptr) {
        Vec3 descriptor(+runPathType::OutField, +startBase, +runner.currentBase);
        return {RMoveType::Curve, target, start, descriptor, startTime, runPath.ReachTime(*section), true};
    }
    // He runs through first, and is there with the foot that he puts forward.
    constexpr float halfStride = 0.45f;
    Vec3 end = Utility::GetBasePos(target);
    // From 20 m away the run to first thus ends after 19.55 m.
    if (runner.isBatter() && target == MBaseType::Base1) end -= Unit(end - start) * halfStride;
    return {RMoveType::Linear, target, start, end, startTime, glm::distance(start, end) / runPath.runSpeed, true};
}

// One condition that fails is enough to make the run straight, such as a start from half way or a
// currentBase that is no longer his start base.
bool RunnerMove::IsCurvedRun() const {
    return !RunnerUtility::CheckLinearMove() && runner.currentBase == runner.startBase() && !runner.LinearMoveCheck() &&
           runner.prevState() != RunnerState::HalfWay;
}

// Where he is at full speed. From his box a batter first makes for the line.
Vec3 RunnerMove::EndOfStart(bool isCurved) const {
    Vec3 start = runner.GetFootStepPos(), base = Utility::GetBasePos(runner.targetBase);
    float accelDist = AIFunc::GetAccelMoveDist();
    if (runner.currentBase != MBaseType::None || runner.targetBase != MBaseType::Base1)
        return isCurved ? RunnerUtility::CalcCurveAccelPos(runner.targetBase, start, accelDist)
                        : Utility::GetAwayPosition(start, base, accelDist);

    // If this point is farther than accelDist, the start ends there, and SetRunMove adds the rest
    // at full speed. Otherwise he reaches full speed beyond it, on the way to the base or into the
    // curve.
    Vec3 line = AIFunc::GetBatterComparePos();
    if (accelDist < glm::distance(start, line)) return line;
    Vec3 ahead = isCurved ? RunnerUtility::CalcCurveAccelPos(MBaseType::Base1, line, 1) : base;
    return RunnerUtility::GetAwayPointOnLine(start, line, ahead - line, accelDist);
}
}  // namespace Tavo::Mechanism
