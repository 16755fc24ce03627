#include "lobby/profile/boards/UserInfoPlayBoardQuickMatchUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/profile/boards/UserInfoPlayBoardRecordUI.h"
#include "protocol/account/Profile.h"
#include "runtime/object/Reflect.h"

COMPONENT(UserInfoPlayBoardQuickMatchUI)

void UserInfoPlayBoardQuickMatchUI::Apply() {
    if (!isValid) {
        isValid = true;
        Net::GProtocol::OnSend_R_ACCOUNT_PLAYBOARD_QUICKMATCH(DataCenter::Inst::dashboardMgr->account.accountID);
    }
    Show();
}

void UserInfoPlayBoardQuickMatchUI::Show() {
    auto record = DataCenter::Inst::dashboardMgr->quickMatchWLD.begin();
    for (auto& row : {vsComUI, vsRandomUI, vsFriendUI}) {
        row->Apply(record->win, record->draw, record->lose);
        ++record;
    }
}
