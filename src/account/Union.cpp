#include "account/Union.h"

#include "foundation/AppString.h"

void User::Union::Reset() {
    constexpr int textUnnamed = 898008, textCaptain = 898009;
    UID = 0;
    name = AppString::GetString(textUnnamed);
    memberCount = 99;
    position = AppString::GetString(textCaptain);
    notice.clear();
}
