/*
 * Puts the stand-by union back: UID 0, default texts, 99 members and no notices.
 */
#include "account/Union.h"

#include "foundation/AppString.h"
#include "texts/TranslatedString.h"

void User::Union::Reset() {
    UID = 0;
    name = AppString::GetString(Texts::unnamedUnion);
    memberCount = 99;
    position = AppString::GetString(Texts::captain);
    notice.clear();
}
