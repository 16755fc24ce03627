#pragma once
#include <array>

#include "runtime/object/Component.h"

class UnitCardUI;

// The page of the gallery with a hand of cards: one of each grade, and a row of small ones.
class GalleryHand : public Component {
protected:
    void OnStarted() override;

private:
    std::array<Ref<UnitCardUI>, 6> large;
    std::array<Ref<UnitCardUI>, 8> small;

    FIELDS(Component, large, small)
};
