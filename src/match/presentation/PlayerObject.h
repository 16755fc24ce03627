#pragma once
#include "engine/actors/ActorGraphic.h"
#include "match/data/TurnRecords.h"
#include "runtime/object/Shared.h"

class DrawnBody;

namespace Match {
class Player;
}

// What is shown of a player who has a body. Where no FieldCast draws the match he has no model, and all this is idle.
class PlayerObject : public Engine::ActorGraphic {
public:
    void Setting(const Match::Player& player);  // each time he takes a role

    void RepositionFootStep(bool force) override {}  // his model follows him by itself, and the sun casts his shadow
    void SwitchPartsRole(Engine::E_PLAYER_POSITION role) override;
    void SwitchBatter2RunnerParts() override;
    void ActiveCacherParts_Camera(bool active) override;
    void ActiveRunnerHelmet(bool active) override;
    void ActiveCatcherHelmet(bool active) override;
    void ActiveDefenderCap(bool active) override;
    void ActiveHair(bool active) override;
    void DressLooseHeadgear(SceneObject& piece) override;

    // For a ceremony: with empty hands, and in the dugout with a cap like a pitcher's.
    void DressForCut(bool isBatter, bool wearsCap);
    void TakeMark();
    Ref<SceneObject> figure() const;  // what a camera follows; empty where he isn't drawn
    void BatActive(bool isLeft);

    void ActiveErrorMark(Match::CarelessPitchType type);  // Max for none
    // A puff of rosin, which blows away by itself.
    void ActivePitchPowerEffect(bool active);
    void ActiveHitPowerEffect(bool active);

private:
    Shared<DrawnBody> drawn;
};
