#pragma once
#include "lobby/shop/packs/BaseFX.h"

namespace Shop {
// The sealed pack. While it hovers, the stage is built. A player who was bought doesn't come out of one: his stage
// opens as soon as it stands.
class StartFX : public BaseFX {
public:
    void Enter() override;

protected:
    void OnFrame() override;

private:
    void OnAbleSkip() { isSkippable = true; }
    void OnClickNextStep();
    void ShowFirst();

    std::vector<Ref<SceneObject>> go_Sealed;
    bool isSkippable = false;

    FIELDS(BaseFX, go_Sealed)
    METHODS(OnAbleSkip, OnClickNextStep)
};
}  // namespace Shop
