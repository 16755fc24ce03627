#pragma once
#include <cstdint>
#include <vector>

#include "cards/items/ItemUnit.h"
#include "facts/mail/SpecialMail.h"
#include "foundation/Singleton.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Signal.h"

class PlayerBase;

namespace Mail {
namespace Define {
inline constexpr int REQ_MAIL_COUNT = 10;  // a page
inline constexpr int RECV_MAIL_COUNT = 5;  // taken at once
}  // namespace Define

// A letter and what is in it.
struct MailData {
    bool isSpecial() const { return Utility::TryParseSpecialType(mailType).has_value(); }
    bool isInfinite() const;  // it never runs out

    int64_t mailUID = 0;
    int mailType = 0;  // CommonMailTypeTBL, or SpecialType
    ExpireTimer expireTimer;
    ItemUnitEx itemUnit;
    Shared<PlayerBase> playerBase;  // a card
    int specialCode = 0;
};
}  // namespace Mail

// The player's letters, as far as they have arrived.
class MailBox : public Singleton<MailBox> {
public:
    static inline Signal changed;

    void Reset();
    int curMailCount() const { return int(lstMail.size()); }
    int nxtMailIndex() const { return curMailCount() + 1; }
    const Mail::MailData* FindMail(int64_t mailUID) const;
    void RemoveMails(const std::vector<int64_t>& mailUIDs);  // from the selected ones too

    bool isSelected(int64_t mailUID) const;
    bool ToggleSelect(int64_t mailUID);           // false for one too many
    std::vector<int64_t> MailsToReceive() const;  // the selected ones, else the plain ones among the first five

    std::vector<Mail::MailData> lstMail;
    std::vector<int64_t> selectedMail;
    bool isComplete = false;
};
