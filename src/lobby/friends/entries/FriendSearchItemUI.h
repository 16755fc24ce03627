#pragma once
#include "lobby/friends/entries/FriendItemUI.h"

class Button;
struct FriendSearch;

// Somebody who was found or recommended, and may be asked.
class FriendSearchItemUI : public FriendItemUI {
public:
    void Apply(const FriendSearch& result);

    OnAccount onAction;

private:
    void OnClickAction() { onAction(accountID); }

    Ref<Button> button_Request;
    Ref<Text> text_Known;  // why he can't be asked

    FIELDS(FriendItemUI, button_Request, text_Known)
    METHODS(OnClickAction)
};
