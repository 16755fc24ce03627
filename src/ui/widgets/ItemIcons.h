#pragma once
#include "ui/widgets/UnitIconUI.h"

namespace Items::Utility {
// A new icon, in the middle of its parent. None when the template has no UnitIconUI.
Ref<UnitIconUI> CreateItemIcon(const Ref<SceneObject>& iconTemplate, const Ref<SceneObject>& parent);
Ref<UnitIconUI> CreateItemIcon240(const Ref<SceneObject>& parent);
}  // namespace Items::Utility
