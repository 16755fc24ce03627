// What is told of an account is followed by what else the player may see of it, and the dashboard turns to it once all
// is there.
#include "facts/lobby/DashBoardManager.h"
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "foundation/app/DataCenter.h"
#include "lobby/dashboard/DashBoardUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Mastery.h"
#include "protocol/account/Profile.h"
#include "protocol/packets/ProfilePackets.h"
#include "ui/MainUI.h"

OTHER_POPUPS(UserInfoBoxUI)

using DataGlobalProtocol::OrShowFailure;

static Net::Result TurnTo(DashBoardUI::Content content, const Net::Result& result) {
    if (result.isOK()) DashBoardUI::Refresh(content);
    return OrShowFailure(result);
}
static int ShownAccount() { return DataCenter::Inst::dashboardMgr->account.accountID; }

// The box mustn't lie hidden behind the dashboard.
RECEIVE(A_ACCOUNT_GAMEINFO) {
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_GAMEINFO(packet);
    if (!result.isOK()) return OrShowFailure(result);
    MainUI::InactiveUI(UI::UserInfoBoxUI);
    DashBoardUI::Open();
    return result;
}

RECEIVE(A_ACCOUNT_PLAYBOARD_MYCLUB) {
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_PLAYBOARD_MYCLUB(packet);
    if (!result.isOK() || ContentsLock::IsLock(ContentsID::quickMatch))
        return TurnTo(DashBoardUI::Content::PlayBoard, result);
    Net::GProtocol::OnSend_R_ACCOUNT_PLAYBOARD_QUICKMATCH(ShownAccount());
    return result;
}
RECEIVE(A_ACCOUNT_PLAYBOARD_QUICKMATCH) {
    return TurnTo(DashBoardUI::Content::PlayBoard, Net::GProtocol::OnRecv_A_ACCOUNT_PLAYBOARD_QUICKMATCH(packet));
}

RECEIVE(A_ACCOUNT_PLAYPATTERN_QUICKMATCH) {
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_PLAYPATTERN_QUICKMATCH(packet);
    if (!result.isOK() || ContentsLock::IsLock(ContentsID::club))
        return TurnTo(DashBoardUI::Content::PlayPattern, result);
    Net::GProtocol::OnSend_R_ACCOUNT_PLAYPATTERN_MYCLUB(ShownAccount());
    return result;
}
RECEIVE(A_ACCOUNT_PLAYPATTERN_MYCLUB) {
    return TurnTo(DashBoardUI::Content::PlayPattern, Net::GProtocol::OnRecv_A_ACCOUNT_PLAYPATTERN_MYCLUB(packet));
}

RECEIVE(A_ACCOUNT_PLAYBOARD_MASTERY) {
    return TurnTo(DashBoardUI::Content::Mastery, Net::GProtocol::OnRecv_A_ACCOUNT_PLAYBOARD_MASTERY(packet));
}
