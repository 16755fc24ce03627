/*
 * Registers the account tables and picks the time of day for the skin from the current month's
 * row, or Afternoon where that month has none.
 */
#include "foundation/tables/TableRegister.h"
#include "lobby/account/NewAccountCreateGiftTBL.h"
#include "lobby/account/UserEmblemListTBL.h"
#include "lobby/account/UserSettingDefineTBL.h"
#include "lobby/account/UserSkinTimeTBL.h"
#include "runtime/base/Clock.h"

TABLE(NewAccountCreateGiftTBL)
TABLE(UserEmblemListTBL)
TABLE(UserSettingDefineTBL)
TABLE(UserSkinTimeTBL)

SkinTime UserSkinTimeTBL::GetTime() {
    DateTime now = Clock::Now();
    auto row = GetData(now.month());
    if (!row) return SkinTime::Afternoon;
    // If the hours were 6, 12 and 20, then 11 is Morning, 12 is Afternoon, and both 20 and 3 are
    // Night.
    auto [morning, afternoon, night] = row->times;
    if (now.hour() >= morning && now.hour() < afternoon) return SkinTime::Morning;
    return now.hour() >= afternoon && now.hour() < night ? SkinTime::Afternoon : SkinTime::Night;
}
