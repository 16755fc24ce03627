#include "protocol/championship/Championship.h"

#include "cards/PlayerBase.h"
#include "cards/utility/TextUtility.h"
#include "club/Development.h"
#include "foundation/app/DataCenter.h"
#include "foundation/scenes/AppScene.h"
#include "lobby/account/UserInfo.h"
#include "lobby/alarm/AlarmBoxUI.h"
#include "lobby/friends/FriendsManager.h"
#include "match/data/GameGlobal.h"
#include "modes/championship/ChampionshipManager.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"
#include "protocol/account/Login.h"
#include "protocol/packets/ChampionshipPackets.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Net::GProtocol {
Result OnSend_R_CHAMP_JOININFO(int roomID) { return Request(R_CHAMP_JOININFO{roomID}); }
Result OnSend_R_CHAMP_PASSWORD_CHECK(int roomID, int password) {
    return Request(R_CHAMP_PASSWORD_CHECK{roomID, password});
}
Result OnSend_R_CHAMP_JOIN(int roomID, int password, int teamTID, const Roster& roster) {
    R_CHAMP_JOIN request{roomID, password, teamTID};
    for (auto& card : roster.GetMainRosterPlayers())
        request.lineup.push_back(
            {card->cardUID, card->cardTID(), uint8_t(card->position()), uint8_t(card->slotIndex())});
    return Request(request);
}
Result OnSend_R_CHAMP_SERVER_CONFIG() { return Request(R_CHAMP_SERVER_CONFIG()); }
Result OnSend_R_CHAMP_USER_LINEUP_INFO(int gameIndex) { return Request(R_CHAMP_USER_LINEUP_INFO{gameIndex}); }
Result OnSend_R_USER_JOIN_CHAMP(int roomID) {
    return Request(R_USER_JOIN_CHAMP{OnSend_Login_Auth(GameGlobal::GetDeviceID(), 0), roomID});
}
Result OnSend_R_CHAMP_INVITE(int friendIndex) { return Request(R_CHAMP_INVITE{friendIndex}, Waiting::Hidden); }
Result OnSend_N_CHAMP_INVITE_ANSWER() { return Send(N_CHAMP_INVITE_ANSWER()); }

namespace {
constexpr int customRoom = 2;  // of the championship's scenes

// False for a card that this game doesn't know.
bool BuildRoster(const std::vector<A_CHAMP_USER_LINEUP_INFO::Card>& cards, Roster& roster) {
    for (auto& made : cards) {
        auto card =
            roster.BuildToLineup(made.cardTID, made.cardTID, made.slotIndex, PlayerPosition(int(made.position)));
        if (!card) return false;
        MyClub::Develop(*card, {0, 0, made.trainingStats, made.skillTIDs, made.enhanceCount, 0});
        card->ApplyCondition(made.conditionTID, made.conditionSteps, DataCenter::GlobalData::dayOfWeek);
    }
    return true;
}

UserLineupInfo ToLineup(const A_CHAMP_USER_LINEUP_INFO& from) {
    auto& user = from.member.user;
    UserLineupInfo lineup{.accountID = user.accountID,
                          .accountExp = user.accountExp,
                          .accountName = user.accountName,
                          .teamTID = from.teamTID,
                          .emblemTID = user.emblemTID,
                          .uniformTID = from.uniform.itemTID,
                          .uniformEffTID = from.uniform.effectTID,
                          .patchTID = from.patch.itemTID,
                          .patchEffTID = from.patch.effectTID};
    for (auto& staff : from.staff)
        if (staff.kind == 0) lineup.staffTID = staff.uniqueID;
    for (auto& deck : from.teamDecks)
        if (deck.isOpen) lineup.teamDecks[deck.slotNumber] = deck.deckTID;
    return lineup;
}

// Who has joined, the first one first, with what is told of him.
std::vector<Championship::Member> ToMembers(const A_CHAMP_JOININFO& from) {
    std::vector<Championship::Member> members;
    for (auto& joined : from.joined) {
        auto told =
            std::ranges::find(from.members, joined.accountID, [](auto& member) { return member.user.accountID; });
        members.push_back(told == from.members.end() ? Championship::Member{{joined.accountID}} : *told);
        members.back().joinDate = joined.date;
    }
    std::ranges::stable_sort(members, {}, [](auto& member) { return member.joinDate.ticks; });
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
    AlarmBoxUI::OnFriendInvite(invitation.sender.accountName, invitation.room.roomName,
                               [roomID = invitation.room.roomID](AlarmBox::ButtonID answer) {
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
    ChampionshipManager::Inst().viewedRoom = answer.room;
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
    auto lineup = ToLineup(answer);
    if (!BuildRoster(answer.cards, *lineup.teamRoster))
        return OrShowFailure(Net::Result("R_CHAMP_USER_LINEUP_INFO", unknownCard));
    ChampionshipManager::Inst().viewedMember = answer.member;
    ChampionshipManager::Inst().viewedLineup = lineup;
    return result;
}

// The championship's own server
Net::Result Net::GProtocol::OnRecv_A_USER_JOIN_CHAMP(PacketRead& packet) {
    A_USER_JOIN_CHAMP answer;
    auto result = Answer(packet, answer);
    if (result.isOK()) ChampionshipManager::Inst().joinInfo.roomID = answer.roomID;
    return result;
}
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
