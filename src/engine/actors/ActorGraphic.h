#pragma once
#include "engine/core/EngineTypes.h"

class SceneObject;

namespace Tavo::Mechanism {
// What the ball game asks of a player's looks.
class ActorGraphic {
public:
    virtual ~ActorGraphic() = default;
    virtual void RepositionFootStep(bool force) = 0;
    virtual void SwitchPartsRole(E_PLAYER_POSITION role) = 0;
    virtual void SwitchBatter2RunnerParts() = 0;
    virtual void ActiveCacherParts_Camera(bool active) = 0;
    virtual void ActiveRunnerHelmet(bool active) = 0;
    virtual void ActiveCatcherHelmet(bool active) = 0;
    virtual void ActiveDefenderCap(bool active) = 0;
    virtual void ActiveHair(bool active) = 0;
    // His cap or helmet has come off: gives that bare place the looks of it.
    virtual void DressLooseHeadgear(SceneObject& piece) = 0;
};
}  // namespace Tavo::Mechanism
