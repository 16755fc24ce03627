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
}  // namespace

Result OnSend_R_ACCOUNT_PLAYPATTERN_MYCLUB(int gameIndex) { return Request(R_ACCOUNT_PLAYPATTERN_MYCLUB{gameIndex}); }
Result OnSend_R_ACCOUNT_PLAYPATTERN_QUICKMATCH(int gameIndex) {
    return Request(R_ACCOUNT_PLAYPATTERN_QUICKMATCH{gameIndex});
}

Result OnRecv_A_ACCOUNT_PLAYPATTERN_MYCLUB(PacketRead& packet) {
    A_ACCOUNT_PLAYPATTERN_MYCLUB answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& board = ChangedDashBoard();
    board.account.isMyClubCreate = answer.isMyClubCreate == 1;
    for (auto& zone : answer.zones) OnRead_USER_PLAYPATTERN_ZONE(zone, board.myClubRecord.playPattern);
    for (auto& path : answer.paths) OnRead_USER_PLAYPATTERN_PATH(path, board.myClubRecord.playPattern);
    return result;
}

Result OnRecv_A_ACCOUNT_PLAYPATTERN_QUICKMATCH(PacketRead& packet) {
    A_ACCOUNT_PLAYPATTERN_QUICKMATCH answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& records = ChangedDashBoard().quickMatchRecord;
    for (auto& [kind, zone] : answer.zones)
        if (kind < records.size()) OnRead_USER_PLAYPATTERN_ZONE(zone, records[kind].playPattern);
    for (auto& [kind, path] : answer.paths)
        if (kind < records.size()) OnRead_USER_PLAYPATTERN_PATH(path, records[kind].playPattern);
    return result;
}
}  // namespace Net::GProtocol
