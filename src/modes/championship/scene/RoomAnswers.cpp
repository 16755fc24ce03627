// Custom championships before their room is entered, and the lineups of all: what the player sees of the answers.
#include "cardviews/lineup/LineupChangeUI.h"
#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/custom/lobby/ChampionshipCustomEnterBoxUI.h"
#include "modes/championship/scene/ChampionshipFlow.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/championship/Rooms.h"
#include "protocol/championship/Teams.h"
#include "protocol/packets/ChampionshipPackets.h"
#include "texts/ChampionshipScene.h"
#include "ui/MainUI.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"

OTHER_POPUPS(ChampionshipCustomRoomCreationBoxUI)

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;
using RoomPlace = ChampionshipSubSceneType;

RECEIVE(A_CHAMP_CREATE) {
    auto result = OnRecv_A_CHAMP_CREATE(packet);
    if (!result.isOK()) return OrShowFailure(result);
    MainUI::InactiveUI(UI::ChampionshipCustomRoomCreationBoxUI);
    OnSend_R_CHAMP_SERVER_CONFIG();
    return result;
}

// Who joined from elsewhere is led there; the room itself goes on to the server.
RECEIVE(A_CHAMP_JOIN) {
    auto result = OnRecv_A_CHAMP_JOIN(packet);
    if (!result.isOK()) {
        if (result.returnCode() == Net::ReturnCode::E_CHAMP_ALREADY_START_CHAMP)
            ChampionshipScene::GoTo(RoomPlace::CustomLobby);
        return OrShowFailure(result);
    }
    if (ChampionshipScene::Current())
        OnSend_R_CHAMP_SERVER_CONFIG();
    else
        AppScene::Load(SceneType::ChampionshipScene, +RoomPlace::CustomRoom, true);
    return result;
}

RECEIVE(A_CHAMP_SERVER_CONFIG) {
    auto result = OnRecv_A_CHAMP_SERVER_CONFIG(packet);
    Championship::Flow::LeaveIfGone(result);
    return OrShowFailure(result);
}

template <class Body>
static Net::Result OnlyRefused(PacketRead& packet) {
    Body answer;
    return OrShowFailure(Net::Answer(packet, answer));
}
RECEIVE(A_CHAMP_LOBBY_INFO) { return OnlyRefused<Net::A_CHAMP_LOBBY_INFO>(packet); }
RECEIVE(A_CHAMP_JOININFO_MEMBER) { return OnlyRefused<Net::A_CHAMP_JOININFO_MEMBER>(packet); }

// Who is in a room already isn't asked.
RECEIVE(E_CHAMP_INVITE) {
    std::string friendName;
    auto result = OnRecv_E_CHAMP_INVITE(packet, friendName);
    auto& championship = ChampionshipManager::Inst();
    if (championship.isJoinRoom() || !AlarmBoxUI::instance()) return OnSend_N_CHAMP_INVITE_ANSWER();
    AlarmBoxUI::OnFriendInvite(friendName, championship.invitedRoom->roomName,
                               [roomID = championship.invitedRoom->roomID](AlarmBox::ButtonID answer) {
                                   if (answer == AlarmBox::ButtonID::Ok) ChampionshipCustomEnterBoxUI::Open(roomID);
                                   OnSend_N_CHAMP_INVITE_ANSWER();
                               });
    return result;
}

// Lineups
RECEIVE(A_CHAMP_LINEUP_UPDATE) {
    auto result = OnRecv_A_CHAMP_LINEUP_UPDATE(packet);
    if (!result.isOK()) return OrShowFailure(result);
    MessageBoxUI::Open(MsgType::Ok, Texts::yourLineupIsSaved);
    return result;
}

static Net::Result OnSwapped(const Net::Result& result) {
    LineupChangeUI::Close(result.isOK());
    return OrShowFailure(result);
}
RECEIVE(A_CHAMP_LINEUP_POSITION_SWAP) { return OnSwapped(OnRecv_A_CHAMP_LINEUP_POSITION_SWAP(packet)); }
RECEIVE(A_CHAMP_LINEUP_SWAP) { return OnSwapped(OnRecv_A_CHAMP_LINEUP_SWAP(packet)); }
