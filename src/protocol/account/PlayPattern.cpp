#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/account/Profile.h"
#include "protocol/packets/ProfilePackets.h"

namespace Net::GProtocol {
namespace {
void OnRead_USER_PLAYPATTERN_ZONE(const USER_PLAYPATTERN_ZONE& zone, UserPlayPattern& pattern) {
    std::array<int, 9> totals{}, counts{};
    for (size_t i = 0; i < totals.size(); ++i) {
        totals[i] = zone.locations[i].total;
        counts[i] = zone.locations[i].count;
    }
    pattern.SetHotColdCount(zone.isPitcher == 1, zone.isLeft == 1, totals, counts);
}

void OnRead_USER_PLAYPATTERN_PATH(const USER_PLAYPATTERN_PATH& path, UserPlayPattern& pattern) {
    if (path.index < pattern.directionHitBall.size()) pattern.directionHitBall[path.index].direction = path.directions;
}

void OnRead_USER_PLAYPATTERN(const std::vector<USER_PLAYPATTERN_ZONE>& zones,
                             const std::vector<USER_PLAYPATTERN_PATH>& paths, UserPlayPattern& pattern) {
    for (auto& zone : zones) OnRead_USER_PLAYPATTERN_ZONE(zone, pattern);
    for (auto& path : paths) OnRead_USER_PLAYPATTERN_PATH(path, pattern);
}
}  // namespace

Result OnSend_R_ACCOUNT_PLAYPATTERN_MYCLUB(int gameIndex) { return Request(R_ACCOUNT_PLAYPATTERN_MYCLUB{gameIndex}); }
Result OnSend_R_ACCOUNT_PLAYPATTERN_QUICKMATCH(int gameIndex) {
    return Request(R_ACCOUNT_PLAYPATTERN_QUICKMATCH{gameIndex});
}

Result OnRecv_A_ACCOUNT_PLAYPATTERN_MYCLUB(PacketRead& packet) {
    A_ACCOUNT_PLAYPATTERN_MYCLUB answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& shown = ChangedProfile();
    shown.account.isMyClubCreate = answer.isMyClubCreate == 1;
    shown.myClubRecord.pitcherRecord.record = answer.pitcher;
    shown.myClubRecord.batterRecord.record = answer.batter;
    OnRead_USER_PLAYPATTERN(answer.zones, answer.paths, shown.myClubRecord.playPattern);
    auto& dashBoard = *DataCenter::Inst::dashboardMgr;
    dashBoard.account.isMyClubCreate = shown.account.isMyClubCreate;
    dashBoard.myClubRecord = shown.myClubRecord;
    return result;
}

Result OnRecv_A_ACCOUNT_PLAYPATTERN_QUICKMATCH(PacketRead& packet) {
    A_ACCOUNT_PLAYPATTERN_QUICKMATCH answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& records = ChangedProfile().quickMatchRecord;
    auto apply = [&](const auto& list, auto take) {
        for (auto& entry : list)
            if (entry.kind < records.size()) take(records[entry.kind], entry.value);
    };
    apply(answer.pitchers, [](User::Record& of, const PlayCounters& plays) { of.pitcherRecord.record = plays; });
    apply(answer.batters, [](User::Record& of, const PlayCounters& plays) { of.batterRecord.record = plays; });
    apply(answer.zones, [](User::Record& of, auto& zone) { OnRead_USER_PLAYPATTERN_ZONE(zone, of.playPattern); });
    apply(answer.paths, [](User::Record& of, auto& path) { OnRead_USER_PLAYPATTERN_PATH(path, of.playPattern); });
    DataCenter::Inst::dashboardMgr->quickMatchRecord = records;
    return result;
}
}  // namespace Net::GProtocol
