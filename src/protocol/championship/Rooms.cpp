#include "protocol/championship/Rooms.h"

#include "account/UserInfo.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/championship/ChampionshipRecords.h"
#include "protocol/championship/Tournament.h"

namespace Net::GProtocol {
Result OnSend_R_CHAMP_LOBBY_INFO() { return Request(R_CHAMP_LOBBY_INFO()); }
Result OnSend_R_CHAMP_CREATE(const Championship::RoomSetInfo& room, int teamTID, const Shared<Roster>& roster) {
    return Request(R_CHAMP_CREATE{room.roomName, room.password > 0, room.password, room.inningOptionTID,
                                  room.entryOptionTID, room.costOptionTID, room.playerTypeTID, teamTID,
                                  LineupOf(roster)});
}
Result OnSend_R_CHAMP_JOININFO_MEMBER(int roomID, int page) { return Request(R_CHAMP_JOININFO_MEMBER{roomID, page}); }
Result OnSend_R_CHAMP_SECRET_CHECK(int roomID) { return Request(R_CHAMP_SECRET_CHECK{roomID}); }
Result OnSend_R_CHAMP_JOIN(int roomID, int password, int teamTID, const Shared<Roster>& roster) {
    return Request(R_CHAMP_JOIN{roomID, password, teamTID, LineupOf(roster)});
}
Result OnSend_R_CHAMP_SERVER_CONFIG() { return Request(R_CHAMP_SERVER_CONFIG()); }
Result OnSend_N_CHAMP_INVITE_ANSWER() { return Send(N_CHAMP_INVITE_ANSWER()); }

namespace {
template <class Listed>
Result ReadRooms(PacketRead& packet) {
    Listed answer;
    auto result = Answer(packet, answer);
    const bool isVainSearch = Listed::id == A_CHAMP_SEARCH::id && answer.maxCount < 1;  // what he sees stays
    if (!result.isOK() || isVainSearch) return result;
    auto& list = ChangedCups().roomList;
    list.Clear();
    list.startIndex = answer.startIndex;
    list.maxCount = answer.maxCount;
    for (auto& room : answer.rooms) list.Add(MakeShared<Championship::RoomInfo>(ToRoom(room)));
    return result;
}

template <class Joined>
Result ReadJoined(PacketRead& packet) {
    Joined answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    ChangedCups().joinInfo = {.roomID = answer.roomID};
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    return result;
}
}  // namespace

Result OnRecv_A_CHAMP_CREATE(PacketRead& packet) { return ReadJoined<A_CHAMP_CREATE>(packet); }
Result OnRecv_A_CHAMP_JOIN(PacketRead& packet) { return ReadJoined<A_CHAMP_JOIN>(packet); }

Result OnRecv_A_CHAMP_SECRET_CHECK(PacketRead& packet, bool& isSecret) {
    A_CHAMP_SECRET_CHECK answer;
    auto result = Answer(packet, answer);
    isSecret = answer.isSecret != 0;
    return result;
}

Result OnRecv_A_CHAMP_SERVER_CONFIG(PacketRead& packet) {
    A_CHAMP_SERVER_CONFIG answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& net = NetworkManager::Inst();
    net.UpdateAddress(SERVER_TYPE::CHAMPSERVER, answer.host, answer.port);
    net.ConnectToServerEx(OnCHXConnectResult_Champ, SERVER_TYPE::CHAMPSERVER);
    return result;
}

Result OnRecv_E_CHAMP_INVITE(PacketRead& packet, std::string& friendName) {
    auto invitation = ReadFields<E_CHAMP_INVITE>(packet);
    friendName = invitation.sender.accountName;
    ChangedCups().invitedRoom = MakeShared<Championship::RoomInfo>(ToRoom(invitation.room));
    return Result::OK();
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

RECEIVE(A_CHAMP_DEFAULT_LIST) { return OrShowFailure(Net::GProtocol::ReadRooms<Net::A_CHAMP_DEFAULT_LIST>(packet)); }
RECEIVE(A_CHAMP_SEARCH) { return OrShowFailure(Net::GProtocol::ReadRooms<Net::A_CHAMP_SEARCH>(packet)); }
