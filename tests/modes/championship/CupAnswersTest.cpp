// What the championship server and the official championships tell, and what the game makes of it.
#include <gmock/gmock.h>

#include "facts/championship/ChampionshipLimits.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/ChampionshipUtility.h"
#include "facts/championship/tables/ChampionshipTeamTables.h"
#include "facts/match/GameData.h"
#include "net/Packet.h"
#include "protocol/championship/Tournament.h"
#include "tests/club/Club.h"
#include "tests/club/TwoClubs.h"

using testing::IsEmpty;

namespace Championship {
namespace {
constexpr int kim = 5, oskar = 8, mina = 9;

struct Cups : WithClub {
    void SetUp() override {
        WithClub::SetUp();
        UserInfo::Inst().account.accountID = kim;
        champ().Reset();
    }
    void TearDown() override {
        champ().Reset();
        GameData::OnMatchMode(nullptr, {}, {});
        WithClub::TearDown();
    }
    static ChampionshipManager& champ() { return ChampionshipManager::Inst(); }

    static Net::A_CHAMP_INFO::Member Member(int accountID, int joinDay) {
        Net::A_CHAMP_INFO::Member told;
        told.member.profile.user.accountID = accountID;
        told.member.joinDate = DateTime::Of(2026, 5, joinDay);
        return told;
    }
    // The player, who opened the room, and two others; it is meant for 16.
    void EnterRoom() {
        Net::A_CHAMP_INFO told;
        told.room.summary = {.roomID = 4, .champType = 1, .champState = 1, .roomName = "Sunday cup"};
        told.room.manager.accountID = kim;
        told.room.entryTID = ChampionshipEntryOptionTBL::GetDatas().back().TID;
        told.members = {Member(oskar, 3), Member(kim, 1), Member(mina, 2)};
        champ().joinInfo = {.roomID = 4};
        Hear(told);
    }
    static Net::CHAMP_MATCH Match(int round, int match, int top, int bottom) {
        return {.roundNo = round, .matchNo = match, .topSeedNo = top, .botSeedNo = bottom};
    }
    // Four can play: Mina has a bye.
    void Start() {
        Net::E_CHAMP_TOURNAMENT_START told{.roundNo = 1, .remainSec = 600, .champState = +ChampState::Tournament};
        told.entryTID = ChampionshipEntryOptionTBL::GetDatas().front().TID;
        told.seeds = {{kim, 1, 1}, {oskar, 1, 2}, {mina, 1, 3}};
        auto bye = Match(1, 2, 3, 4);
        bye.matchState = +MatchState::End;
        bye.winSeedNo = 3;
        told.matches = {bye, Match(1, 1, 1, 2), Match(2, 1, 0, 3)};
        Hear(told, false);
    }
};
}  // namespace

TEST_F(Cups, ARoomIsToldWhole) {
    const int batter = PlayerTBL::GetDatas()[1].cardTID;
    Net::A_CHAMP_INFO told;
    told.room.summary = {.roomID = 4, .roomName = "Sunday cup"};
    told.room.manager.accountID = kim;
    told.members = {Member(oskar, 3), Member(kim, 1)};
    told.rounds = {{1, DateTime::Of(2026, 5, 4)}};
    told.rewards = {{+RankType::Winner, 11, 500}, {+RankType::Winner, 11, 900}};
    auto& card = told.cards.emplace_back();
    card.cardTID = batter;
    card.slotIndex = 3;
    card.position = uint8_t(PlayerTBL::GetDatas()[1].mainposition);
    told.limits = {.cardKind = 3};
    Hear(told);
    EXPECT_EQ(champ().memberList.Get(0), champ().userInfo) << "he came first, and it is the same record";
    EXPECT_TRUE(champ().userInfo->isManager);
    EXPECT_EQ(champ().teamInfo->teamRoster->FindCard(batter)->slotIndex(), 3);
    EXPECT_EQ(champ().roomInfo->rewards.Get(RankType::Winner).itemCount, 500);
    EXPECT_EQ(champ().roomInfo->limits.Get(Limit::Type::Roster_CardKind), 3);

    card.cardTID = 7;
    told.room.summary.roomName = "Broken";
    Hear(told);
    EXPECT_EQ(champ().roomInfo->roomName, "Sunday cup") << "nothing is taken over by halves";
}

TEST_F(Cups, TheBracketMovesOn) {
    EnterRoom();
    Hear(Net::E_CHAMP_JOIN{Member(12, 9).member}, false);
    EXPECT_EQ(champ().roomInfo->memberCount, 4);
    Hear(Net::E_CHAMP_JOIN_CANCEL{12}, false);
    Hear(Net::E_CHAMP_JOIN_CANCEL{777}, false);
    EXPECT_EQ(champ().roomInfo->memberCount, 3);

    Start();
    EXPECT_EQ(champ().roomInfo->totalRoundOf, 4) << "it is played with the smaller size";
    auto own = champ().schedule.FindUserMatch(1, 1);
    auto final = champ().schedule.FindMatch(2, 1);
    EXPECT_TRUE(own->isUserMatch);
    EXPECT_FALSE(final->isUserMatch) << "nobody knows yet who gets there";
    EXPECT_TRUE(champ().memberList.Find(mina)->isMatchEnd);
    EXPECT_FALSE(champ().userInfo->isMatchEnd);

    Hear(Net::E_CHAMP_MATCH_RESULT{.roundNo = 1,
                                   .matchNo = 1,
                                   .winSeedNo = 1,
                                   .otherSeedNo = 2,
                                   .drawType = +DrawRecType::HIT,
                                   .topScore = 3,
                                   .botScore = 3,
                                   .topRecord = 9,
                                   .botRecord = 7,
                                   .nextRoundNo = 2,
                                   .nextMatchNo = 1},
         false);
    EXPECT_TRUE(own->isMatchEnd());
    EXPECT_EQ(own->topRecord, 9);
    EXPECT_TRUE(champ().userInfo->isMatchEnd);
    EXPECT_EQ(champ().userInfo->roundNo, 2);
    EXPECT_TRUE(final->isUserMatch);

    Net::E_CHAMP_TOURNAMENT_UPDATE next{.roundNo = 2, .remainSec = 600, .seeds = {{kim, 2, 1}, {mina, 2, 3}}};
    next.matches = {Match(2, 1, 1, 3)};
    next.startDate = DateTime::Of(2026, 5, 4);
    Hear(next, false);
    champ().roomInfo->timeTables.Add(3, DateTime::Of(2026, 5, 8));
    next.startDate = DateTime::Of(2026, 5, 5);
    Hear(next, false);
    EXPECT_FALSE(champ().userInfo->isMatchEnd);
    EXPECT_EQ(champ().schedule.FindMatch(2, 1), final) << "who shows the match sees its new values";
    EXPECT_EQ(champ().schedule.FindMatch(1, 1), own) << "earlier rounds stay";
    EXPECT_EQ(champ().roomInfo->timeTables.Get(2).day(), 5);
    EXPECT_EQ(champ().roomInfo->timeTables.Get(3).day(), 9) << "what follows moves with it";
}

TEST_F(Cups, WhoLeavesIsToldWhatHeLeft) {
    EnterRoom();
    Start();
    Hear(Net::A_CHAMP_QUIT{11, 500});
    EXPECT_EQ(champ().memberList.Count(), 3) << "he hasn't asked to leave";

    Packet::Lock(Net::R_CHAMP_QUIT::id);
    const Bytes goodbye = BytesOf(Net::A_CHAMP_QUIT{11, 500}, 0);
    PacketRead packet(goodbye, Net::A_CHAMP_QUIT::id, +SERVER_TYPE::CHAMPSERVER);
    ChampionshipQuit quit;
    Net::GProtocol::OnRecv_A_CHAMP_QUIT(packet, quit);
    EXPECT_EQ(quit.roomName, "Sunday cup");
    EXPECT_EQ(quit.enemyInfo->accountID, oskar);
    EXPECT_EQ(quit.roundOf, 4);
    EXPECT_EQ(quit.rewardItem.itemCount, 500);
    EXPECT_FALSE(champ().isJoinRoom());
    EXPECT_EQ(champ().memberList.Count(), 0);
}

TEST_F(Cups, AMatchIsFoundInTheBracket) {
    EnterRoom();
    Start();
    Hear(Net::E_MATCH_MATCHING_CHAMP{77, 4, 2, "127.0.0.1", 1}, false);
    EXPECT_EQ(champ().matchID, 0) << "no such match";
    Hear(Net::E_MATCH_MATCHING_CHAMP{78, 1, 1, "127.0.0.1", 1}, false);
    EXPECT_EQ(champ().matchID, 78);
    EXPECT_EQ(champ().currMatch, champ().schedule.FindMatch(1, 1));
    EXPECT_EQ(champ().currMatch->matchState, MatchState::Playing);
    champ().ExitRoom();
    EXPECT_FALSE(champ().currMatch) << "the next room begins without one";
}

TEST_F(Cups, ARoomThatIsGoneIsLeft) {
    ASSERT_TRUE(Found());
    EnterRoom();
    Net::Request(Net::R_CHAMP_SERVER_CONFIG());
    EXPECT_EQ(Code(Net::A_CHAMP_SERVER_CONFIG::id), Net::ReturnCode::E_CHAMP_NOT_EXISTS);
    EXPECT_FALSE(champ().isJoinRoom());

    champ().joinInfo = {.officialID = 31, .isRoomEnter = true};
    Net::Request(Net::R_CHAMP_OFFICIAL_ENTER());
    EXPECT_EQ(Code(Net::A_CHAMP_OFFICIAL_ENTER::id), Net::ReturnCode::E_CHAMP_NOT_EXISTS);
    EXPECT_FALSE(champ().isJoinRoom());
}

TEST_F(Cups, WhoHasLeftAnOfficialRoomMeanwhileStaysOut) {
    Packet::Lock(Net::R_CHAMP_OFFICIAL_ENTER::id);
    Net::A_CHAMP_OFFICIAL_ENTER told;
    told.officialID = 31;
    told.roomID = 7;
    told.champState = +ChampState::Tournament;
    Hear(told);
    EXPECT_TRUE(champ().isOfficialTournament());
    EXPECT_FALSE(champ().joinInfo.isRoomEnter);
    EXPECT_FALSE(Packet::IsLock(Net::R_CHAMP_SERVER_CONFIG::id)) << "the way to its room";
}

TEST_F(Cups, ATournamentThatBeginsWhileHeAsksOfItsTryoutsIsAskedFor) {
    ASSERT_TRUE(Found());
    Net::A_CHAMP_PRELIMINARY_INFO told;
    told.head.officialID = 31;
    told.head.champState = +ChampState::Tournament;
    Packet::Lock(Net::R_CHAMP_PRELIMINARY_INFO::id);
    Hear(told);
    EXPECT_EQ(Code(Net::A_CHAMP_OFFICIAL_ENTER::id), Net::ReturnCode::E_CHAMP_NOT_EXISTS) << "the service knows none";
}

TEST_F(Cups, WhoKnowsHowItEndedAsksNoMore) {
    EnterRoom();
    Hear(Net::A_CHAMP_TOURNAMENT_REWARD());
    EXPECT_FALSE(champ().isJoinRoom());
    for (bool goesOn : {true, false}) {
        champ().joinInfo = {.officialID = 31};
        Packet::Lock(Net::R_CHAMP_PRELIMINARY_RESULT::id);
        Hear(Net::A_CHAMP_PRELIMINARY_RESULT{{.isTournament = goesOn}});
        EXPECT_EQ(champ().isJoinRoom(), goesOn);
    }
}

TEST_F(Cups, ItsMatchIsDescribedAndPaid) {
    champ().roomInfo->champState = ChampState::Tryout;
    GameData::OnMatchMode(champ().matchMgr, Match::GameMode::Championship, Match::GameSubMode::Championship_Official);
    Hear(TwoClubs(kim, oskar), false);
    const auto& match = *champ().matchMgr;
    EXPECT_EQ(match.moduleType, Match::PlayModuleType::NetPlay);
    EXPECT_EQ(match.userTeamInfo()->fieldType, FieldType::Away);
    EXPECT_TRUE(match.gameContents.isChampPreMatch);

    using enum Match::GameReward::Type;
    Net::E_NETWORKMATCH_MATCH_END_CHAMP_PRELIMINARY paid{
        .rewards = {{uint8_t(ChampPreliminaryPoint_Result), 3}}, .accountExp = 90, .tryoutPoint = 12};
    Hear(paid, false);
    EXPECT_TRUE(match.gameReward.isValid);
    EXPECT_EQ(match.gameReward.GetReward(ChampPreliminaryPoint_Add), 3);
    EXPECT_EQ(match.gameReward.GetReward(ChampPreliminaryPoint_Remain), 12);
    EXPECT_EQ(champ().userInfo->tryoutPoint, 12);
}

TEST_F(Cups, OfficialOnesAreListedWhileTheyRun) {
    champ().joinInfo = {.officialID = 31};
    Net::A_CHAMP_OFFICIAL_INFO told{.winCount = 2, .tryoutPoint = 6};
    for (auto state : {ChampState::End, ChampState::Tryout, ChampState::None, ChampState::Wait}) {
        auto& room = told.rooms.emplace_back();
        room.head.officialID = 29 + int(told.rooms.size());
        room.head.champState = uint8_t(state);
        room.remainSec = 100;
    }
    Hear(told);
    ASSERT_EQ(champ().roomList.Count(), 2);
    EXPECT_TRUE(champ().roomList.Get(0)->isJoinRoom);
    EXPECT_GT(champ().roomList.Get(0)->remainSec(), 102) << "who asks again at its end finds that it has ended";
    EXPECT_EQ(champ().userInfo->tryoutPoint, 6);

    Net::A_CHAMP_PRELIMINARY_INFO tryout{.winCount = 3, .basePoint = 10, .tryoutPoint = 12, .tryoutRank = 2};
    tryout.head.officialID = 31;
    tryout.ranking.ranks = {{oskar, 15, 1, 5}, {kim, 12, 2, 3}};
    tryout.ranking.users = {{mina, 0, "Mina"}, {kim, 0, "Kim"}};
    Packet::Lock(Net::R_CHAMP_PRELIMINARY_INFO::id);
    Hear(tryout);
    EXPECT_EQ(champ().roomInfo, champ().roomList.Get(0));
    EXPECT_EQ(champ().memberList.Count(), 2);
    EXPECT_EQ(champ().userInfo, champ().memberList.Get(1));
    EXPECT_EQ(champ().userInfo->accountName, "Kim");
    EXPECT_EQ(champ().userInfo->tryoutPointDiff, -2);
}

TEST_F(Cups, ALookAtTheOfficialOnesKeepsHisPlaceInARoom) {
    EnterRoom();
    Start();
    Hear(Net::A_CHAMP_OFFICIAL_INFO());
    EXPECT_EQ(champ().userInfo->seedNo, 1);
    EXPECT_EQ(champ().userInfo, champ().memberList.Find(kim));
}

TEST_F(Cups, ASearchThatFindsNothingLeavesTheRoomsThatHeSees) {
    Net::A_CHAMP_DEFAULT_LIST all{.startIndex = 1, .maxCount = 1};
    all.rooms.emplace_back().summary.roomID = 4;
    Hear(all);
    Hear(Net::A_CHAMP_SEARCH{.startIndex = 1});
    ASSERT_TRUE(champ().roomList.Find(4)) << "he can still enter it";
    Net::A_CHAMP_SEARCH found{.startIndex = 1, .maxCount = 1};
    found.rooms.emplace_back().summary.roomID = 6;
    Hear(found);
    EXPECT_FALSE(champ().roomList.Find(4));
    EXPECT_TRUE(champ().roomList.Find(6));
}

TEST_F(Cups, ARosterIsJudgedByTheLimitsOfItsRoom) {
    Shared<Roster> roster;
    QuickMatch::Utility::MakeRoster(3, roster);
    Limit limits;
    std::map<Limit::Type, bool> results;
    EXPECT_TRUE(Utility::JudgeMyClubLimit(roster, limits, results));
    EXPECT_THAT(results, IsEmpty());
    EXPECT_FALSE(Utility::JudgeMyClubLimit({}, limits, results));

    using enum Limit::Type;
    for (auto& condition : ChampionshipLineupConditionTBL::GetDatas())
        limits.Add(Limit::Type(condition.conditionType), condition.TID);
    const auto standing = Utility::GetLimitUserData(limits, *roster);
    const bool isWithin = Utility::JudgeMyClubLimit(roster, limits, results);
    ASSERT_EQ(results.size(), 3);
    EXPECT_EQ(results[Roster_CardOvr], standing.validOVR <= standing.maxlimitOVR);
    EXPECT_EQ(results[Roster_CardKind],
              standing.minlimitKind <= standing.validKind && standing.validKind <= standing.maxlimitKind);
    EXPECT_EQ(isWithin, results[Roster_AvgOvr] && results[Roster_CardOvr] && results[Roster_CardKind]);
    EXPECT_GT(standing.avgOVR, 0);
}
}  // namespace Championship
