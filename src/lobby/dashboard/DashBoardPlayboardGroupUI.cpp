#include "lobby/dashboard/DashBoardPlayboardGroupUI.h"

#include "lobby/profile/boards/UserInfoPlayBoardMyClubUI.h"
#include "lobby/profile/boards/UserInfoPlayBoardQuickMatchUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(DashBoardPlayboardGroupUI)

void DashBoardPlayboardGroupUI::Init() {
    DashBoardContentUI::Init();
    quickUI->Init();
    myClubUI->Init();
}

void DashBoardPlayboardGroupUI::Apply() {
    SetContents();
    quickUI->Show();
    myClubUI->Show();
}
