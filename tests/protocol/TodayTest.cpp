#include "cards/tables/PlayerTBL.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/missions/MissionType.h"
#include "facts/today/TodayModeTables.h"
#include "protocol/packets/TodayDetailPackets.h"
#include "protocol/packets/TodayPackets.h"
#include "protocol/today/Today.h"
#include "service/server/Day.h"
#include "service/social/Mail.h"
#include "service/today/League.h"
#include "tests/net/BytesOf.h"
#include "tests/protocol/Player.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;
using Today::LiveMatchStatus;

namespace {
// The mode's own scene, as far as it takes packets. Time goes as the test says: the 26th of May 2026 is a Tuesday.
struct TodayGames : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        net.RegistRecvCallback(SERVER_TYPE::GSERVER, [this](auto id, PacketRead& packet) { OnScene(id, packet); });
        Go(26, 12);
    }
    void TearDown() override { WithPlayer::TearDown(); }
    void Go(int day, int hour, int minute = 0) {
        const DateTime may = DateTime::Of(2026, 5, 1, hour, minute);
        Clock::SetUtcNow((may + TimeSpan::FromDays(day - 1)).toUtc());
    }

    void OnScene(uint16_t id, PacketRead& packet) {
        last = id;
        switch (id) {
            case A_TODAY_LIVE_TIME_STATUS::id: result = OnRecv_A_TODAY_LIVE_TIME_STATUS(packet); break;
            case A_TODAY_LIVE_PREDICT_MAIN::id: result = OnRecv_A_TODAY_LIVE_PREDICT_MAIN(packet); break;
            case A_TODAY_LIVE_PREDICT_TEAM_CHOICE::id: result = OnRecv_A_TODAY_LIVE_PREDICT_TEAM_CHOICE(packet); break;
            case A_TODAY_LIVE_ROSTER::id: result = OnRecv_A_TODAY_LIVE_ROSTER(packet, gameKey); break;
            case A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO::id:
                result = OnRecv_A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO(packet, gameKey, matchNumber);
                break;
            case E_TODAY_LIVE_PREDICT_HIT_RESULT::id:
                OnRecv_E_TODAY_LIVE_PREDICT_HIT_RESULT(packet, outcomes.emplace_back());
                break;
            default: GlobalProtocol::OnRecvMessage(id, packet);
        }
    }
    Net::ReturnCode Hear(uint16_t id) {
        last = {};
        EXPECT_TRUE(Until([&] { return last == id; }));
        return result.returnCode();
    }
    void LoadGames() {
        OnSend_R_TODAY_LIVE_PREDICT_MAIN();
        ASSERT_EQ(Hear(A_TODAY_LIVE_PREDICT_MAIN::id), S_SUCCESS);
    }
    LiveMatchStatus Status() {
        OnSend_R_TODAY_LIVE_TIME_STATUS();
        Hear(A_TODAY_LIVE_TIME_STATUS::id);
        return mode().state.currState;
    }
    // A reader, with what the league would say.
    template <class Body, class Reader>
    void Read(const Body& body, Reader reader) {
        const Bytes bytes = BytesOf(body, 0);
        PacketRead packet(bytes, Body::id, +SERVER_TYPE::GSERVER);
        ASSERT_TRUE(reader(packet).isOK());
    }
    DataCenter::TodayModeManager& mode() { return *DataCenter::Inst::todayMgr; }
    Today::MatchInfo& game(int number) { return *mode().live.matchMgr.Get(number); }
    int letters() {  // but those of missions, which come by themselves
        return *store.Value<int>("SELECT count(*) FROM letter WHERE type <> ?", +Service::Mail::From::Mission);
    }

    // What comes true today, and what doesn't.
    Today::LiveMatchPredictData Right(int number) { return CallOf(number, true); }
    Today::LiveMatchPredictData Wrong(int number) { return CallOf(number, false); }
    void Call(const std::vector<Today::LiveMatchPredictData>& calls) {
        OnSend_R_TODAY_LIVE_PREDICT_TEAM_CHOICE(calls);
        ASSERT_EQ(Hear(A_TODAY_LIVE_PREDICT_TEAM_CHOICE::id), S_SUCCESS);
    }

private:
    Today::LiveMatchPredictData CallOf(int number, bool isRight) {
        if (mode().live.matchMgr.isEmpty()) LoadGames();
        auto& match = game(number);
        const auto played = Service::League::Games(match.matchDate, match.matchDate + TimeSpan::FromDays(1));
        const bool isHome = played.at(size_t(number - 1)).winner() == match.home.teamGroupID;
        return {match.gameKey, number, (isHome == isRight ? match.home : match.away).teamTID};
    }

protected:
    uint16_t last{};
    Net::Result result;
    std::string gameKey;
    int matchNumber = 0;
    std::vector<Today::TodayMatchPredictResult> outcomes;
};
}  // namespace

TEST_F(TodayGames, ADayHasItsHours) {
    struct {
        int day, hour, minute;
        LiveMatchStatus status;
        int hoursLeft;
    } moments[] = {{25, 9, 0, LiveMatchStatus::Predictable, 12},    {26, 0, 0, LiveMatchStatus::Settlement, 0},
                   {26, 21, 31, LiveMatchStatus::MatchProgress, 2}, {27, 0, 9, LiveMatchStatus::Settlement, 0},
                   {27, 0, 10, LiveMatchStatus::Predictable, 21},   {32, 0, 5, LiveMatchStatus::Settlement, 0}};
    for (auto& moment : moments) {
        Go(moment.day, moment.hour, moment.minute);
        EXPECT_EQ(Status(), moment.status) << moment.day << " " << moment.hour;
        EXPECT_NEAR(mode().state.remainTimer.totalHours(), moment.hoursLeft, 1);
    }
    EXPECT_EQ(mode().state.prevState, LiveMatchStatus::Predictable);
}

TEST_F(TodayGames, TheLobbyCountsThreeAnswers) {
    auto& flags = BehaviorFlagManager::Inst();
    using enum BehaviorFlagManager::BehaviorFlag;
    flags.PutupFlag(ENTER_SCENE_MAINMENU);
    for (int i = 0; i < 8; ++i) flags.AddConditionCount(ENTER_SCENE_MAINMENU);
    OnSend_R_MAINSCENE_LIVE_TIME_STATUS();
    EXPECT_FALSE(flags.AbleToFlagLower(ENTER_SCENE_MAINMENU));
    Hear(A_MAINSCENE_DAILY_ONE_PICK::id);
    EXPECT_EQ(mode().live.matchMgr.dic.size(), 5);
    EXPECT_EQ(mode().common.todayChoice.cardTID, 0);
}

TEST_F(TodayGames, AGameIsPlayedThroughTheEvening) {
    LoadGames();
    std::set<int> clubs;
    for (auto& [key, game] : mode().live.matchMgr.dic) {
        EXPECT_EQ(game.gameStatusID, Today::GameStatus::BeforeTheGame);
        for (auto& team : {game.home, game.away}) {
            clubs.insert(team.teamTID);
            EXPECT_GT(team.startPitcherTID, 0);
            EXPECT_EQ(team.score, 0);
        }
    }
    EXPECT_EQ(clubs.size(), 10) << "each club plays once";

    int runs = 0;
    for (int hour : {21, 22, 23}) {
        Go(26, hour, 55);
        LoadGames();
        EXPECT_GE(game(1).home.score + game(1).away.score, runs);
        runs = game(1).home.score + game(1).away.score;
    }
    EXPECT_TRUE(game(1).isMatchEnd);

    OnSend_R_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO(game(1));
    ASSERT_EQ(Hear(A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO::id), S_SUCCESS);
    auto& detail = *mode().live.matchDetailInfoMgr.Get(gameKey);
    EXPECT_EQ(detail.home.liveRHEB.runs + detail.away.liveRHEB.runs, runs);
    EXPECT_GE(detail.away.liveScore.size(), 9);
    EXPECT_EQ(detail.home.nearestRecords.size(), 5);
    EXPECT_GT(detail.home.win + detail.home.lose + detail.home.draw, 100);

    OnSend_R_TODAY_LIVE_ROSTER(gameKey, 0, 0);
    ASSERT_EQ(Hear(A_TODAY_LIVE_ROSTER::id), S_SUCCESS);
    auto& players = detail.home.roster.todayModePlayers;
    ASSERT_EQ(players.size(), 10);
    EXPECT_EQ(players[0].cardTID, game(1).home.startPitcherTID);
    EXPECT_GT(players[1].liveRecord[+PlayerBaseRecord::AB], 0);
}

TEST_F(TodayGames, ARosterNeedsItsGame) {
    LoadGames();
    OnSend_R_TODAY_LIVE_ROSTER(game(1).gameKey, 0, 0);
    Hear(A_TODAY_LIVE_ROSTER::id);
    EXPECT_EQ(result.client(), 1);
    OnSend_R_TODAY_LIVE_ROSTER("../20260527-1", 0, 0);
    EXPECT_EQ(Hear(A_TODAY_LIVE_ROSTER::id), E_TODAYMODE_NOT_ONGOING_TEAM_MATCH);
}

// The 26th of May has no draw.
TEST_F(TodayGames, CallingAllRightPaysOnce) {
    EXPECT_EQ(OnSend_R_TODAY_LIVE_PREDICT_TEAM_CHOICE({}), Net::Result::Failed());
    Call({Right(1), Right(2), Wrong(3)});
    Call({Right(3), {game(4).gameKey, 4, 0}});
    LoadGames();
    EXPECT_EQ(mode().live.matchPredictMgr.predictCount(), 3);
    EXPECT_EQ(game(3).totalPredictCount(), game(2).totalPredictCount());
    EXPECT_EQ(store.Value<int>("SELECT sum(count) FROM deed WHERE type = ?", +MissionType::PredictGame), 3)
        << "each game counts once";

    Go(26, 23, 59);
    Status();
    EXPECT_EQ(letters(), 0) << "before the day is over";
    Go(27, 0, 1);
    OnSend_R_MAINSCENE_LIVE_TIME_STATUS();
    Hear(A_MAINSCENE_DAILY_ONE_PICK::id);
    EXPECT_EQ(letters(), 1) << "paid in the lobby";
    EXPECT_TRUE(outcomes.empty()) << "but told where he can see it";
    EXPECT_EQ(game(1).gameKey, "20260526-1") << "the results stay for some minutes";
    EXPECT_EQ(mode().live.matchPredictMgr.predictCount(), 3);

    Status();
    Hear(E_TODAY_LIVE_PREDICT_HIT_RESULT::id);
    for (int day : {28, 60, 26, 29}) {  // the clock is set back, too
        Go(day, 12);
        Status();
    }
    ASSERT_EQ(outcomes.size(), 1);
    EXPECT_EQ(letters(), 1);
    auto& outcome = outcomes[0];
    EXPECT_TRUE(outcome.isSuccess());
    EXPECT_EQ(outcome.results.size(), 5);
    EXPECT_EQ(outcome.hitCount(), 3);
    EXPECT_EQ(outcome.itemCount, TodayModeLivePredictRewardTBL::GetData(3)->rewardCount);
}

TEST_F(TodayGames, OneWrongCallPaysNothing) {
    Call({Right(1), Wrong(2)});
    Go(26 + 31, 12);
    Status();
    Hear(E_TODAY_LIVE_PREDICT_HIT_RESULT::id);
    EXPECT_EQ(letters(), 0);
    EXPECT_FALSE(outcomes.at(0).isSuccess());
    EXPECT_EQ(outcomes[0].hitCount(), 1);
    EXPECT_EQ(outcomes[0].predictCount(), 2);
    EXPECT_EQ(outcomes[0].itemTID, 0);
}

TEST_F(TodayGames, RainMakesACallVoid) {
    int games = 0;
    std::vector<std::pair<int, int>> rainedOff;  // days since April, and the game's number
    for (int day = 27; day < 27 + 365; ++day) {
        const DateTime date = DateTime::Of(2026, 5, 1) + TimeSpan::FromDays(day - 1);
        for (auto& game : Service::League::Games(date, date + TimeSpan::FromDays(1))) {
            ++games;
            if (game.isCalledOff()) rainedOff.push_back({day, game.number});
        }
    }
    EXPECT_NEAR(double(rainedOff.size()) / games, 0.02, 0.01);

    const auto [day, number] = rainedOff.at(0);
    const auto [otherDay, alone] = rainedOff.at(1);
    Go(day, 12);
    LoadGames();
    EXPECT_FALSE(game(number).IsMatchCancel()) << "nobody knows yet";
    const auto evening = Service::League::Games(game(number).matchDate, game(number).matchDate + TimeSpan::FromDays(1));
    const int played = std::ranges::find_if(evening, &Service::League::Game::winner)->number;
    Call({{game(number).gameKey, number, game(number).home.teamTID}, Right(played)});
    Go(day, 22);
    LoadGames();
    EXPECT_TRUE(game(number).IsMatchCancel());
    Go(otherDay, 12);
    LoadGames();
    Status();
    Hear(E_TODAY_LIVE_PREDICT_HIT_RESULT::id);
    EXPECT_EQ(letters(), 1);
    EXPECT_EQ(outcomes.at(0).predictCount(), 1);
    EXPECT_EQ(outcomes[0].itemCount, TodayModeLivePredictRewardTBL::GetData(1)->rewardCount);

    Call({{game(alone).gameKey, alone, game(alone).home.teamTID}});
    Go(otherDay + 1, 12);
    Status();
    Hear(E_TODAY_LIVE_PREDICT_HIT_RESULT::id);
    EXPECT_EQ(letters(), 1) << "nothing was right, and nothing wrong";
    EXPECT_EQ(outcomes.at(1).predictCount(), 0);
    EXPECT_TRUE(outcomes[1].results.at(alone).isCancel);
}

TEST_F(TodayGames, WhatHasBeenSeenStaysClosedWhenTheClockIsSetBack) {
    struct {
        int day, hour;                    // seen
        int callsFrom, lastClosed, open;  // days
    } looks[] = {{26, 22, 26, 26, 27}, {31, 12, 27, 30, 31}};
    for (auto& look : looks) {
        SCOPED_TRACE(look.day);
        Go(look.day, look.hour);
        LoadGames();
        for (int day : {look.callsFrom, look.lastClosed, look.open}) {
            Go(day, 12);
            LoadGames();
            EXPECT_EQ(Status(), day == look.open ? LiveMatchStatus::Predictable : LiveMatchStatus::MatchProgress);
            OnSend_R_TODAY_LIVE_PREDICT_TEAM_CHOICE({{game(1).gameKey, 1, game(1).home.teamTID}});
            EXPECT_EQ(Hear(A_TODAY_LIVE_PREDICT_TEAM_CHOICE::id),
                      day == look.open ? S_SUCCESS : E_TODAYMODE_NOT_TIME_TO_CHOOSE)
                << day;
        }
    }
}

TEST_F(TodayGames, OnlyAnOpenGameCanBeGuessed) {
    LoadGames();
    auto key = game(1).gameKey;
    int home = game(1).home.teamTID, other = game(2).home.teamTID;
    struct {
        int hour, number, team;
        Net::ReturnCode code;
    } guesses[] = {{12, 1, other, E_TODAYMODE_NOT_ONGOING_TEAM_MATCH},
                   {12, 6, home, E_TODAYMODE_NOT_ONGOING_TEAM_MATCH},
                   {22, 1, home, E_TODAYMODE_NOT_TIME_TO_CHOOSE}};
    for (auto& guess : guesses) {
        Go(26, guess.hour);
        OnSend_R_TODAY_LIVE_PREDICT_TEAM_CHOICE({{key, guess.number, guess.team}});
        EXPECT_EQ(Hear(A_TODAY_LIVE_PREDICT_TEAM_CHOICE::id), guess.code) << guess.hour << " " << guess.number;
    }
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM prediction"), 0);
}

TEST_F(TodayGames, GapsInALineupAreFilledWithWhoUsuallyPlays) {
    LoadGames();
    OnSend_R_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO(game(1));
    ASSERT_EQ(Hear(A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO::id), S_SUCCESS);
    auto usual = TodayModeLivePredictTeamLineUpTBL::GetDatas(game(1).home.teamTID);
    auto person = [&](size_t place) { return PlayerTBL::GetData(usual[place].cardTID)->playerTID; };
    int club = game(1).home.teamGroupID, pitcher = PlayerTBL::GetData(game(1).away.startPitcherTID)->playerTID;
    game(1).home.startPitcherTID = 0;

    Net::A_TODAY_LIVE_ROSTER told{gameKey};
    told.home = {{club, 11, person(4), "19"}, {club, 19, 987654, "1H"}, {club, 20, person(5), "11"}};
    told.homeBatters = {{.playerTID = 4711, .AB = 1}, {.playerTID = person(4), .AB = 77}};
    told.away = {{game(1).away.teamGroupID, 10, pitcher, "11"}};
    told.awayPitchers = {{.playerTID = pitcher, .P_BB = 3, .hitByPitch = 2}};
    Read(told, [&](auto& packet) { return OnRecv_A_TODAY_LIVE_ROSTER(packet, gameKey); });

    auto& detail = *mode().live.matchDetailInfoMgr.Get(gameKey);
    for (auto* side : {&detail.home, &detail.away}) {
        std::set<int> turns, persons;
        std::set<PlayerPosition> positions;
        for (auto& player : side->roster.todayModePlayers) {
            EXPECT_GT(player.cardTID, 0);
            turns.insert(player.turn);
            persons.insert(player.playerTID);
            positions.insert(player.playerPosition);
        }
        EXPECT_EQ(side->roster.todayModePlayers.size(), 10);
        EXPECT_EQ(turns, (std::set{10, 11, 12, 13, 14, 15, 16, 17, 18, 19}));
        EXPECT_EQ(persons.size(), 10);
        EXPECT_EQ(positions.size(), 10);
    }
    EXPECT_EQ(detail.home.roster.GetPlayerByTurn(11)->liveRecord[+PlayerBaseRecord::AB], 77);
    EXPECT_EQ(detail.home.roster.GetPlayerByTurn(19)->playerTID, person(0)) << "in place of one without a card";
    EXPECT_EQ(detail.away.roster.GetPlayerByTurn(10)->liveRecord[+PlayerBaseRecord::BSD], 5);
}

TEST_F(TodayGames, OnlyThePickOfTheServicesDayIsTodays) {
    Status();
    auto& card = PlayerTBL::GetDatas().back();
    Net::A_TODAY_LIVE_ONE_PICK_MAIN week{{12, {{DateTime::Of(2026, 5, 25), card.playerTID, 4, 0, false}}}};
    Read(week, OnRecv_A_TODAY_LIVE_ONE_PICK_MAIN);
    EXPECT_EQ(mode().common.todayChoice.playerTID, 0);
    week.picks.push_back({DateTime::Of(2026, 5, 26), card.playerTID, 3, 0, true});
    Read(week, OnRecv_A_TODAY_LIVE_ONE_PICK_MAIN);
    EXPECT_EQ(mode().common.todayChoice.playerTID, card.playerTID);
    EXPECT_EQ(mode().common.choiceList.size(), 2);
    EXPECT_EQ(mode().pick.userPoint, 7);
}
