#include "modes/championship/scene/ChampionshipFlow.h"

#include "facts/championship/ChampionshipManager.h"
#include "match/scene/GamePlayScene.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "net/NetworkManager.h"
#include "protocol/championship/Officials.h"
#include "protocol/championship/Tournament.h"

namespace Championship::Flow {
using Place = ChampionshipSubSceneType;

namespace {
ChampionshipManager& State() { return ChampionshipManager::Inst(); }

Place LobbyOf(bool isOfficial) { return isOfficial ? Place::OfficialLobby : Place::CustomLobby; }

void ComeBackFromMatch(Match::GameSubMode subMode, bool isEnded) {
    const bool isOfficial = subMode == Match::GameSubMode::Championship_Official;
    const Place room = isOfficial ? Place::OfficialRoom : Place::CustomRoom;
    const Place result = isOfficial ? Place::OfficialMatchResult : Place::CustomMatchResult;
    AppScene::Load(SceneType::ChampionshipScene, +(isEnded ? result : room), true);
}
const bool hasWayBackFromCup = GamePlayScene::AddWayBack(Match::GameMode::Championship, ComeBackFromMatch);
}  // namespace

static bool IsConnected() { return NetworkManager::Inst().IsConnected(SERVER_TYPE::CHAMPSERVER); }

void Disconnect() {
    if (IsConnected()) NetworkManager::Inst().Disconnect(SERVER_TYPE::CHAMPSERVER);
}

// Whose connection is lost finds the way back by entering his room anew.
void TakeReward() {
    if (IsConnected())
        Net::GProtocol::OnSend_R_CHAMP_TOURNAMENT_REWARD();
    else
        ChampionshipScene::GoTo(State().isOfficialJoin() ? Place::OfficialRoom : Place::CustomRoom, true);
}

static void LeaveFor(Place lobby) {
    Disconnect();
    State().Reset();
    ChampionshipScene::GoTo(lobby);
}

void OnTournamentSeen(bool isOfficial) { LeaveFor(LobbyOf(isOfficial || State().isOfficialJoin())); }

bool LeaveIfGone(const Net::Result& result) {
    using enum Net::ReturnCode;
    const bool isGone = result.returnCode() == E_CHAMP_NOT_EXISTS || result.returnCode() == E_CHAMP_IS_DESTROY;
    if (isGone) LeaveFor(LobbyOf(State().isOfficialJoin()));
    return isGone;
}

void OnTryoutSeen(bool goesOn) {
    if (goesOn) {  // its first round may have begun
        Net::GProtocol::OnSend_R_CHAMP_OFFICIAL_ENTER();
        return;
    }
    State().ExitRoom();
    if (ChampionshipScene::isAt(Place::OfficialRoom)) ChampionshipScene::GoTo(Place::OfficialLobby);
}

void OnQuitSeen(ChampMode mode) { ChampionshipScene::GoTo(LobbyOf(mode == ChampMode::Official)); }

void LeaveOfficialRoom() {
    State().joinInfo.isRoomEnter = false;
    if (ChampionshipScene::isAt(Place::OfficialRoom)) ChampionshipScene::GoTo(Place::OfficialLobby);
}
}  // namespace Championship::Flow
