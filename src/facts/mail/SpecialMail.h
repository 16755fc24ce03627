#pragma once
#include <optional>

#include "runtime/base/Enum.h"

namespace Mail {
// These two open a window of their own, and carry a code in place of a card.
ENUM(SpecialType, StarPoint = 47, Invitation = 67)

namespace Utility {
inline std::optional<SpecialType> TryParseSpecialType(int mailType) {
    auto type = SpecialType(mailType);
    return type == SpecialType::StarPoint || type == SpecialType::Invitation ? std::optional(type) : std::nullopt;
}
}  // namespace Utility
}  // namespace Mail
