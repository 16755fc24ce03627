#pragma once
#include "match/presentation/players/PlayerModel.h"
#include "runtime/body/Pose.h"
#include "runtime/object/Shared.h"

class MotionClip;
class PlayerBase;

namespace Shop {
int HomeKitOf(const PlayerBase& card);  // a row of TeamPartsTBL; 0 when his club has none

// The man of a card on the stage of the show, in his club's home uniform. He is hidden at first.
class Player {
public:
    Player(Shared<PlayerBase> card, SceneObject& parent);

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
