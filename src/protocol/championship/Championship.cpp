#include "cards/utility/TextUtility.h"
#include "foundation/scenes/AppScene.h"
#include "lobby/account/UserInfo.h"
#include "lobby/alarm/AlarmBoxUI.h"
#include "lobby/friends/FriendsManager.h"
#include "modes/championship/ChampionshipManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/championship/ChampionshipRecords.h"
#include "protocol/championship/Rooms.h"
#include "protocol/championship/Tournament.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Net::GProtocol {
namespace {
constexpr int customRoom = 2;  // of the championship's scenes

// Who has joined, the first one first, with what is told of him.
Championship::UserList ToMembers(const A_CHAMP_JOININFO& from) {
    Championship::UserList members;
    for (auto& joined : from.joined) {
        auto told =
            std::ranges::find(from.members, joined.accountID, [](auto& member) { return member.user.accountID; });
        auto member = told != from.members.end() ? ToUser(*told) : Championship::User();
        member.accountID = joined.accountID;
        member.joinTime = joined.date;
        members.Add(MakeShared<Championship::User>(member));
    }
    members.Sort();
    return members;
}
}  // namespace
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;

// Who is in a room already isn't asked.
RECEIVE(E_CHAMP_INVITE) {
    auto invitation = ReadFields<Net::E_CHAMP_INVITE>(packet);
    auto& championship = ChampionshipManager::Inst();
    if (championship.isJoinRoom() || !AlarmBoxUI::instance()) return OnSend_N_CHAMP_INVITE_ANSWER();
    championship.joinInfo = {.password = invitation.room.password};
    AlarmBoxUI::OnFriendInvite(invitation.sender.accountName, invitation.room.summary.roomName,
                               [roomID = invitation.room.summary.roomID](AlarmBox::ButtonID answer) {
                                   if (answer == AlarmBox::ButtonID::Ok) OnSend_R_CHAMP_JOININFO(roomID);
                                   OnSend_N_CHAMP_INVITE_ANSWER();
                               });
    return Net::Result::OK();
}

RECEIVE(A_CHAMP_JOININFO) {
    constexpr int notFound = 60002, roomIsGone = 950105;
    Net::A_CHAMP_JOININFO answer;
    auto result = Net::Answer(packet, answer);
    if (result.server() == notFound) return MessageBoxUI::Open(MsgType::Ok, roomIsGone), result;
    if (!result.isOK()) return OrShowFailure(result);
    ChampionshipManager::Inst().viewedRoom = MakeShared<Championship::RoomInfo>(ToRoom(answer.room));
    ChampionshipManager::Inst().viewedMembers = ToMembers(answer);
    return result;
}

RECEIVE(A_CHAMP_PASSWORD_CHECK) {
    if (!Packet::IsLock(Net::R_CHAMP_PASSWORD_CHECK::id)) return OrShowFailure(Net::Result::Unlocked());
    Net::A_CHAMP_PASSWORD_CHECK answer;
    auto result = Net::Answer(packet, answer);
    if (result.isOK()) ChampionshipManager::Inst().joinInfo.password = answer.password;
    return OrShowFailure(result);
}

RECEIVE(A_CHAMP_JOIN) {
    Net::A_CHAMP_JOIN answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    ChampionshipManager::Inst().joinInfo = {.roomID = answer.roomID};
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    AppScene::Load(SceneType::ChampionshipScene, customRoom, true);
    return result;
}

RECEIVE(A_CHAMP_SERVER_CONFIG) {
    Net::A_CHAMP_SERVER_CONFIG answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto& net = NetworkManager::Inst();
    net.UpdateAddress(SERVER_TYPE::CHAMPSERVER, answer.host, answer.port);
    net.ConnectToServerEx(
        [](const NetworkResult& connected) {
            if (connected.bResult) OnSend_R_USER_JOIN_CHAMP(ChampionshipManager::Inst().joinInfo.roomID);
        },
        SERVER_TYPE::CHAMPSERVER);
    return result;
}

RECEIVE(A_CHAMP_USER_LINEUP_INFO) {
    constexpr int unknownCard = 1002;
    Net::A_CHAMP_USER_LINEUP_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto team = MakeShared<Championship::Team>();
    if (!ReadTeam(answer.team, *team)) return OrShowFailure(Net::Result("R_CHAMP_USER_LINEUP_INFO", unknownCard));
    ChampionshipManager::Inst().viewedMember = MakeShared<Championship::User>(ToUser(answer.member));
    ChampionshipManager::Inst().viewedTeam = team;
    return result;
}

// The championship's own server
static const Receiver joined(Net::PROTOCOL_TYPE_CHX::A_USER_JOIN, [](PacketRead& packet) {
    auto result = Net::GProtocol::OnRecv_A_USER_JOIN_CHAMP(packet);
    if (result.isOK() && AppScene::sceneType() != SceneType::LoginScene)
        AppScene::LoadSubScene(SceneType::ChampionshipScene, customRoom);
    return OrShowFailure(result);
});
static Net::Result OnRecv_E_CHAMP_CANCEL(PacketRead& packet) {
    ReadFields<Net::E_CHAMP_CANCEL>(packet);
    ChampionshipManager::Inst().Reset();
    if (NetworkManager::Inst().IsConnected(SERVER_TYPE::CHAMPSERVER))
        NetworkManager::Inst().Disconnect(SERVER_TYPE::CHAMPSERVER);
    return Net::Result::OK();
}
static const Receiver cancelled(Net::PROTOCOL_TYPE_CHX::E_CHAMP_CANCEL, OnRecv_E_CHAMP_CANCEL);

static const DataGlobalProtocol::Receiver friendIsInvited(
    Net::PROTOCOL_TYPE_CHX::A_CHAMP_INVITE, [](PacketRead& packet) {
        constexpr int invited = 950590;
        Net::A_CHAMP_INVITE answer;
        auto result = Net::Answer(packet, answer, Net::Waiting::Hidden);
        auto* guest = FriendsManager::Inst().friendList.Find(answer.accountID);
        if (result.isOK())
            MessageBoxUI::Open(MsgType::Ok,
                               Manage::Utility::GetStringFormat(invited, guest ? guest->accountName() : ""));
        return DataGlobalProtocol::OrShowFailure(result);
    });
