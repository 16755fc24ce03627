#pragma once
#include "facts/mail/InvenBox.h"
#include "facts/mail/MailBox.h"

namespace MailInvenBox {
ENUM(MainTab, Mail, Inven, Exchange)

// What the box shows. Each opening begins it anew.
struct SetInfo {
    void Reset() { *this = {}; }

    MailBox::SetInfo mailInfo;
    InvenBox::SetInfo invenInfo;
    MainTab curMainTab = MainTab::Mail;
};
}  // namespace MailInvenBox
