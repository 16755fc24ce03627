/*
 * Declares the requests for ladder records and the readers of their answers, which mostly come in
 * pairs of one OnSend and one OnRecv. The best clubs are the exception: AskForBest ties question
 * and answer together and hands the sorted page to a callback, storing nothing in the club.
 */
#pragma once
#include "facts/ladder/Ladders.h"
#include "net/Request.h"
#include "protocol/packets/LadderRecordPackets.h"

namespace Net {
// Only declared here, so whoever calls ToLineup needs its full definition too.
struct UserLineupInfo;
}

// What clubs did on the ladders.
namespace Net::GProtocol {
Result OnSend_R_VERSUS_RECORD_MATCH_HISTORY(MyClub::LadderType type, int page);
Result OnRecv_A_VERSUS_RECORD_MATCH_HISTORY(PacketRead& packet, MyClub::LadderType& type);
Result OnSend_R_VERSUS_RECORD_TEAM(MyClub::LadderType type);
Result OnRecv_A_VERSUS_RECORD_TEAM(PacketRead& packet);
Result OnSend_R_VERSUS_RECORD_PLAYER(MyClub::LadderType type);
Result OnRecv_A_VERSUS_RECORD_PLAYER(PacketRead& packet);
Result OnSend_R_VERSUS_RECORD_TOTAL(MyClub::LadderType type);
Result OnRecv_A_VERSUS_RECORD_TOTAL(PacketRead& packet);
UserLineupInfo ToLineup(const A_VERSUS_USER_LINEUP& told);
Result OnSend_R_VERSUS_USER_MY_RANK(MyClub::LadderRankType rankType, MyClub::LadderType type);
Result OnRecv_A_VERSUS_USER_MY_RANK(PacketRead& packet);

// A page of the best clubs, for a screen.
template <class Owner, class Then>
void AskForBest(Owner* owner, MyClub::LadderRankType rankType, MyClub::LadderType type, int page, Then then) {
    Ask<A_VERSUS_USER_TOP_RANK>(
        owner, R_VERSUS_USER_TOP_RANK{uint8_t(rankType), uint8_t(type), page}, [then](MyClub::LadderUserRank best) {
            // Equal ranks put the higher userKey first: rank 1 with keys 7 and 9 gives 9, then 7.
            std::ranges::sort(best.users, {}, [](auto& user) { return std::pair(user.rank, -int64_t(user.userKey)); });
            then(best);
        });
}
}  // namespace Net::GProtocol
