/*
 * Shows one search result, whose button works only while he is neither a friend nor part of an
 * open request.
 */
#include "lobby/friends/entries/FriendSearchItemUI.h"

#include "facts/friends/Friend.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Friends.h"
#include "ui/UIUtil.h"

COMPONENT(FriendSearchItemUI)

void FriendSearchItemUI::Apply(const FriendSearch& result) {
    bool isKnown = result.isFriend || result.isRequest;
    ApplyBase(result);
    UIUtil::SetButtonEnabled(button_Request, !isKnown);
    UIUtil::SetActive(text_Known, isKnown);
    // Friendship wins if both flags are set. If neither is, the text is still written but stays
    // hidden.
    UIUtil::SetText(text_Known, result.isFriend ? Texts::yourFriendAlready : Texts::requestIsOpen);
}
