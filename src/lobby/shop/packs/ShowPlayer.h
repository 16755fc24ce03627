#pragma once
#include "match/presentation/players/PlayerModel.h"
#include "runtime/body/Pose.h"
#include "runtime/object/Shared.h"

class MotionClip;
class PlayerBase;

namespace Shop {
// The man of a card on the stage of the show. He is hidden at first.
class Player {
public:
    Player(Shared<PlayerBase> card, int kitTID, SceneObject& parent, bool isFielding = false);

    void SetActive(bool value) const;
    void PlayAnimation(std::string_view name);
    void Advance(float seconds);
    void Remove();
    Ref<SceneObject> FindBone(const std::string& name) const { return model.biped.FindBone(name); }

    Shared<PlayerBase> playerBase;
    bool isLeftHand = false, isSpecialFace = false;

private:
    PlayerModel model;
    Shared<MotionClip> clip;
    Pose pose;
    float time = 0;
};
}  // namespace Shop
