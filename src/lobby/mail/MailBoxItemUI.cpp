#include "lobby/mail/MailBoxItemUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/TextUtility.h"
#include "facts/mail/CommonMailTypeTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MailBox.h"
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
    using Manage::Utility::GetStringFormat;
    auto& card = mailData.playerBase;
    auto& item = mailData.itemUnit;
    unit_ItemUI->SetEmpty("");
    unit_ItemUI->Apply(item, UnitItemUI::NameType::NAMExCOUNT);
    UIUtil::SetActive(go_Card, card && !item.itemData);
    if (card) unit_ItemUI->SetItemName(GetStringFormat(Texts::nameOfCard, card->ToYearString(), card->name()));
}

void MailBoxItemUI::ApplyExpireTime() {
    auto& timer = mailData.expireTimer;
    shownSeconds = int64_t(timer.totalSeconds());
    UIUtil::SetActive(go_Soon, timer.days() < 1);
    if (mailData.isInfinite())
        UIUtil::SetText(text_ExpireTime, Texts::neverRunsOut);
    else
        UIUtil::SetText(text_ExpireTime, Texts::letterTimeLeft, Manage::Utility::ToTimerString(timer, true));
}

void MailBoxItemUI::OnFrame() {
    if (int64_t(mailData.expireTimer.totalSeconds()) != shownSeconds) ApplyExpireTime();
}
