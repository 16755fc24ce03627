#include "facts/lobby/DashBoardManager.h"

#include "account/UserInfo.h"
#include "facts/club/MyClubManager.h"
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "foundation/app/DataCenter.h"

static const bool dashboardFilled =
    DataCenter::Inst::Fill<DashBoardManager, &DataCenter::Inst::dashboardMgr>("dashboardMgr");

bool DashBoardManager::Account::isMine() const { return accountID == UserInfo::Inst().accountID(); }

void DashBoardManager::FollowOwnAccount() {
    if (!account.isMine()) return;
    const UserInfo& user = UserInfo::Inst();
    account.accountName = user.accountName();
    account.emblemTID = user.emblemMgr.GetCurrentTID();
    account.skinTID = user.skinMgr.GetCurrentTID();
}

bool DashBoardManager::IsLocked(int contentsID) const {
    bool needsClub = contentsID == ContentsID::club && account.isMine() && !DataCenter::Inst::myClubMgr->isCreate();
    return needsClub || ContentsLock::IsLock(contentsID);
}
