// Official championships: what the player sees of the answers.
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "modes/championship/official/ChampionshipPreliminaryResultBoxUI.h"
#include "modes/championship/scene/ChampionshipFlow.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "modes/championship/scene/LastCup.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/championship/Matches.h"
#include "protocol/championship/Officials.h"
#include "protocol/championship/Rooms.h"
#include "protocol/championship/Tournament.h"
#include "texts/ChampionshipScene.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;
using OfficialPlace = ChampionshipSubSceneType;
using Championship::ChampState;

namespace {
Net::Result ShowAt(OfficialPlace place, const Net::Result& result) {
    if (auto current = ChampionshipScene::At({place}); current && result.isOK()) current->Show();
    return OrShowFailure(result);
}

// The tournament's room is on a server of its own.
void EnterTournament() {
    if (!ChampionshipManager::Inst().isOfficialTournament())
        Championship::Flow::LeaveOfficialRoom();
    else if (!NetworkManager::Inst().IsConnected(SERVER_TYPE::CHAMPSERVER))
        OnSend_R_CHAMP_SERVER_CONFIG();
    else
        OnSend_R_CHAMP_INFO();
}
}  // namespace

RECEIVE(A_CHAMP_OFFICIAL_INFO) { return ShowAt(OfficialPlace::OfficialLobby, OnRecv_A_CHAMP_OFFICIAL_INFO(packet)); }

// With its first player the greatest cup has a new time to begin, so he asks anew.
RECEIVE(A_CHAMP_OFFICIAL_JOIN) {
    auto result = OnRecv_A_CHAMP_OFFICIAL_JOIN(packet);
    if (result.isOK()) {
        MessageBoxUI::Open(MsgType::Ok, Texts::joinedTryouts);
        OnSend_R_CHAMP_OFFICIAL_INFO();
    }
    return OrShowFailure(result);
}

RECEIVE(A_CHAMP_OFFICIAL_ENTER) {
    ChampState state{};
    auto result = OnRecv_A_CHAMP_OFFICIAL_ENTER(packet, state);
    if (!result.isOK()) {
        if (!Championship::Flow::LeaveIfGone(result)) Championship::Flow::LeaveOfficialRoom();
        return OrShowFailure(result);
    }
    if (!ChampionshipScene::isAt(OfficialPlace::OfficialRoom)) {  // he didn't wait for it
        ChampionshipManager::Inst().joinInfo.isRoomEnter = false;
        return result;
    }
    switch (state) {
        case ChampState::Tournament:
        case ChampState::Reward: EnterTournament(); break;
        case ChampState::Tryout:
        case ChampState::TryoutReward:
            OnSend_R_CHAMP_PRELIMINARY_INFO(ChampionshipDefineTBL::GetData(ChampionshipDefineData::OfficialPreListMax));
            break;
        default:
            MessageBoxUI::Open(MsgType::Ok, Texts::cupNotOpenNow,
                               [](MsgID) { Championship::Flow::LeaveOfficialRoom(); });
    }
    return result;
}

// Tryouts
// The tournament may have begun since he asked; only its own server knows the matches.
RECEIVE(A_CHAMP_PRELIMINARY_INFO) {
    auto result = OnRecv_A_CHAMP_PRELIMINARY_INFO(packet);
    const bool hasGoneOn = ChampionshipManager::Inst().roomInfo->champState >= ChampState::Tournament;
    if (!result.isOK() || !hasGoneOn) return ShowAt(OfficialPlace::OfficialRoom, result);
    OnSend_R_CHAMP_OFFICIAL_ENTER();
    return result;
}

static Net::Result ShowTryoutResult(PacketRead& packet, auto read) {
    Championship::TryoutReward tryouts;
    const auto result = read(packet, tryouts);
    if (!result.isOK()) return OrShowFailure(result);
    Championship::KeepTryouts(tryouts);
    ChampionshipPreliminaryResultBoxUI::Open(
        tryouts, [goesOn = tryouts.isTournament] { Championship::Flow::OnTryoutSeen(goesOn); });
    return result;
}
RECEIVE(A_CHAMP_PRELIMINARY_RESULT) { return ShowTryoutResult(packet, OnRecv_A_CHAMP_PRELIMINARY_RESULT); }
RECEIVE(E_CHAMP_PRELIMINARY_RESULT) { return ShowTryoutResult(packet, OnRecv_E_CHAMP_PRELIMINARY_RESULT); }

RECEIVE(E_NETWORKMATCH_MATCH_END_CHAMP_PRELIMINARY) {
    auto result = OnRecv_E_NETWORKMATCH_MATCH_END_CHAMP_PRELIMINARY(packet);
    OnSend_R_CHAMP_PRELIMINARY_MATCH_COUNT();
    return result;
}
RECEIVE(A_CHAMP_PRELIMINARY_MATCH_COUNT) {
    return ShowAt(OfficialPlace::OfficialMatchResult, OnRecv_A_CHAMP_PRELIMINARY_MATCH_COUNT(packet));
}
