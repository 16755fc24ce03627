#pragma once
#include <vector>

#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PlayerBase;
class UnitCardUI;

namespace Shop {
// A new card that is dealt face down and turns over, with a glow or, when it is a good one, with rays.
class CardItem : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card, float delay = 0);  // seconds until it is dealt

    Action<> onTurned;

private:
    void OnCardFrontSound();
    void OnTurned() { onTurned(); }

    Ref<UnitCardUI> unit_Card;
    std::vector<Ref<SceneObject>> go_NormalFX, go_GoodFX;

    FIELDS(UIBase, unit_Card, go_NormalFX, go_GoodFX)
    METHODS(OnCardFrontSound, OnTurned)
};
}  // namespace Shop
