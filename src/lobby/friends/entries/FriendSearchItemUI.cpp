#include "lobby/friends/entries/FriendSearchItemUI.h"

#include "facts/friends/Friend.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(FriendSearchItemUI)

void FriendSearchItemUI::Apply(const FriendSearch& result) {
    constexpr int yourFriend = 843000, requestIsOpen = 843001;
    bool isKnown = result.isFriend || result.isRequest;
    ApplyBase(result);
    UIUtil::SetButtonEnabled(button_Request, !isKnown);
    UIUtil::SetActive(text_Known, isKnown);
    UIUtil::SetText(text_Known, result.isFriend ? yourFriend : requestIsOpen);
}
