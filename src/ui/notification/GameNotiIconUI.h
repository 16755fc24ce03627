#pragma once
#include "facts/notification/Notification.h"
#include "ui/UIBase.h"

class GameNotiIconRC;

// Stands on a button and puts a red dot on it while there is news of these types, with their number if there are more:
//
//     <Button onClick="OnClickMail"><add class="GameNotiIconUI" notiTypes="MailBox, X_MailExpire"/></Button>
class GameNotiIconUI : public UIBase {
public:
    NESTED_ENUM(Type, Noti, Custom)  // follows the news; or does only what its screen says

    void Initialize();  // by itself when it is first shown
    void AddType(Notification::Type notiType);
    void ClearType() { notiTypes.clear(); }
    void Refresh();
    void Show(int count);  // by hand, for a Custom one; 0 is none

    Type type = Type::Noti;
    Ref<GameNotiIconRC> iconRC;  // the manager's

protected:
    void OnCreated() override { Initialize(); }
    void OnRemoved() override;

private:
    std::vector<Notification::Type> notiTypes;

    FIELDS(UIBase, notiTypes, type)
};
