#include "protocol/account/Names.h"

#include "account/UserInfo.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/NamePackets.h"
#include "runtime/base/Utf.h"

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
    UserInfo::changed.Raise();
    user.account.accountName = answer.accountName;
    user.SetNameChangeCount(answer.nameChangeCount);
    OnRead_GAMEMONEY(answer.wallet, user.accountMoney);
    return result;
}

Result OnRecv_A_ACCOUNT_RESERVED_CHANGE_NAME(PacketRead& packet) {
    A_ACCOUNT_RESERVED_CHANGE_NAME answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    UserInfo::changed.Raise();
    UserInfo::Inst().account.accountName = answer.accountName;
    return result;
}
}  // namespace Net::GProtocol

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
