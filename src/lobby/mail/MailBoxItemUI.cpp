#include "lobby/mail/MailBoxItemUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/TextUtility.h"
#include "lobby/mail/CommonMailTypeTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(MailBoxItemUI)

void MailBoxItemUI::Apply(const Mail::MailData& mail, int index) {
    mailData = mail;
    object().name = Format("Letter{0}", index);
    UIUtil::SetActive(go_Stripe, index % 2 == 0);
    UIUtil::SetText(text_Contents, CommonMailTypeTBL::GetName(mail.mailType));
    ApplyContents();
    ApplyExpireTime();
}

void MailBoxItemUI::SetSelect(bool isSelected) { UIUtil::SetActive(go_Select, isSelected); }

void MailBoxItemUI::ApplyContents() {
    constexpr int cardName = 980023;
    auto& card = mailData.playerBase;
    unit_ItemUI->SetEmpty("");
    unit_ItemUI->Apply(mailData.itemUnit, UnitItemUI::NameType::NAMExCOUNT);
    UIUtil::SetActive(go_Card, card && !mailData.itemUnit.itemData);
    if (card) unit_ItemUI->SetItemName(Manage::Utility::GetStringFormat(cardName, card->ToYearString(), card->name()));
}

void MailBoxItemUI::ApplyExpireTime() {
    constexpr int timeLeft = 980011, keeps = 980040;
    auto& timer = mailData.expireTimer;
    shownSeconds = int64_t(timer.totalSeconds());
    UIUtil::SetActive(go_Soon, timer.days() < 1);
    if (mailData.isInfinite())
        UIUtil::SetText(text_ExpireTime, keeps);
    else
        UIUtil::SetText(text_ExpireTime, timeLeft, Manage::Utility::ToTimerString(timer, true));
}

void MailBoxItemUI::OnFrame() {
    if (int64_t(mailData.expireTimer.totalSeconds()) != shownSeconds) ApplyExpireTime();
}
