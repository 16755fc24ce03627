#include "lobby/profile/boards/UserInfoPlayBoardQuickMatchUI.h"

#include "lobby/profile/boards/UserInfoPlayBoardRecordUI.h"
#include "protocol/account/Profile.h"
#include "runtime/object/Reflect.h"

COMPONENT(UserInfoPlayBoardQuickMatchUI)

void UserInfoPlayBoardQuickMatchUI::Apply() {
    auto info = UserInfoBoxUI::GetSetInfo();
    if (!isValid) {
        isValid = true;
        Net::GProtocol::OnSend_R_ACCOUNT_PLAYBOARD_QUICKMATCH(info->account.accountID);
    }
    Apply(info->quickMatchWLD);
}

void UserInfoPlayBoardQuickMatchUI::Apply(const UserInfoBoxUI::SetInfo::ByOpponent<QuickMatch::Record>& records) {
    for (auto record = records.begin(); auto& row : {vsComUI, vsRandomUI, vsFriendUI}) {
        row->Apply(record->win, record->draw, record->lose);
        ++record;
    }
}
