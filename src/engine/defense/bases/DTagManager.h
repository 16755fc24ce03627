#pragma once
#include "engine/defense/DefenseTypes.h"
#include "engine/defense/throwing/ThrowTypes.h"

struct DTagCastMotionInfo;

namespace Tavo::Mechanism {
class DefenseManager;
class DPlayer;
class RunnerAI;
struct DBaseDefenseTimeInfo;

// Who tags whom at which base.
struct DTagInfo {
    float StartTime = -1, Time = -1;  // he gets ready, he swipes
    DPlayer* Player = nullptr;
    MBaseType Base = MBaseType::None;
    TAG_TYPE Dir = TAG_TYPE::NONE;
    float Height = 0;  // of the ball in his glove, in centimetres
    RunnerAI* TargetRunner = nullptr;
    const DTagCastMotionInfo* motionInfo = nullptr;
    bool TagOut = false;  // it will be in time
    bool isHold = false, isHomeBangBangPlay = false;
    bool RunnerAlreadyReach = false;  // it is only for show

    const DTagCastMotionInfo& motion() const;  // one that takes no time, where the table has none
};

TAG_TYPE TagOnSide(DEFENSE_DIRECTION side);

class DTagManager : public DPlanState {
public:
    explicit DTagManager(DefenseManager& manager) : dManager(manager) {}

    DTagInfo Info;

    void Reset();
    bool Setup(const DBaseDefenseTimeInfo& play);  // false when there is nobody to tag
    void Setup_By_Network(DPlayer* tagger, MBaseType targetBase, E_PLAYER_POSITION tagTargetPlayer, float StartTime,
                          float endTime, int motionParameter);
    void SetDetail();     // his side and motion
    bool Update() const;  // false when his man is no longer coming

    DPlayer* Player() const { return Info.Player; }
    MBaseType Base() const { return Info.Base; }
    float Time() const { return Info.Time; }
    RunnerAI* TargetRunner() const { return Info.TargetRunner; }

private:
    const DTagCastMotionInfo* SelectMotion() const;

    DefenseManager& dManager;
};
}  // namespace Tavo::Mechanism
