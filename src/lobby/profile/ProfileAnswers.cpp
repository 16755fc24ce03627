// What is told of an account goes to the box that is open, and is followed by what else the player may see of it.
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "foundation/app/DataCenter.h"
#include "lobby/profile/UserInfoBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Profile.h"
#include "protocol/packets/ProfilePackets.h"

using DataGlobalProtocol::OrShowFailure;

RECEIVE(A_ACCOUNT_GAMEINFO) {
    return OrShowFailure(Net::GProtocol::OnRecv_A_ACCOUNT_GAMEINFO(packet, *UserInfoBoxUI::GetSetInfo()));
}

// The club's play board is followed by that of quick matches, where the player may play them.
RECEIVE(A_ACCOUNT_PLAYBOARD_MYCLUB) {
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_PLAYBOARD_MYCLUB(packet, *UserInfoBoxUI::GetSetInfo());
    if (result.isOK() && !DataCenter::Inst::contentsLockMgr->IsLock(ContentsID::quickMatch))
        Net::GProtocol::OnSend_R_ACCOUNT_PLAYBOARD_QUICKMATCH(DataCenter::Inst::dashboardMgr->account.accountID);
    return OrShowFailure(result);
}

RECEIVE(A_ACCOUNT_PLAYBOARD_QUICKMATCH) {
    return OrShowFailure(Net::GProtocol::OnRecv_A_ACCOUNT_PLAYBOARD_QUICKMATCH(packet, *UserInfoBoxUI::GetSetInfo()));
}

// The habits in quick matches are followed by those of the club, where the player may have one.
RECEIVE(A_ACCOUNT_PLAYPATTERN_QUICKMATCH) {
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_PLAYPATTERN_QUICKMATCH(packet, *UserInfoBoxUI::GetSetInfo());
    if (result.isOK() && !DataCenter::Inst::contentsLockMgr->IsLock(ContentsID::club))
        Net::GProtocol::OnSend_R_ACCOUNT_PLAYPATTERN_MYCLUB(DataCenter::Inst::dashboardMgr->account.accountID);
    return OrShowFailure(result);
}

RECEIVE(A_ACCOUNT_PLAYPATTERN_MYCLUB) {
    return OrShowFailure(Net::GProtocol::OnRecv_A_ACCOUNT_PLAYPATTERN_MYCLUB(packet, *UserInfoBoxUI::GetSetInfo()));
}
