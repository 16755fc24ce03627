#pragma once
#include "lobby/friends/box/FriendTabUI.h"

class Button;
class Text;

// Who has asked the player, and whom he has asked.
class FriendRequestUI : public FriendTabUI {
public:
    void Apply(const Shared<FriendBox::SetInfo>& info) override;
    void Refresh() override;
    void OnSelectTab(FriendBox::ReqSubTab subTab);
    void OnNews();  // somebody has asked while he looks at who has

private:
    void ApplyString();
    void ApplyScroll();
    void ApplyNotification();
    static void OnAcceptRequest(int accountID);
    void OnCancel(int accountID);  // says no to one that was received, or takes back one that was sent
    void OnClickCancelAll();

    Ref<Text> text_Heading, text_CountName, text_Count, text_Empty;
    Ref<Button> button_RejectAll;
    int told = 0;  // so many requests the last news knew of

    FIELDS(FriendTabUI, text_Heading, text_CountName, text_Count, text_Empty, button_RejectAll)
    METHODS(OnClickCancelAll)
};
