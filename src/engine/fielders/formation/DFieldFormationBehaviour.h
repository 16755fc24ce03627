#pragma once
#include <limits>

#include "engine/fielders/formation/FormationTypes.h"
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class DPlayer;

// One instruction to a fielder who doesn't play the ball. It works out where and when it ends as it is made.
struct DFieldFormationBehaviour {
    static constexpr int noMotion = -1;                      // of a hustle: he gives up
    static constexpr int lookAtGrounder = 0, lookAtFly = 1;  // asked of the pitcher's reaction, which picks the motion
    static constexpr int reachesLanding = 1;                 // of a run after a blooper

    DFieldFormationBehaviour(DPlayer& player, FIELD_FORMATION_BEHAVIOUR action, Vec3 targetPos, float StartTime,
                             int param = noMotion);

    FIELD_FORMATION_BEHAVIOUR actionType;
    DPlayer* Player;
    float startTime;
    Vec3 endPos{0};
    float endTime = 0;
    float NeverPlayAfter = std::numeric_limits<float>::max();  // for one that is reserved
    bool needPlayAction = true;
    int parameter;
    float motionActivateTime = 0;  // of the pitcher's reactions

    bool IsEndAct() const;
    bool IsHustle() const;  // an infielder's
    EventFormationBehav ToEvent() const;

private:
    void RunTo(Vec3 target);
    void CoverBase(Vec3 base);
    void MoveToRelay(Vec3 target);
    void TryFirstBase(Vec3 target);
    void PickPitcherReaction(Vec3 target);
    void PickPitcherLunge(Vec3 ball);
    void PickHustleMotion(Vec3 from, float ballTime);
    void ChaseBlooper(Vec3 target);
};
}  // namespace Tavo::Mechanism
