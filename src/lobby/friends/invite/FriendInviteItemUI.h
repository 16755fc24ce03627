#pragma once
#include "ui/UIBase.h"

class Text;
namespace User {
struct Account;
}

// A player in one line, with a light that says whether he is online.
class FriendInviteItemUI : public UIBase {
public:
    void SetItem(const User::Account& user, bool online);

    int userID = 0;

private:
    Ref<SceneObject> Image_Online;
    Ref<Text> text_Name;

    FIELDS(UIBase, Image_Online, text_Name)
};
