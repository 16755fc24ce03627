#include "lobby/dashboard/DashBoardMasteryGroupUI.h"

#include "lobby/mastery/UserInfoMasteryUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(DashBoardMasteryGroupUI)

void DashBoardMasteryGroupUI::Apply() {
    DashBoardContentUI::Apply();
    myClub->Refresh();
    challenge->Refresh();
}
