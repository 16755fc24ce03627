#pragma once
#include <optional>

#include "runtime/base/Enum.h"

namespace Mail {
// These two open a window of their own, and carry a code in place of a card.
ENUM(SpecialType, StarPoint = 47, Invitation = 67)

// The kinds of letters that the game opens by itself, each after what it has been asked for.
inline constexpr int fromSales = 26, fromPurchases = 28, fromLostBids = 29;

namespace Utility {
inline std::optional<SpecialType> TryParseSpecialType(int mailType) {
    auto type = SpecialType(mailType);
    return type == SpecialType::StarPoint || type == SpecialType::Invitation ? std::optional(type) : std::nullopt;
}
}  // namespace Utility
}  // namespace Mail
