#pragma once
#include "lobby/shop/packs/BaseFX.h"

namespace Shop {
// The sealed pack. While it hovers, the stage is built.
class StartFX : public BaseFX {
public:
    void Enter() override;

private:
    void OnAbleSkip() { isSkippable = true; }
    void OnClickNextStep();
    void ShowFirst();

    bool isSkippable = false;

    FIELDS(BaseFX)
    METHODS(OnAbleSkip, OnClickNextStep)
};
}  // namespace Shop
