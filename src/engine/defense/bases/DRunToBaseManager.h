/*
 * Keeps the one carry that is planned at a time, with its carrier, times, end points and base, and
 * uses the progress flags inherited from DPlanState. A setup replaces the plan as a whole.
 */
#pragma once
#include "engine/core/EngineTypes.h"
#include "engine/defense/DefenseTypes.h"
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class DefenseManager;
class DPlayer;
struct DBaseDefenseTimeInfo;

// A fielder carries the ball to a base himself.
struct DRunToBaseInfo {
    static constexpr int toStep = 0, toTag = 1;

    // Both stay at -1 until a plan is made. Time is when he reaches the base.
    float StartTime = -1, Time = -1;
    DPlayer* Player = nullptr;
    Vec3 Start_Pos{0}, End_Pos{0};
    MBaseType Base = MBaseType::None;
    int MoveType = toStep;
};

class DRunToBaseManager : public DPlanState {
public:
    explicit DRunToBaseManager(DefenseManager& manager) : dManager(manager) {}

    DRunToBaseInfo Info;

    void Reset();
    void Setup(const DBaseDefenseTimeInfo& play);
    void Setup_Detail(E_PLAYER_POSITION role, MBaseType base, float startTime, float endTime, Vec3 startPos,
                      Vec3 endPos, int moveType);

    // Null until a setup has found a carrier, so look at SetupDone first.
    DPlayer* Player() const { return Info.Player; }
    MBaseType Base() const { return Info.Base; }
    float Time() const { return Info.Time; }

private:
    DefenseManager& dManager;
};
}  // namespace Tavo::Mechanism
