#pragma once
#include "ui/UIBase.h"

class Button;

// On the dashboard of another player: asks him to become a friend, or says how things stand between them.
class DashBoardFriendUI : public UIBase {
public:
    static void AskForFriends();  // unless the friends' box keeps them up to date
    void Apply();

private:
    void OnClickAdd();

    Ref<Button> button_Add;

    FIELDS(UIBase, button_Add)
    METHODS(OnClickAdd)
};
