#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "cards/items/ItemUnit.h"

class PlayerBase;

namespace Mail {
namespace Define {
inline constexpr int REQ_MAIL_COUNT = 10;  // a page
}

// These two open a window of their own.
ENUM(SpecialType, StarPoint = 47, Invitation = 67)

namespace Utility {
inline std::optional<SpecialType> TryParseSpecialType(int mailType) {
    auto type = SpecialType(mailType);
    return type == SpecialType::StarPoint || type == SpecialType::Invitation ? std::optional(type) : std::nullopt;
}
}  // namespace Utility

// A letter and what is in it.
struct MailData {
    int64_t mailUID = 0;
    int mailType = 0;  // CommonMailTypeTBL, or SpecialType
    ExpireTimer expireTimer;
    ItemUnitEx itemUnit;
    Shared<PlayerBase> playerBase;  // a card
    int specialCode = 0;
};
}  // namespace Mail

namespace MailBox {
// The player's letters, as far as they have arrived.
struct SetInfo {
    static SetInfo& Get();
    void Reset() { *this = {}; }
    int curMailCount() const { return int(lstMail.size()); }
    int nxtMailIndex() const { return curMailCount() + 1; }
    void RemoveMails(const std::vector<int64_t>& mailUIDs);

    std::vector<Mail::MailData> lstMail;
    std::vector<int64_t> selectedMail;
    bool isComplete = false;
};
}  // namespace MailBox
