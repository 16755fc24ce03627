#include "protocol/championship/Rooms.h"

#include "net/Request.h"
#include "protocol/championship/ChampionshipRecords.h"

namespace Net::GProtocol {
Result OnSend_R_CHAMP_LOBBY_INFO() { return Request(R_CHAMP_LOBBY_INFO()); }
Result OnSend_R_CHAMP_DEFAULT_LIST(int startIndex, int count) {
    return Request(R_CHAMP_DEFAULT_LIST{std::max(startIndex, 1), count});
}
Result OnSend_R_CHAMP_SEARCH(const Championship::RoomSearchInfo& info) {
    return Request(R_CHAMP_SEARCH{info.startRoomIndex, info.roomCount, info.playerTypeTID, info.inningTID,
                                  info.entryTID, info.costTID});
}
Result OnSend_R_CHAMP_CREATE(const Championship::RoomSetInfo& room, int teamTID, const Shared<Roster>& roster) {
    return Request(R_CHAMP_CREATE{room.roomName, room.password > 0, room.password, room.inningOptionTID,
                                  room.entryOptionTID, room.costOptionTID, room.playerTypeTID, teamTID,
                                  LineupOf(roster)});
}
Result OnSend_R_CHAMP_JOININFO(int roomID) { return Request(R_CHAMP_JOININFO{roomID}); }
Result OnSend_R_CHAMP_JOININFO_MEMBER(int roomID, int page) { return Request(R_CHAMP_JOININFO_MEMBER{roomID, page}); }
Result OnSend_R_CHAMP_PASSWORD_CHECK(int roomID, int password) {
    return Request(R_CHAMP_PASSWORD_CHECK{roomID, password});
}
Result OnSend_R_CHAMP_SECRET_CHECK(int roomID) { return Request(R_CHAMP_SECRET_CHECK{roomID}); }
Result OnSend_R_CHAMP_JOIN(int roomID, int password, int teamTID, const Shared<Roster>& roster) {
    return Request(R_CHAMP_JOIN{roomID, password, teamTID, LineupOf(roster)});
}
Result OnSend_R_CHAMP_SERVER_CONFIG() { return Request(R_CHAMP_SERVER_CONFIG()); }
Result OnSend_N_CHAMP_INVITE_ANSWER() { return Send(N_CHAMP_INVITE_ANSWER()); }
}  // namespace Net::GProtocol
