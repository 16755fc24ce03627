#include "lobby/mail/MailBox.h"

#include <algorithm>

#include "cards/PlayerBase.h"

MailBox::SetInfo& MailBox::SetInfo::Get() {
    static auto* info = new SetInfo;
    return *info;
}

void MailBox::SetInfo::RemoveMails(const std::vector<int64_t>& mailUIDs) {
    std::erase_if(lstMail, [&](auto& mail) { return std::ranges::count(mailUIDs, mail.mailUID); });
}
