#include "lobby/dashboard/DashBoardPlayboardGroupUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/profile/UserInfoPlayBoardMyClubUI.h"
#include "lobby/profile/UserInfoPlayBoardQuickMatchUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(DashBoardPlayboardGroupUI)

void DashBoardPlayboardGroupUI::Apply() {
    DashBoardContentUI::Apply();
    auto& board = *DataCenter::Inst::dashboardMgr;
    quickUI->Apply(board.quickMatchWLD);
    myClubUI->Apply(board.myClubTeamTID, board.account, board.versus, board.season);
}
