#pragma once
#include "lobby/shop/packs/BaseFX.h"

class ClipAnimation;

namespace Shop {
// Five shots of the player; the last is of his face. A tap cuts to the next.
class DirectingFX : public BaseFX {
public:
    void Enter() override;
    void Exit() override;

private:
    void StartShot();
    void OnNextDirection();

    Ref<ClipAnimation> anim_Cut;
    int shot = 0;

    FIELDS(BaseFX, anim_Cut)
    METHODS(OnNextDirection)
};
}  // namespace Shop
