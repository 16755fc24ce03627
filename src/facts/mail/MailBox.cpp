#include "facts/mail/MailBox.h"

#include <algorithm>

#include "cards/PlayerBase.h"

bool Mail::MailData::isInfinite() const {
    constexpr int lastYear = 2049;
    return expireTimer.expireTime().year() > lastYear;
}

void MailBox::Reset() {
    lstMail.clear();
    selectedMail.clear();
    isComplete = false;
}

const Mail::MailData* MailBox::FindMail(int64_t mailUID) const {
    auto found = std::ranges::find(lstMail, mailUID, &Mail::MailData::mailUID);
    return found == lstMail.end() ? nullptr : &*found;
}

void MailBox::RemoveMails(const std::vector<int64_t>& mailUIDs) {
    auto isGone = [&](int64_t mailUID) { return std::ranges::count(mailUIDs, mailUID) > 0; };
    std::erase_if(lstMail, [&](auto& mail) { return isGone(mail.mailUID); });
    std::erase_if(selectedMail, isGone);
}

bool MailBox::isSelected(int64_t mailUID) const { return std::ranges::count(selectedMail, mailUID) > 0; }

bool MailBox::ToggleSelect(int64_t mailUID) {
    if (std::erase(selectedMail, mailUID)) return true;
    if (int(selectedMail.size()) >= Mail::Define::RECV_MAIL_COUNT) return false;
    selectedMail.push_back(mailUID);
    return true;
}

std::vector<int64_t> MailBox::MailsToReceive() const {
    if (!selectedMail.empty()) return selectedMail;
    std::vector<int64_t> first;
    for (int i = 0; i < std::min(curMailCount(), Mail::Define::RECV_MAIL_COUNT); ++i)
        if (auto& mail = lstMail[size_t(i)]; !mail.isSpecial()) first.push_back(mail.mailUID);
    return first;
}
