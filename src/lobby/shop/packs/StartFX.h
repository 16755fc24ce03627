#pragma once
#include "lobby/shop/packs/BaseFX.h"

namespace Shop {
// The sealed pack. While it hovers, the stage is built, a little in each frame.
class StartFX : public BaseFX {
public:
    void Enter() override;

private:
    Routine LoadCameras();
    Routine LoadPlayers();
    void OnAbleSkip() { isSkippable = true; }
    void OnClickNextStep();

    bool isSkippable = false, isLoadCamera = false, isLoadPlayer = false;

    FIELDS(BaseFX)
    METHODS(OnAbleSkip, OnClickNextStep)
};
}  // namespace Shop
