/*
 * Fills one line with a player's name, keeps his account number in userID, and colours the light
 * Custom0 when he is online and Custom1 otherwise.
 */
#include "lobby/friends/invite/FriendInviteItemUI.h"

#include "account/Account.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"

COMPONENT(FriendInviteItemUI)

void FriendInviteItemUI::SetItem(const User::Account& user, bool online) {
    userID = user.accountID;
    UIUtil::SetText(text_Name, user.accountName);
    ColorSetter::SetColor(Image_Online, online ? ColorSetter::State::Custom0 : ColorSetter::State::Custom1);
}
