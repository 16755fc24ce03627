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

OChangeToBaseInfo::OChangeToBaseInfo(const ORunnerStateInfo& state)
    : runnerRole(state.runnerRole),
      runState(+state.runDirection),
      targetBase(StateNumber(state)),
      eventTime(state.enterTime),
      endTime(state.exitTime) {}

OChangeToBaseInfo::OChangeToBaseInfo(const ORunnerMoveInfo& info)
    : runnerRole(info.runnerRole),
      runnerPos(info.endPos),
      runState(move),
      targetBase(+info.targetBase + typeDigit * +info.moveType + (info.isLookAt ? 0 : looksAway)),
      eventTime(info.startTime),
      endTime(info.startTime + info.endTime) {}

OChangeToBaseInfo::OChangeToBaseInfo(const ORunnerMotionInfo& info)
    : runnerRole(info.runnerRole),
      runnerPos(info.playTime, info.param1, info.param2),
      runState(motion),
      targetBase(+info.motionType) {}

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
