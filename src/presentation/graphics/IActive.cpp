#include "presentation/graphics/IActive.h"

namespace Graphics {

void FlagActive::SetActive(bool value, float chgTime) {
    fade.Stop();
    if (!hasTarget() || GetActive() == value) return;
    if (!fade.Active(GetActive(), value, chgTime)) Switch(value);
}

void FlagActive::Update(float deltaTime) {
    if (!fade.isActive() || !hasTarget()) return;
    bool value = false;
    fade.Update(deltaTime, value);
    if (value != GetActive()) Switch(value);
}

}  // namespace Graphics
