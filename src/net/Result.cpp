#include "net/Result.h"

#include "foundation/AppString.h"
#include "foundation/tables/ServerAlertStringTBL.h"
#include "net/wire/PacketIds.h"
#include "runtime/base/Format.h"

namespace Net {
namespace {
constexpr int failedText = 999018, lockedText = 898002;
}  // namespace

Result::Result(PacketRead& answer)
    : mServerCode(answer.ReadUInt16()),
      mPacketName(PacketName(SERVER_TYPE(answer.GetServerType()), answer.GetPacketType())) {}

std::string Result::ToString() const { return Format("{0}/{1}", mServerCode, mClientCode); }

std::string Result::GetMessage() const {
    if (mServerCode) return GetServerMessage();
    if (mClientCode) return GetClientMessgae();
    return Format("{0}\n( {1} )", AppString::GetString(failedText), mPacketName);
}

std::string Result::GetServerMessage() const {
    if (auto text = ServerAlertStringTBL::GetString(mServerCode); !text.empty()) return text;
    std::string name = NameOf(returnCode());
    if (name.empty()) name = ToText(mServerCode);
    return Format("{0}\n( {2} :: S{1} )", AppString::GetString(failedText), name, mPacketName);
}

std::string Result::GetClientMessgae() const {
    if (*this == Locked()) return Format("{0} ( C{1} )", AppString::GetString(lockedText), mClientCode);
    return Format("{0}\n( {2} :: C{1} )", AppString::GetString(failedText), mClientCode, mPacketName);
}
}  // namespace Net
