#pragma once
#include "engine/core/EngineTypes.h"

namespace Tavo::Mechanism {
class DefenseManager;

// The base buttons of a user who fields.
class DUserControlManager {
public:
    explicit DUserControlManager(DefenseManager& manager) : dManager(manager) {}

    MBaseType ReservedBase = MBaseType::None;  // pressed too early: it is played once somebody has the ball

    void Reset() { ReservedBase = MBaseType::None; }
    bool OnBaseButton(MBaseType base);  // true when it can be played at once

private:
    bool IsDefenseFree() const;

    DefenseManager& dManager;
};
}  // namespace Tavo::Mechanism
