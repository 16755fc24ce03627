// The places and boxes of custom championships with made-up players, for the gallery: among them what no road leads to.
#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/bracket/SampleBracket.h"
#include "modes/championship/custom/lobby/ChampionshipCustomDirectEntranceBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomEnterBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomLobbySceneUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomCreationBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomPasswordInputBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomSearchBoxUI.h"
#include "modes/championship/custom/match/ChampionshipCustomResultSceneUI.h"
#include "modes/championship/custom/room/ChampionshipCustomCheatBoxUI.h"
#include "modes/championship/custom/room/ChampionshipCustomEndResultBoxUI.h"
#include "modes/championship/custom/room/ChampionshipCustomHelpBoxUI.h"
#include "modes/championship/custom/room/ChampionshipCustomRewardDetailBoxUI.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomSceneUI.h"
#include "modes/championship/custom/room/ChampionshipCustomScheduleBoxUI.h"
#include "modes/championship/official/ChampionshipOfficialHelpBoxUI.h"
#include "runtime/base/Clock.h"
#include "ui/gallery/ClubGallery.h"
#include "ui/pictures/IconUtility.h"

namespace Championship {
namespace {
// The exhibits write into the game's one manager, where the scenes find their data. What one
// exhibit leaves there stays until another overwrites it.
ChampionshipManager& Exhibited() { return ChampionshipManager::Inst(); }

// Sets what a listed room and an entered one have in common; what differs is left to the callers.
void Furnish(RoomInfo& room, int roomID, const char* name, ChampState state, int secondsLeft) {
    constexpr int leagueTeams = 1, fourInnings = 2, withFee = 2, startReady = 60;
    room.roomID = roomID;
    room.roomName = name;
    room.champType = ChampMode::Custom;
    room.champState = state;
    room.startReadyTerm = startReady;
    room.SetPlayerType(leagueTeams);
    room.SetInning(fourInnings);
    room.SetCost(withFee);
    room.SetRemainSec(secondsLeft);
    // Stays last, once the state, the terms and the time left are set.
    room.UpdateRoomState();
}

// A room in which so many rounds are over; none: it still waits for players.
void EnterMadeUpRoom(int teams, int playedRounds, ChampState state, int secondsLeft) {
    constexpr int upTo16 = 3, host = 2, here = 1, plays = 2;
    auto data = MakeUpChampionship(teams, playedRounds);
    // The whole championship goes into the manager, with room, matches, members and the player
    // taken from the same made-up data, so that they agree with each other.
    Exhibited().roomInfo = data.roomInfo;
    Exhibited().schedule = data.schedule;
    Exhibited().memberList = data.userList;
    Exhibited().userInfo = data.userList.GetUser();
    // The same number that Furnish gives the room below.
    Exhibited().joinInfo = {.roomID = 1204};
    // The manager holds this same room, so what is set from here on shows there as well.
    RoomInfo& room = *data.roomInfo;
    if (state == ChampState::Wait) room.SetEntry(upTo16);
    Furnish(room, 1204, "Sunday cup of the Harbour League", state, secondsLeft);
    // The player wins all his made-up matches, so he stands one round past those played: after
    // four of four rounds this is 5.
    Exhibited().userInfo->roundNo = playedRounds + 1;
    room.isJoinRoom = true;
    room.isSecret = true;
    room.password = 407;
    room.memberCount = data.userList.Count();
    // SetEntry is called for waiting rooms only, so for the others the maximum is raised here to
    // hold all the teams.
    room.maxMemberCount = std::max(room.maxMemberCount, teams);
    // The rounds are spread at even steps from now: round 1 is one step away and round 3 three.
    for (int round = 1; round <= room.totalRoundNo; ++round)
        room.timeTables.Add(round, Clock::Now() + TimeSpan::Of(0, 30 * round, 0));
    // Only the first round is marked. The player has seed 3 there, so it is match 2 that becomes
    // his.
    for (auto& match : data.schedule.rounds.front()->matches)
        match->isUserMatch = match->Has(data.userList.GetUser()->seedNo);
    for (int i = 0; auto& user : data.userList.users) {
        // i goes up before it is compared, so it counts from 1 and the second user becomes the
        // manager of the room.
        user->isManager = ++i == host;
        // Mixes the states: every fifth user gets 0, of the others every fourth plays, and the
        // rest are here. User 4 plays, user 5 has 0 and user 6 is here.
        user->connectState = i % 5 ? i % 4 ? here : plays : 0;
        user->isReady = i % 3 == 0;
    }
}

// Fills the manager's room list with six rooms that differ in entry, lock, members, state and
// time, so that one screen shows many kinds of row.
void ListMadeUpRooms() {
    constexpr const char* names[] = {"Sunday cup",           "Quick one before dinner", "Lighthouse Open",
                                     "Nine innings or bust", "Only the brave",          "Harbour League cup"};
    auto& list = Exhibited().roomList;
    // The list outlives the exhibit, so without this the rooms would pile up each time it is
    // shown.
    list.Clear();
    // With six rooms from 7 on and 14 in all, the list stands at a page in the middle.
    list.startIndex = 7;
    list.maxCount = 14;
    for (int i = 0; auto* name : names) {
        auto room = MakeShared<RoomInfo>();
        room->SetEntry(1 + i % 3);
        room->roundNo = 1;
        // All teams are still in during round 1, so both numbers are the same.
        room->roundOf = room->totalRoundOf;
        // Locks the second and the fifth room.
        room->isSecret = i % 3 == 1;
        room->memberCount = 2 + i;
        // The first four rooms wait, with 170, 140, 110 and 80 seconds left. From i = 4 on, i / 4
        // is 1 and adds 1500, which gives the two rooms in play 1550 and 1520.
        Furnish(*room, 1198 + i, name, i > 3 ? ChampState::Tournament : ChampState::Wait, 170 - 30 * i + i / 4 * 1500);
        list.Add(room);
        ++i;
    }
}

// Everything but the stage is a template argument, so each instance can be handed to the gallery
// as it is.
template <int teams, int playedRounds, ChampState state, int secondsLeft>
void ShowMadeUpRoom(const Ref<SceneObject>& stage) {
    constexpr int screen = 2013;
    // The scene gets no room as an argument, so the manager has to be filled before it is made.
    EnterMadeUpRoom(teams, playedRounds, state, secondsLeft);
    UIBase::MakeUI<ChampionshipCustomRoomSceneUI>(stage, UIResc(screen))->Apply(true);
}

// Shows whatever the room list holds at this moment; the caller fills or clears it first.
void ShowMadeUpLobby(const Ref<SceneObject>& stage) {
    constexpr int screen = 2006;
    UIBase::MakeUI<ChampionshipCustomLobbySceneUI>(stage, UIResc(screen))->Apply();
}

// Opens the closing box for a player who came in at the given rank. The room is a finished one of
// 16 teams with all four rounds played.
void ShowEndOfMadeUpRoom(RankType rank) {
    EnterMadeUpRoom(16, 4, ChampState::Reward, 500);
    const int gold = Manage::Utility::GetMoneyItemTID(MoneyType::Gold);
    TournamentReward end{.champMode = ChampMode::Custom, .totalRoundNo = 4, .roomNo = 1204, .roomName = "Sunday cup"};
    end.userRanking = +rank;
    end.winner = *Exhibited().memberList.Get(6);
    // The player starts out as the second and changes places with the winner if he has won, so he
    // is in one of the two places whatever the rank.
    end.second = *Exhibited().userInfo;
    if (rank == RankType::Winner) std::swap(end.winner, end.second);
    end.winnerReward = {gold, 4800};
    end.secondReward = {gold, 2400};
    // The player's reward is copied from the place he took. Any other rank, such as Roundof8,
    // leaves it as it was created, which is how the box is shown without one.
    if (rank == RankType::Winner) end.userReward = end.winnerReward;
    if (rank == RankType::Second) end.userReward = end.secondReward;
    ChampionshipCustomEndResultBoxUI::Open(end, {});
}

// Makes up the rules of an official cup that is in its tryout right now.
Net::A_CHAMP_OFFICIAL_DETAILINFO_RULE MakeUpRule() {
    Net::A_CHAMP_OFFICIAL_DETAILINFO_RULE rule{.officialName = "Lighthouse Open", .state = +ChampState::Tryout};
    rule.playerTypeTID = rule.inningTID = 1;
    rule.entryTID = 2;
    // Read once, so that the five times keep their exact distances from each other.
    const DateTime now = Clock::Now();
    rule.joinStart = now + TimeSpan::Of(0, -12, 0);
    // The tryout began a little before now and ends after it, which agrees with the state set
    // above; the tournament follows shortly after that end.
    rule.tryoutStart = now + TimeSpan::Of(0, -2, 0);
    rule.tryoutEnd = now + TimeSpan::Of(0, 28, 0);
    rule.tournamentStart = now + TimeSpan::Of(0, 30, 0);
    rule.tournamentEnd = now + TimeSpan::Of(0, 75, 0);
    return rule;
}

// Setting up this array adds the exhibits. The manager is filled inside the functions passed to
// Add, not while they are being added. Those that open a box leave the stage unused, as Open takes
// no parent.
const bool showsRooms[] = {
    ClubGallery::Add("CupLobby",
                     [](auto& stage) {
                         // Goes first, as the lobby is applied without arguments.
                         ListMadeUpRooms();
                         ShowMadeUpLobby(stage);
                     }),
    ClubGallery::Add("CupLobbyEmpty",
                     [](auto& stage) {
                         // Another exhibit may have left rooms in the list, so it is emptied here
                         // and set back to its first page.
                         Exhibited().roomList.Clear();
                         Exhibited().roomList.startIndex = 1;
                         ShowMadeUpLobby(stage);
                     }),
    ClubGallery::Add("CupRoomWaits", ShowMadeUpRoom<16, 0, ChampState::Wait, 150>),
    ClubGallery::Add("CupRoomRound", ShowMadeUpRoom<16, 0, ChampState::Tournament, 1790>),
    ClubGallery::Add("CupRoomSemiFinals", ShowMadeUpRoom<8, 1, ChampState::Tournament, 1500>),
    ClubGallery::Add("CupRoomOver", ShowMadeUpRoom<16, 4, ChampState::Reward, 500>),
    ClubGallery::Add("CupCreate", [](auto&) { ChampionshipCustomRoomCreationBoxUI::Open(); }),
    ClubGallery::Add("CupSearch", [](auto&) { ChampionshipCustomRoomSearchBoxUI::Open({}); }),
    ClubGallery::Add("CupNumber", [](auto&) { ChampionshipCustomDirectEntranceBoxUI::Open(); }),
    ClubGallery::Add("CupPin", [](auto&) { ChampionshipCustomRoomPasswordInputBoxUI::Open(1204, {}); }),
    ClubGallery::Add("CupEnter",
                     [](auto&) {
                         // The next line reads room and members from the manager, so they have to
                         // be there.
                         EnterMadeUpRoom(8, 0, ChampState::Wait, 150);
                         ChampionshipCustomEnterBoxUI::Open(Exhibited().roomInfo, Exhibited().memberList);
                     }),
    ClubGallery::Add("CupEnd", [](auto&) { ShowEndOfMadeUpRoom(RankType::Second); }),
    ClubGallery::Add("CupWon", [](auto&) { ShowEndOfMadeUpRoom(RankType::Winner); }),
    ClubGallery::Add("CupEndEmpty", [](auto&) { ShowEndOfMadeUpRoom(RankType::Roundof8); }),
    ClubGallery::Add("CupRules",
                     [](auto&) {
                         // Open takes no room, so one is put into the manager beforehand.
                         EnterMadeUpRoom(16, 0, ChampState::Wait, 150);
                         ChampionshipCustomHelpBoxUI::Open();
                     }),
    ClubGallery::Add("CupOfficialRules", [](auto&) { ChampionshipOfficialHelpBoxUI::Open(MakeUpRule()); }),
    ClubGallery::Add("CupPrizes", [](auto&) { ChampionshipCustomRewardDetailBoxUI::Open(8000, 60, 30); }),
    ClubGallery::Add("CupBracketBox",
                     [](auto&) {
                         // Two of four rounds are played, so the bracket has results, a round with
                         // known players and a final still without any.
                         EnterMadeUpRoom(16, 2, ChampState::Tournament, 1500);
                         ChampionshipCustomScheduleBoxUI::Open();
                     }),
    ClubGallery::Add("CupTest", [](auto&) { ChampionshipCustomCheatBoxUI::Open(); }),
    ClubGallery::Add("CupBracketOver", [](auto& stage) {
        constexpr int screen = 2009;
        // This scene gets its championship as an argument, so the manager's room isn't replaced.
        UIBase::MakeUI<ChampionshipCustomResultSceneUI>(stage, UIResc(screen))->Apply(MakeUpChampionship(16, 4));
    })};
}  // namespace
}  // namespace Championship
