#include "facts/championship/ChampionshipManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/GameData.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/PlatformLink.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Login.h"
#include "protocol/championship/Matches.h"
#include "protocol/club/LadderMatches.h"
#include "protocol/packets/ChampionshipPackets.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/MatchPackets.h"
#include "protocol/packets/MatchRoomPackets.h"
#include "protocol/quickmatch/MatchRoom.h"

using Match::GameMode;
using Match::GameSubMode;

namespace {
enum GameType { AgainstAnybody = 1, AgainstFriend, VersusAction, DuelRematch = 7, OfficialChampionship };

// Who can't reach the match's server hears so, and whoever waits for the match hears it like a refusal.
void Join(const NetworkResult& connected, int matchID, Shared<Match::DataManager> match, GameMode mode,
          GameSubMode subMode) {
    if (!connected.bResult) {
        const Net::Result isGone(+Net::ReturnCode::E_QUICKMATCH_NOT_FOUND_MATCH, 0);
        return DataGlobalProtocol::Received(Net::A_USER_JOIN::id)(DataGlobalProtocol::OrShowFailure(isGone));
    }
    GameData::OnMatchMode(std::move(match), mode, subMode);
    Net::Request(Net::R_USER_JOIN{Net::GProtocol::OnSend_Login_Auth(PlatformLink::playerID(), 0), matchID});
}

void OnResult_QUICKMATCH_CONNECT(const NetworkResult& connected) {
    auto& match = DataCenter::Inst::quickMatchMgr->matchInfo;
    Join(connected, match.matchID, match.matchDataMgr, GameMode::QuickMatch, GameSubMode::None);
}

void OnConnectResult_MyClub(const NetworkResult& connected) {
    auto& match = DataCenter::Inst::myClubMgr->ladders.matchDataMgr;
    Join(connected, match->setInfo.gameNo, match, GameMode::MyClub, GameSubMode::MyClub_Ladder);
}

// Official are the tryouts and the tournaments that follow them.
void OnAConnectResult_Champ(const NetworkResult& connected) {
    auto& championship = ChampionshipManager::Inst();
    Join(connected, championship.matchID, championship.matchMgr, GameMode::Championship,
         championship.isCustomJoin() ? GameSubMode::Championship_Custom : GameSubMode::Championship_Official);
}

template <class Told>  // where the match is
void Connect(const Told& match, void (*onResult)(const NetworkResult&)) {
    auto& net = NetworkManager::Inst();
    net.UpdateAddress(SERVER_TYPE::ASERVER, match.host, match.port);
    net.ConnectToServerEx(onResult, SERVER_TYPE::ASERVER);
}

template <class Told>
void ConnectToLadderMatch(const Told& match) {
    DataCenter::Inst::myClubMgr->ladders.matchDataMgr->setInfo.gameNo = match.matchID;
    Connect(match, OnConnectResult_MyClub);
}

// Clubs are described in more detail than the teams of a quick match, by a packet with the same id.
Net::Result OnEnter(PacketRead& packet) {
    using namespace Net::GProtocol;
    using DataGlobalProtocol::OrShowFailure;
    if (GameData::matchMode == GameMode::Championship)
        return OrShowFailure(OnRecv_E_NETWORKMATCH_MATCH_ENTER_CHAMP(packet));
    if (GameData::matchSubMode == GameSubMode::MyClub_Ladder)
        return OrShowFailure(OnRecv_E_NETWORKMATCH_MATCH_ENTER_MYCLUB(packet));
    return OnRecv_E_NETWORKMATCH_MATCH_ENTER(packet);
}
const DataGlobalProtocol::Receiver hearsWhoPlays(Net::E_NETWORKMATCH_MATCH_ENTER::id, OnEnter);

// Who isn't let in waits for nobody, wherever he is by then.
const int forgetsOpponent = DataGlobalProtocol::Received(Net::A_USER_JOIN::id).Add([](const Net::Result& joined) {
    if (joined.isOK()) return;
    DataCenter::Inst::quickMatchMgr->matchInfo.foundFor = QuickMatch::Mode::Max;
    ChampionshipManager::Inst().userInfo->isReady = false;
    ChampionshipManager::changed.Raise();
});
}  // namespace

void Net::GProtocol::ConnectToChampionshipMatch(int matchID, const std::string& host, uint16_t port) {
    auto& championship = ChampionshipManager::Inst();
    championship.matchID = championship.matchMgr->setInfo.gameNo = matchID;
    Connect(Net::SERVER_ADDRESS{host, port}, OnAConnectResult_Champ);
}

RECEIVE(E_MATCH_MATCHING) {
    auto match = ReadFields<Net::E_MATCH_MATCHING>(packet);
    auto& quickMatch = DataCenter::Inst::quickMatchMgr->matchInfo;
    quickMatch.foundFor = QuickMatch::Mode::Max;
    DataCenter::QuickMatchManagerX::changed.Raise();
    switch (match.gameType) {
        case AgainstAnybody:
        case AgainstFriend:
            quickMatch.matchID = match.matchID;
            quickMatch.foundFor =
                match.gameType == AgainstFriend ? QuickMatch::Mode::vsFriend : QuickMatch::Mode::vsUser;
            Connect(match, OnResult_QUICKMATCH_CONNECT);
            break;
        case VersusAction:
        case DuelRematch: ConnectToLadderMatch(match); break;
        case OfficialChampionship:
            Net::GProtocol::ConnectToChampionshipMatch(match.matchID, match.host, match.port);
            break;
    }
    return Net::Result::OK();
}

RECEIVE(A_VERSUS_ACTION_MATCH_CONTINUE) {
    Net::A_VERSUS_ACTION_MATCH_CONTINUE match;
    auto result = Net::Answer(packet, match);
    if (result.isOK()) ConnectToLadderMatch(match);
    return DataGlobalProtocol::OrShowFailure(result);
}
