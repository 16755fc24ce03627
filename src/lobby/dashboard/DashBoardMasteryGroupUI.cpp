#include "lobby/dashboard/DashBoardMasteryGroupUI.h"

#include "lobby/mastery/UserInfoMasteryUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(DashBoardMasteryGroupUI)

void DashBoardMasteryGroupUI::Init() {
    DashBoardContentUI::Init();
    myClub->Init();
    challenge->Init();
}

void DashBoardMasteryGroupUI::Apply() {
    SetContents();
    myClub->Refresh();
    challenge->Refresh();
}
