#include "engine/offense/OChangeToBaseInfo.h"

#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"

namespace Tavo::Mechanism {
namespace {
// A move's base, type and gaze are the digits of one number.
constexpr int typeDigit = 10, looksAway = 100;

int StateNumber(const ORunnerStateInfo& info) {
    bool isTooFar = info.runnerState == RunnerState::Hold && Instance::INFO_CONTAINER().GetIsOverLead(info.runnerRole);
    return isTooFar ? RunnerStateEvent::overLeadHold : +info.runnerState;
}
}  // namespace

OChangeToBaseInfo OChangeToBaseInfo::Of(const ORunnerStateInfo& info) {
    return {info.runnerRole, Vec3(0), +info.runDirection, StateNumber(info), info.enterTime, info.exitTime};
}

OChangeToBaseInfo OChangeToBaseInfo::Of(const ORunnerMoveInfo& info) {
    int number = +info.targetBase + typeDigit * +info.moveType + (info.isLookAt ? 0 : looksAway);
    return {info.runnerRole, info.endPos, move, number, info.startTime, info.startTime + info.endTime};
}

OChangeToBaseInfo OChangeToBaseInfo::Of(const ORunnerMotionInfo& info) {
    return {info.runnerRole, {info.playTime, info.param1, info.param2}, motion, +info.motionType};
}

RunnerStateEvent OChangeToBaseInfo::ToState() const { return {runnerRole, targetBase, eventTime, endTime}; }

RunnerMoveEvent OChangeToBaseInfo::ToMove() const {
    return {runnerRole,
            RMoveType(targetBase % looksAway / typeDigit),
            MBaseType(targetBase % typeDigit),
            eventTime,
            endTime,
            runnerPos,
            targetBase < looksAway};
}

RunnerMotionEvent OChangeToBaseInfo::ToMotion() const {
    return {runnerRole, RMotionType(targetBase), runnerPos.x, int(runnerPos.y), int(runnerPos.z)};
}
}  // namespace Tavo::Mechanism
