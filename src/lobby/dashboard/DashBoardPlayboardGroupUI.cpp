#include "lobby/dashboard/DashBoardPlayboardGroupUI.h"

#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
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
    auto& board = *DataCenter::Inst::dashboardMgr;
    SetContents();
    quickUI->Apply(board.quickMatchWLD);
    myClubUI->Apply(board.myClubTeamTID, board.account, board.ladders, board.season);
}
