#include "net/Result.h"

#include "foundation/AppString.h"
#include "foundation/tables/ServerAlertStringTBL.h"
#include "net/wire/PacketIds.h"
#include "runtime/base/Format.h"
#include "texts/AppStringTBL.h"
#include "texts/TranslatedString.h"

namespace Net {
Result::Result(PacketRead& answer)
    : mServerCode(answer.ReadUInt16()),
      mPacketName(PacketName(SERVER_TYPE(answer.GetServerType()), answer.GetPacketType())) {}

std::string Result::ToString() const { return Format("{0}/{1}", mServerCode, mClientCode); }

std::string Result::GetMessage() const {
    if (mServerCode) return GetServerMessage();
    if (mClientCode) return GetClientMessage();
    return Format("{0}\n( {1} )", AppString::GetString(Texts::thatDidNotWork), mPacketName);
}

std::string Result::GetServerMessage() const {
    if (auto text = ServerAlertStringTBL::GetString(mServerCode); !text.empty()) return text;
    std::string name = NameOf(returnCode());
    if (name.empty()) name = ToText(mServerCode);
    return Format("{0}\n( {2} :: S{1} )", AppString::GetString(Texts::thatDidNotWork), name, mPacketName);
}

std::string Result::GetClientMessage() const {
    if (*this == Locked()) return Format("{0} ( C{1} )", AppString::GetString(Texts::requestIsOnItsWay), mClientCode);
    return Format("{0}\n( {2} :: C{1} )", AppString::GetString(Texts::thatDidNotWork), mClientCode, mPacketName);
}
}  // namespace Net
