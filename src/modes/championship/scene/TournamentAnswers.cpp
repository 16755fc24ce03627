// The room on the championship server, and its matches: what the player sees of the answers.
#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/friends/FriendsManager.h"
#include "facts/match/GameData.h"
#include "foundation/AppString.h"
#include "modes/championship/boxes/ChampionshipExitBoxUI.h"
#include "modes/championship/boxes/ChampionshipMatchMakingUI.h"
#include "modes/championship/custom/room/ChampionshipCustomEndResultBoxUI.h"
#include "modes/championship/scene/ChampionshipFlow.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "modes/championship/scene/LastCup.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/championship/Matches.h"
#include "protocol/championship/Officials.h"
#include "protocol/championship/Tournament.h"
#include "protocol/match/VersusMatch.h"
#include "protocol/packets/MatchRoomPackets.h"
#include "protocol/packets/OfficialPackets.h"
#include "texts/AppStringTBL.h"
#include "texts/Championship.h"
#include "texts/ChampionshipScene.h"
#include "texts/Friends.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"

OTHER_POPUPS(ChampionshipCustomCheatBoxUI)

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;
using namespace Championship::Flow;
using Manage::Utility::GetStringFormat;
using Place = ChampionshipSubSceneType;

namespace {
ChampionshipManager& Joined() { return ChampionshipManager::Inst(); }
// Empty while the scene is on some other page, so callers test it before they draw or ask for
// anything.
std::shared_ptr<ChampionshipSubScene> Room() { return ChampionshipScene::At({Place::CustomRoom, Place::OfficialRoom}); }

void CloseTestPanel() { MainUI::InactiveUI(UI::ChampionshipCustomCheatBoxUI); }

// Draws the room again when the answer succeeded and the room is on the screen. The result goes
// through OrShowFailure in either case, so a failure is told on other pages too.
Net::Result ShowRoom(const Net::Result& result) {
    if (auto room = Room(); room && result.isOK()) room->Show();
    return OrShowFailure(result);
}
Net::Result OnRoomTold(PacketRead& packet) {
    // LeaveIfGone comes before ShowRoom because ShowRoom looks the page up anew: if the scene has
    // left the room by then, nothing is drawn.
    auto result = OnRecv_A_CHAMP_INFO(packet);
    LeaveIfGone(result);
    return ShowRoom(result);
}
Net::Result OnNewRound(const Net::Result& result) {
    // The panel goes first, whatever the result says.
    CloseTestPanel();
    return ShowRoom(result);
}

// For an answer whose content changes nothing here: the body is read and dropped, and what counts
// is whether it failed.
template <class Body>
Net::Result OnNothingBut(PacketRead& packet) {
    Body answer;
    return OrShowFailure(Net::Answer(packet, answer));
}

// His seat there is taken, or he can't have it.
void OnSeat(const Net::Result& result) {
    // Where LeaveIfGone returns true it has dealt with the answer, and going on would send the
    // player somewhere a second time.
    if (!ChampionshipScene::Current() || LeaveIfGone(result)) return;
    // After a failure the page on the screen decides where he goes, not the kind of join.
    if (!result.isOK())
        return ChampionshipScene::isAt(Place::CustomRoom) ? ChampionshipScene::GoTo(Place::CustomLobby)
                                                          : LeaveOfficialRoom();
    // Whoever is in the room already asks for its state, and the answer draws it through
    // OnRoomTold. Anybody else is taken there. With a custom join, for instance, the custom room
    // sends R_CHAMP_INFO and the custom lobby goes to the custom room. An official join whose
    // isRoomEnter is false does nothing.
    const auto place = Joined().isCustomJoin() ? Place::CustomRoom : Place::OfficialRoom;
    if (ChampionshipScene::isAt(place))
        OnSend_R_CHAMP_INFO();
    else if (place == Place::CustomRoom || Joined().joinInfo.isRoomEnter)  // he may have left an official one meanwhile
        ChampionshipScene::GoTo(place, false);
}

Net::Result OnCancelled(PacketRead& packet) {
    // Read before the packet is taken in and the connection dropped, so that the way back doesn't
    // depend on what those steps leave of the join. The message's handler keeps its own copy,
    // since it runs after this function has returned.
    const auto lobby = Joined().isOfficialJoin() ? Place::OfficialLobby : Place::CustomLobby;
    OnRecv_E_CHAMP_CANCEL(packet);
    CloseTestPanel();
    Disconnect();
    if (ChampionshipScene::Current())
        MessageBoxUI::Open(MsgType::Ok, Texts::cupCalledOff, [=](MsgID) { ChampionshipScene::GoTo(lobby, false); });
    return Net::Result::OK();
}

Net::Result OnQuit(PacketRead& packet) {
    Championship::ChampionshipQuit quit;
    auto result = OnRecv_A_CHAMP_QUIT(packet, quit);
    // A quit that failed changes nothing: the panel stays, the connection is kept and no round is
    // stored.
    if (!result.isOK()) return OrShowFailure(result);
    CloseTestPanel();
    Disconnect();
    Championship::KeepRound(quit);
    // The box outlives this call, so its handler takes a copy of the mode instead of a reference
    // to the local quit. OnQuitSeen waits for that handler.
    ChampionshipExitBoxUI::Open(quit, [mode = quit.champMode] { OnQuitSeen(mode); });
    return result;
}

Net::Result OnJoinCancelled(PacketRead& packet) {
    Championship::ChampionshipQuit quit;
    auto result = OnRecv_A_CHAMP_JOIN_CANCEL(packet, quit);
    if (!result.isOK()) return OrShowFailure(result);
    CloseTestPanel();
    Disconnect();
    // Unlike OnQuit, this doesn't wait for the player: OnQuitSeen runs at once and the message is
    // opened after it. A valid rewardItem picks the text that speaks of a refund.
    OnQuitSeen(quit.champMode);
    MessageBoxUI::Open(
        MsgType::Ok,
        GetStringFormat(quit.rewardItem.isValid() ? Texts::leftCupWithRefund : Texts::leftCup, quit.roomName));
    return result;
}

// The reader is a template argument, so two packets with different readers share one body, and
// each instance is still a plain function that fits the table below.
template <auto read>
Net::Result OnPlaceTold(PacketRead& packet) {
    Championship::TournamentReward end;
    const auto result = read(packet, end);
    // Nothing is kept and no box is opened after a failure; a room that is gone is left before the
    // failure is told.
    if (!result.isOK()) {
        LeaveIfGone(result);
        return OrShowFailure(result);
    }
    // Kept before the box opens. The handler copies isOfficial because end is gone by the time the
    // box is closed.
    Championship::KeepPlace(end);
    ChampionshipCustomEndResultBoxUI::Open(end, [isOfficial = end.isOfficial()] { OnTournamentSeen(isOfficial); });
    return result;
}

Net::Result OnTournamentEnd(PacketRead& packet) {
    // The fields are read but not used. A room on the screen asks for the whole state instead, and
    // OnRoomTold draws it when that comes.
    ReadFields<Net::E_CHAMP_TOURNAMENT_END>(packet);
    if (Room()) OnSend_R_CHAMP_INFO();
    return Net::Result::OK();
}

Net::Result OnInvited(PacketRead& packet) {
    Net::A_CHAMP_INVITE answer;
    auto result = Net::Answer(packet, answer, Net::Waiting::Hidden);
    if (!result.isOK()) return OrShowFailure(result);
    // The answer names the guest by his account alone. If the friend list has no such account, the
    // message is shown with an empty name.
    auto* guest = FriendsManager::Inst().friendList.Find(answer.accountID);
    MessageBoxUI::Open(MsgType::Ok, GetStringFormat(Texts::youHaveInvited, guest ? guest->accountName() : ""));
    return result;
}

Net::Result OnTested(PacketRead& packet) {
    // These codes must stay consecutive and in the order of the texts from whyCupCannotStart on,
    // since the distance from the first code picks the text: 60003 adds 0, 60004 adds 1, 60005
    // adds 2. Any other failure shows the result's own message, and a success shows nothing.
    constexpr int notRecruiting = 60003, tooFew = 60004, notPlaying = 60005;
    const Net::Result result(packet);
    if (result.isOK()) return result;
    const bool isKnown = result.server() >= notRecruiting && result.server() <= notPlaying;
    static_assert(tooFew == notRecruiting + 1 && notPlaying == tooFew + 1);
    MessageBoxUI::Open({.msg = isKnown
                                   ? AppString::GetString(Texts::whyCupCannotStart + result.server() - notRecruiting)
                                   : result.GetMessage(),
                        .title = AppString::GetString(Texts::sorry)});
    return result;
}

// Packets that need no page of their own are wrapped so that a failure is told; those that move
// the player, redraw or open a box have a function above.
const Receiver hearsOfRoom[] = {
    {Net::A_USER_JOIN_CHAMP::id, [](PacketRead& packet) { return OrShowFailure(OnRecv_A_USER_JOIN_CHAMP(packet)); }},
    {Net::A_CHAMP_INFO::id, OnRoomTold},
    {Net::E_CHAMP_JOIN::id, [](PacketRead& packet) { return OrShowFailure(OnRecv_E_CHAMP_JOIN(packet)); }},
    {Net::E_CHAMP_JOIN_CANCEL::id,
     [](PacketRead& packet) { return OrShowFailure(OnRecv_E_CHAMP_JOIN_CANCEL(packet)); }},
    {Net::E_CHAMP_CANCEL::id, OnCancelled},
    {Net::A_CHAMP_STARTTIME_REDUCTION::id, OnNothingBut<Net::A_CHAMP_STARTTIME_REDUCTION>},
    {Net::E_CHAMP_STARTTIME_REDUCTION::id,
     [](PacketRead& packet) { return OrShowFailure(OnRecv_E_CHAMP_STARTTIME_REDUCTION(packet)); }},
    {Net::E_CHAMP_TOURNAMENT_START::id,
     [](PacketRead& packet) { return OnNewRound(OnRecv_E_CHAMP_TOURNAMENT_START(packet)); }},
    {Net::E_CHAMP_TOURNAMENT_UPDATE::id,
     [](PacketRead& packet) { return OnNewRound(OnRecv_E_CHAMP_TOURNAMENT_UPDATE(packet)); }},
    {Net::E_CHAMP_TOURNAMENT_END::id, OnTournamentEnd},
    {Net::A_CHAMP_TOURNAMENT_REWARD::id, OnPlaceTold<OnRecv_A_CHAMP_TOURNAMENT_REWARD>},
    {Net::E_CHAMP_TOURNAMENT_REWARD_EX::id, OnPlaceTold<OnRecv_E_CHAMP_TOURNAMENT_REWARD_EX>},
    {Net::A_CHAMP_INVITE::id, OnInvited},
    {Net::E_CHAMP_INVITE_FAIL::id, [](PacketRead& packet) { return OrShowFailure(Net::Result(packet)); }},
    {Net::A_CHAMP_QUIT::id, OnQuit},
    {Net::A_CHAMP_JOIN_CANCEL::id, OnJoinCancelled},
    {Net::A_CHAMP_TEST::id, OnTested}};

// Matches

// Both are there. Whoever waited for a tryout need not wait any more.
void OnMatchEntered(const Net::Result& result) {
    // Matches of other modes are told by the same event, so the mode is checked before the scene
    // is moved.
    if (GameData::matchMode != Match::GameMode::Championship || !result.isOK()) return;
    ChampionshipMatchMakingUI::Close();
    ChampionshipScene::GoTo(Place::CustomMatchStart);
}

// A match that he can't get into leaves him in his room.
void OnMatchSeat(const Net::Result& result) {
    // A success needs nothing here, as OnMatchEntered moves the scene. After a failure the match
    // server is left and the waiting box closed, while the scene stays where it is.
    if (!ChampionshipScene::Current() || result.isOK()) return;
    LeaveMatchServer();
    ChampionshipMatchMakingUI::Close();
}

const Receiver hearsOfMatches[] = {
    {Net::A_CHAMP_MATCH_START::id,
     [](PacketRead& packet) { return OrShowFailure(OnRecv_A_CHAMP_MATCH_START(packet)); }},
    {Net::E_CHAMP_CHANGE_READY_STATE::id,
     [](PacketRead& packet) { return OrShowFailure(OnRecv_E_CHAMP_CHANGE_READY_STATE(packet)); }},
    {Net::A_CHAMP_MATCH_CONTINUE::id,
     [](PacketRead& packet) { return OrShowFailure(OnRecv_A_CHAMP_MATCH_CONTINUE(packet)); }},
    {Net::E_MATCH_MATCHING_CHAMP::id, OnRecv_E_MATCH_MATCHING_CHAMP},
    {Net::E_CHAMP_MATCH_RESULT::id,
     [](PacketRead& packet) { return OrShowFailure(OnRecv_E_CHAMP_MATCH_RESULT(packet)); }}};

// Runs once while the program's statics are set up; the bool is there to give the lambda something
// to initialise. These listeners get the result and not the packet, so A_USER_JOIN_CHAMP has both
// a receiver in the table, which reads it, and OnSeat, which moves the player.
const bool listensToSeats = [] {
    Received(Net::A_USER_JOIN_CHAMP::id).Add(OnSeat);
    Received(Net::A_USER_JOIN::id).Add(OnMatchSeat);
    Received(Net::E_NETWORKMATCH_MATCH_ENTER::id).Add(OnMatchEntered);
    return true;
}();
}  // namespace

RECEIVE(E_NETWORKMATCH_MATCH_END_CHAMP) {
    auto result = OnRecv_E_NETWORKMATCH_MATCH_END_CHAMP(packet);
    // The result page is drawn again whatever the result says; on other pages the packet is just
    // taken in.
    if (auto pages = ChampionshipScene::At({Place::CustomMatchResult, Place::OfficialMatchResult})) pages->Show();
    return result;
}
