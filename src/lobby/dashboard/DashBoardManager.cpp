#include "lobby/dashboard/DashBoardManager.h"

#include "foundation/app/DataCenter.h"
#include "lobby/account/UserInfo.h"

static const bool filled = DataCenter::Inst::Fill<DashBoardManager, &DataCenter::Inst::dashboardMgr>("dashboardMgr");

bool DashBoardManager::Account::isMine() const { return accountID == UserInfo::Inst().accountID(); }

DashBoardManager::Account* DashBoardManager::MyAccount() {
    auto& board = DataCenter::Inst::dashboardMgr;
    return board && board->account.isMine() ? &board->account : nullptr;
}
