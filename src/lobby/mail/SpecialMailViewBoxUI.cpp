#include "lobby/mail/SpecialMailViewBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/mail/MailBox.h"
#include "foundation/config/AppConfig.h"
#include "foundation/tables/GameURLTBL.h"
#include "platform/sdk/GUtil.h"
#include "presentation/sound/AppSound.h"
#include "protocol/mail/Mail.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MailBox.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(SpecialMailViewBoxUI)
POPUP(SpecialMailViewBoxUI, 29, Popup::Page, 960, UIResc(1039))

// A letter of the gallery has no number, and nobody to take it from.
static void Receive(int64_t mailUID) {
    if (mailUID) Net::GProtocol::OnSend_R_MAILITEM_RECV(mailUID);
}

Ref<SpecialMailViewBoxUI> SpecialMailViewBoxUI::Open(int mailType, int64_t mailUID, int specialCode,
                                                     const ItemUnitEx& reward) {
    auto type = Mail::Utility::TryParseSpecialType(mailType);
    if (!type) return {};
    auto box = MainUI::Open<SpecialMailViewBoxUI>(UI::SpecialMailViewBoxUI);
    if (!box) return {};
    if (type == Mail::SpecialType::Invitation)
        box->ApplyInvitation(mailUID, specialCode, reward);
    else
        box->ApplyStarPoint(mailUID);
    return box;
}

void SpecialMailViewBoxUI::Close() {
    if (auto box = MainUI::GetUI<SpecialMailViewBoxUI>(UI::SpecialMailViewBoxUI)) box->OnClickClose();
}

// Once it is read its gift is his, however he closes it.
void SpecialMailViewBoxUI::ApplyInvitation(int64_t mailUID, int code, const ItemUnitEx& reward) {
    Show("IMG_Invitation", Manage::Utility::GetStringFormat(Texts::yourInvitationCode, code), Texts::takeGift, reward);
    onMessage = [mailUID](MsgID) { Receive(mailUID); };
}

void SpecialMailViewBoxUI::ApplyStarPoint(int64_t mailUID) {
    Show("IMG_StarPoint", AppString::GetString(Texts::tellTheOthersInTheStands), Texts::rateGame, {});
    onMessage = [mailUID](MsgID answer) {
        if (answer != MsgID::Ok) return;
        Receive(mailUID);
        GUtil::OpenUrlLink(GameURLTBL::GetStoreURL(+AppConfig::appConfigData().market));
    };
}

void SpecialMailViewBoxUI::Show(std::string_view picture, std::string_view desc, int okStringID,
                                const ItemUnitEx& reward) {
    UIUtil::SetImage(image_BG, "BG", picture);
    UIUtil::SetText(text_Desc, desc);
    UIUtil::SetButtonName(button_OK, okStringID);
    UIUtil::SetActive(unit_reward, bool(reward.itemData));
    unit_reward->Apply(reward, UnitItemUI::NameType::NAMExCOUNT);
}

void SpecialMailViewBoxUI::Answer(MsgID answer) {
    AppSound::PlayUISound(answer == MsgID::Ok ? UIEffectSound::Ok : UIEffectSound::Cancel);
    SetActive(false);
    std::exchange(onMessage, {})(answer);
}
