#include "protocol/account/Names.h"

#include "account/UserInfo.h"
#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/profile/names/UserNameAdvanceBoxUI.h"
#include "lobby/profile/names/UserNameChangeBoxUI.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/NamePackets.h"
#include "runtime/base/Utf.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

namespace Net::GProtocol {
Result OnSend_R_ACCOUNT_NAMECHECK(const std::string& accountName) {
    return Request(R_ACCOUNT_NAMECHECK{accountName}, Waiting::Hidden);
}
Result OnSend_R_ACCOUNT_CHANGE_NAME(const std::string& accountName) {
    return Request(R_ACCOUNT_CHANGE_NAME{accountName});
}
Result OnSend_R_ACCOUNT_RESERVED_CHANGE_NAME(const std::string& code, const std::string& accountName) {
    return Request(R_ACCOUNT_RESERVED_CHANGE_NAME{code, accountName});
}

Result OnRecv_A_ACCOUNT_NAMECHECK(PacketRead& packet) {
    A_ACCOUNT_NAMECHECK answer;
    return Answer(packet, answer, Waiting::Hidden);
}

Result OnRecv_A_ACCOUNT_CHANGE_NAME(PacketRead& packet) {
    A_ACCOUNT_CHANGE_NAME answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& user = UserInfo::Inst();
    user.account.accountName = answer.accountName;
    user.SetNameChangeCount(answer.nameChangeCount);
    OnRead_GAMEMONEY(answer.wallet, user.accountMoney);
    return result;
}

Result OnRecv_A_ACCOUNT_RESERVED_CHANGE_NAME(PacketRead& packet) {
    A_ACCOUNT_RESERVED_CHANGE_NAME answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) UserInfo::Inst().account.accountName = answer.accountName;
    return result;
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

static void TellNewName(int text) {
    if (auto* mine = DashBoardManager::MyAccount()) mine->accountName = UserInfo::Inst().accountName();
    MainTopUI::Refresh();
    MessageBoxUI::Open(MsgType::Ok, text);
}

static void AskForCode(const Net::Result& refusal) {
    UserNameChangeBoxUI::Close();
    UserNameAdvanceBoxUI::Open({.inputName = UserNameChangeBoxUI::UserName(),
                                .onPacketReservedChangeName = OnSend_R_ACCOUNT_RESERVED_CHANGE_NAME});
    UserNameAdvanceBoxUI::Refresh(refusal.returnCode(), refusal.GetMessage());
}

// The name box shows what came of it, a refusal too.
RECEIVE(A_ACCOUNT_NAMECHECK) {
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_NAMECHECK(packet);
    if (!UserNameChangeBoxUI::isAwaitingCheck()) return result;
    if (result.returnCode() == Net::ReturnCode::E_NICK_NAME_IS_RESERVED)
        AskForCode(result);
    else
        UserNameChangeBoxUI::Refresh(result.returnCode());
    return result;
}

RECEIVE(A_ACCOUNT_CHANGE_NAME) {
    constexpr int changed = 928022;
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_CHANGE_NAME(packet);
    if (!result.isOK()) return OrShowFailure(result);
    UserNameChangeBoxUI::Close();
    TellNewName(changed);
    return result;
}

namespace {
std::string FormatCode(std::string_view typed) {
    constexpr size_t group = 4, groups = 4, longest = 63;
    std::string letters, code;
    for (char c : typed)
        if (c != '-') letters += char(std::tolower(uint8_t(c)));
    for (size_t i = 0; i < groups; ++i) {
        if (i * group + group <= letters.size()) code += letters.substr(i * group, group);
        if (2 * group + 3 * i < letters.size()) code += '-';
    }
    return letters.empty() ? "null" : code.substr(0, longest);
}
}  // namespace

Net::Result DataGlobalProtocol::OnSend_R_ACCOUNT_RESERVED_CHANGE_NAME(const std::string& code,
                                                                      const std::string& accountName) {
    constexpr size_t longestName = 16;
    return Net::GProtocol::OnSend_R_ACCOUNT_RESERVED_CHANGE_NAME(FormatCode(code),
                                                                 std::string(Utf::Start(accountName, longestName)));
}

// The code box shows a refusal.
RECEIVE(A_ACCOUNT_RESERVED_CHANGE_NAME) {
    constexpr int changed = 970155;
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_RESERVED_CHANGE_NAME(packet);
    UserNameAdvanceBoxUI::Refresh(result.returnCode(), result.GetMessage());
    if (!result.isOK() || !std::exchange(DataCenter::Inst::dashboardMgr->clickReserve, false)) return result;
    UserNameAdvanceBoxUI::Close();
    TellNewName(changed);
    return result;
}
