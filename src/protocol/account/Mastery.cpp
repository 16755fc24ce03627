#include "protocol/account/Mastery.h"

#include "account/UserInfo.h"
#include "account/mastery/MasteryBase.h"
#include "facts/lobby/DashBoardManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"

namespace Net::GProtocol {
namespace {
std::vector<int> ToPoints(const std::vector<MASTERY_POINT>& block) {
    std::vector<int> points;
    for (auto& entry : block) points.push_back(entry.point);
    return points;
}
}  // namespace

Mastery::InfoCacheData ToInfoCacheData(const std::vector<MASTERY_POINT>& points,
                                       const std::vector<MASTERY_SKILL>& skills) {
    Mastery::InfoCacheData info{ToPoints(points)};
    for (auto& skill : skills) info.lstSkillCustomKey.push_back({skill.listTID, skill.level});
    return info;
}

Result OnSend_R_ACCOUNT_PLAYBOARD_MASTERY(int gameIndex) { return Request(R_ACCOUNT_PLAYBOARD_MASTERY{gameIndex}); }
Result OnSend_R_ACCOUNT_MASTERY_LEVELUP(int gameIndex, int masterySkillTID, int level) {
    return Request(R_ACCOUNT_MASTERY_LEVELUP{gameIndex, masterySkillTID, level});
}
Result OnSend_R_ACCOUNT_MASTERY_PAGE_RESET(int masteryPage) {
    return Request(R_ACCOUNT_MASTERY_PAGE_RESET{masteryPage});
}

static User::MasteryManager& ChangedMastery() {
    DashBoardManager::changed.Raise();
    return UserInfo::Inst().masteryMgr;
}

Result OnRecv_A_ACCOUNT_PLAYBOARD_MASTERY(PacketRead& packet) {
    A_ACCOUNT_PLAYBOARD_MASTERY answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) ChangedMastery().CacheMasteryInfo(ToInfoCacheData(answer.points, answer.skills));
    return result;
}

Result OnRecv_A_ACCOUNT_MASTERY_LEVELUP(PacketRead& packet) {
    A_ACCOUNT_MASTERY_LEVELUP answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& manager = ChangedMastery();
    if (auto mastery = manager.GetMastery(answer.masteryTID)) mastery->LevelUp(answer.nextMasteryLevel);
    manager.CacheRemainPoint(ToPoints(answer.points));
    return result;
}

Result OnRecv_A_ACCOUNT_MASTERY_PAGE_RESET(PacketRead& packet) {
    A_ACCOUNT_MASTERY_PAGE_RESET answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    return result;
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

RECEIVE(A_ACCOUNT_MASTERY_LEVELUP) { return OrShowFailure(Net::GProtocol::OnRecv_A_ACCOUNT_MASTERY_LEVELUP(packet)); }

// The points and levels of all pages come with the next answer.
RECEIVE(A_ACCOUNT_MASTERY_PAGE_RESET) {
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_MASTERY_PAGE_RESET(packet);
    if (result.isOK()) Net::GProtocol::OnSend_R_ACCOUNT_PLAYBOARD_MASTERY(0);
    return OrShowFailure(result);
}
