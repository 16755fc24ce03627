#include "club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/scenes/AppScene.h"
#include "match/data/GameGlobal.h"
#include "modes/championship/ChampionshipManager.h"
#include "modes/quickmatch/QuickMatchManagerX.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Login.h"
#include "protocol/packets/MatchPackets.h"

namespace {
enum GameType { AgainstAnybody = 1, AgainstFriend, VersusAction, VersusRematch = 7, OfficialChampionship };

// Where the mode looks for its match; none for a type that this game doesn't know.
int* PlaceOf(int gameType) {
    switch (gameType) {
        case AgainstAnybody:
        case AgainstFriend: return &DataCenter::Inst::quickMatchMgr->matchID;
        case VersusAction:
        case VersusRematch: return &DataCenter::Inst::myClubMgr->versus.matchID;
        case OfficialChampionship: return &ChampionshipManager::Inst().matchID;
        default: return nullptr;
    }
}

// Who can't reach the match's server stays where he is.
void Join(const Net::E_MATCH_MATCHING& match) {
    auto& net = NetworkManager::Inst();
    net.UpdateAddress(SERVER_TYPE::ASERVER, match.host, match.port);
    net.ConnectToServerEx(
        [matchID = match.matchID](const NetworkResult& result) {
            if (!result.bResult) return;
            auto auth = Net::GProtocol::OnSend_Login_Auth(GameGlobal::GetDeviceID(), 0);
            Net::Request(Net::R_USER_JOIN{auth, matchID});
        },
        SERVER_TYPE::ASERVER);
}
}  // namespace

RECEIVE(E_MATCH_MATCHING) {
    constexpr int vsUser = 2, vsFriend = 3;
    auto match = ReadFields<Net::E_MATCH_MATCHING>(packet);
    auto* place = PlaceOf(match.gameType);
    if (!place) return Net::Result::OK();
    *place = match.matchID;
    Join(match);
    if (match.gameType == AgainstAnybody) AppScene::Load(SceneType::QuickMatchSceneX, vsUser, true);
    if (match.gameType == AgainstFriend) AppScene::Load(SceneType::QuickMatchSceneX, vsFriend, true);
    return Net::Result::OK();
}
