#pragma once
#include <array>

#include "engine/defense/throwing/DBaseDefenseTimeInfo.h"

namespace Tavo::Mechanism {
class DefenseManager;

// The race of ball and runner to every base, and the choice of the one worth running.
class DTimeExpectManager {
public:
    explicit DTimeExpectManager(DefenseManager& manager) : dManager(manager) {}

    void Reset();
    // Works out all plays of one who has the ball, or is about to.
    void ExpectTime_Simple(DPlayer* player);
    DBaseDefenseTimeInfo& GetExpectDefense(MBaseType base) {
        return TimeExpectPerBase[base <= MBaseType::Relay ? +base : 0];
    }
    const DBaseDefenseTimeInfo& GetExpectDefense(MBaseType base) const {
        return TimeExpectPerBase[base <= MBaseType::Relay ? +base : 0];
    }
    MBaseType BaseOf(const DBaseDefenseTimeInfo& record) const { return MBaseType(&record - TimeExpectPerBase.data()); }
    float GetExpectTimeFromNow(MBaseType base, bool bRunnerForce) const;  // of a fly, from its catch
    // Surely, if he throws there so much later, or as soon as he has the ball.
    bool IsOutAt(MBaseType base, float later = 0) const;

    // None when he had better hold the ball. arriveBase is where it has just been caught.
    DBaseDefenseTimeInfo* SelectBestDefense_Situation(bool userControl, MBaseType arriveBase, bool checkforError);
    bool b21Double = false, b41Double = false;  // the last choice saw a double play by second, by home

private:
    struct Race;

    Race RaceTo(MBaseType base) const;
    MBaseType Choose(bool userControl, MBaseType arriveBase, bool checkforError);
    MBaseType ChooseOnBattedBall();
    MBaseType StartDoublePlay();
    float DoublePlayTime(MBaseType pivot) const;
    bool CheckWaitForFakeRunning() const;
    bool CanCutOffRun() const;
    MBaseType CheckOnlyRunnerTag() const;
    MBaseType SelectBestDefense_General(float tightTargetMargin) const;

    DefenseManager& dManager;
    std::array<DBaseDefenseTimeInfo, +MBaseType::Relay + 1> TimeExpectPerBase;  // the first stays empty
    DPlayer* SetupDoubleThrower = nullptr;  // the pivot of a double play that has begun
};
}  // namespace Tavo::Mechanism
