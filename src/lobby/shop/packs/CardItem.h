#pragma once
#include <vector>

#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class AnimationClip;
class PlayerBase;
class UnitCardUI;

namespace Shop {
// A new card that is dealt face down and turns over, with a glow or, when it is a good one, with rays.
class CardItem : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card, float delay = 0);  // seconds until it is dealt
    // After so many seconds on the table, light gathers behind it, and only then it turns over.
    void KeepWaiting(float quiet);
    void TurnOver();  // at once, if it still waits

    Action<> onTurned;

private:
    void OnLanded();
    void OnGathering();
    void OnCardFrontSound();
    void OnTurned() { onTurned(); }

    Ref<UnitCardUI> unit_Card;
    std::vector<Ref<SceneObject>> go_NormalFX, go_GoodFX;
    Ref<SceneObject> go_Waiting, go_Burst;
    Shared<AnimationClip> dealClip, waitClip;
    float quietSeconds = 0;
    bool isWaiting = false, isOnTable = false;

    FIELDS(UIBase, unit_Card, go_NormalFX, go_GoodFX, go_Waiting, go_Burst, dealClip, waitClip)
    METHODS(OnLanded, TurnOver, OnCardFrontSound, OnTurned)
};
}  // namespace Shop
