#include "lobby/friends/entries/FriendItemUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/friends/Friend.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Achievements.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/style/ColorSetter.h"

COMPONENT(FriendItemTopUI)
COMPONENT(FriendItemMidUI)
COMPONENT(FriendItemUI)

void FriendItemTopUI::Apply(const FriendBase& account) {
    if (toggle_BG) toggle_BG->SetOn(account.isOnline());
    auto emblem = Manage::Emblem::Utility::GetUserEmblem(account.emblemTID);
    UIUtil::SetImage(image_Emblem, emblem);
    UIUtil::SetImage(image_EmblemBG, emblem);
}

void FriendItemMidUI::Apply(const FriendBase& account) {
    UIUtil::SetText(text_UserLevel, Texts::levelOfPlayer, account.accountLevel());
    UIUtil::SetText(text_UserName, account.accountName());
    UIUtil::SetText(text_ConnectState, Manage::Utility::GetUserConnectState(+account.loginState, account.logoutSec));
    ColorSetterUtil::SetColorSetter(text_ConnectState,
                                    ColorSetter::State(+ColorSetter::State::Custom0 + +account.loginState));
}

void FriendItemUI::ApplyBase(const FriendBase& account) {
    accountID = account.accountID();
    object().name = account.accountName();
    if (ui_TopUI) ui_TopUI->Apply(account);
    if (ui_MidUI) ui_MidUI->Apply(account);
    OnClickViewSimple();
}

void FriendItemUI::OnClickViewDetail() { UIUtil::SetActive(go_DetailGroup, true); }
void FriendItemUI::OnClickViewSimple() { UIUtil::SetActive(go_DetailGroup, false); }
void FriendItemUI::OnOKSound() { AppSound::PlayUISound(UIEffectSound::Ok); }
void FriendItemUI::OnCancelSound() { AppSound::PlayUISound(UIEffectSound::Cancel); }
void FriendItemUI::OnSelectSound() { AppSound::PlayUISound(UIEffectSound::Select); }
