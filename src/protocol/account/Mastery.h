#pragma once
#include "account/mastery/MasteryManager.h"
#include "net/Result.h"
#include "protocol/packets/MasteryPackets.h"

namespace Net::GProtocol {
Result OnSend_R_ACCOUNT_PLAYBOARD_MASTERY(int gameIndex);
Result OnSend_R_ACCOUNT_MASTERY_LEVELUP(int gameIndex, int masterySkillTID, int level);
Result OnSend_R_ACCOUNT_MASTERY_PAGE_RESET(int masteryPage);

Result OnRecv_A_ACCOUNT_PLAYBOARD_MASTERY(PacketRead& packet);
Result OnRecv_A_ACCOUNT_MASTERY_LEVELUP(PacketRead& packet);
Result OnRecv_A_ACCOUNT_MASTERY_PAGE_RESET(PacketRead& packet);

Mastery::InfoCacheData ToInfoCacheData(const std::vector<MASTERY_POINT>& points,
                                       const std::vector<MASTERY_SKILL>& skills);
}  // namespace Net::GProtocol
