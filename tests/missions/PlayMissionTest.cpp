#include "facts/match/PlayTypeSettingTBL.h"
#include "facts/missions/MissionManager.h"
#include "facts/missions/play/PlayMissionAnalyst.h"
#include "facts/missions/play/PlayMissionRules.h"
#include "foundation/settings/InGameMissionDB.h"
#include "match/data/Team.h"
#include "match/missions/GameMission.h"
#include "match/missions/PlayMissionPresenter.h"
#include "match/records/PitcherDecisionRules.h"
#include "protocol/missions/PlayMissions.h"
#include "runtime/device/KeyValueStore.h"
#include "service/social/Mail.h"
#include "tests/club/season/OwnGame.h"

namespace {
struct PlayMissions : WithOwnGame {
    using Kind = Mission::Play::MissionType;
    static constexpr auto mode = Mission::Play::ContentsType::MyClubSeason;
    static constexpr int gameType = 6;
    // Of content/tables/MissionPlay.csv
    static constexpr int fiveRuns = 101, tenHits = 102, twoHits = 104, winStreak = 109, lossStreak = 110, goDeep = 119;

    void SetUp() override {
        WithOwnGame::SetUp();
        goals().Initialize();
        ASSERT_TRUE(Begin(12));
    }
    void TearDown() override {
        goals().Initialize();
        WithOwnGame::TearDown();
    }

    static PlayMissionManager& goals() { return MissionManager::Inst().playMissionMgr; }
    static auto items(Kind kind) { return PlayMissionPresenter::GetMissionItems(mode, kind); }
    static void Fill() { PlayMissionPresenter::FillMissions(mode, {Kind::Team, Kind::Record, Kind::Player}); }
    static void Refill() { PlayMissionPresenter::ResetMissions(mode), Fill(); }
    static void Set(std::initializer_list<int> tIDs, int cardUID = 0) {
        std::vector<PlayMissionItem> list;
        for (int tID : tIDs) list.emplace_back(*MissionPlayTBL::GetData(tID), 0, cardUID);
        goals().SetItems(list);
        PlayMissionPresenter::FillMissions(mode, {});
    }
    // Once the service has heard all that was sent.
    int64_t goldSent() {
        Net::GProtocol::OnSend_R_SEASON_ACTION_PLAY();
        Answered(Net::A_SEASON_ACTION_PLAY::id);
        return *store.Value<int64_t>("SELECT coalesce(sum(count), 0) FROM letter WHERE item = 1 AND type = ?",
                                     int(Service::Mail::From::Goals));
    }
    void Claim() {
        PlayMissionPresenter::EndMatch(mode);
        ASSERT_TRUE(Until([] { return goals().answersBeforeClaim == 0; }));
    }
    void EnterLobby() {
        goals().Initialize();
        Net::GProtocol::OnSend_R_MISSION_INGAME_LIST(gameType);
        ASSERT_TRUE(Answered(Net::A_MISSION_INGAME_LIST::id));
    }
    // A game in which the lead-off man has so many singles, and nobody else a hit.
    void BookSingles(int singles) {
        auto round = Simulate();
        for (auto& line : round.own.batters) {
            std::fill(&line.values[+BatterRecordType::Hit1], &line.values[+BatterRecordType::RBI], 0);
            if (line.cardTID == batter(0)->cardTID())
                line.values[+BatterRecordType::Hit1] = line.values[+BatterRecordType::Bat] = int16_t(singles);
        }
        goldSent();
        Book(round);
    }
};
}  // namespace

namespace {
// All that one side can do in so many innings, with one pitcher or with three.
Mission::Play::BoxScore BestGame(int innings, bool isAlone) {
    using enum PitcherRecordType;
    constexpr int often = 99;
    const int outs = 3 * innings;
    Mission::Play::BoxScore box{.ownScore = often, .isOver = true};
    for (int i = 0; i < Match::battingOrderCount; ++i) box.batters.emplace_back().record.fill(often);
    PitcherRecord& starter = box.pitchers.emplace_back();
    starter.AddRecord(Outs, outs), starter.AddRecord(PStrikeOut, outs), starter.AddRecord(Win, 1);
    if (isAlone) {
        starter.AddRecord(QS, Match::PitcherDecisionRules::IsQualityStart(outs, 0));
        starter.AddRecord(CG, 1), starter.AddRecord(SHO, 1);
    } else {
        box.pitchers.emplace_back().AddRecord(Hold, 1);
        box.pitchers.emplace_back().AddRecord(Save, 1);
    }
    return box;
}

bool IsWithinReach(const MissionPlayTBLData& row, int innings) {
    return std::ranges::any_of(std::array{true, false}, [&](bool isAlone) {
        const auto box = BestGame(innings, isAlone);
        const auto count = row.missionType == Mission::Play::MissionType::Player
                               ? CountOf(row.goal(), box.batters[0], box.pitchers[0])
                           : CountOf(row, box) ? CountOf(row, box)
                                               : MostOf(row.goal(), box);
        return count && Mission::Play::IsReached(row, *count);
    });
}
}  // namespace

TEST_F(PlayMissions, EveryGoalOfTheTableCanBeReachedInTheShortestMatchThatAsksForItAndHasAPrize) {
    for (auto& row : MissionPlayTBL::GetDatas()) {
        std::optional<int> shortest;
        for (auto& length : PlayTypeSettingTBL::GetDatas())
            if (length.innings >= row.leastInnings)
                shortest = std::min(shortest.value_or(length.innings), length.innings);
        ASSERT_TRUE(shortest) << row.tID << " is asked by no match";
        EXPECT_TRUE(IsWithinReach(row, std::max(*shortest, 1))) << row.tID;
        EXPECT_TRUE(MissionPlayRewardTBL::GetData(row.rewardTID)) << row.tID;
    }
}

// A club that has done all that the rows ask for, on its way up or down.
TEST_F(PlayMissions, EveryGoalOfTheTableIsAskedBySomeClub) {
    constexpr int often = 99, streak = 5;
    auto& season = *league().userTeam();
    auto& ladder = DataCenter::Inst::myClubMgr->ladders.action.record;
    season.recordInfo.totalRecord.batterRecords.record.fill(often);
    season.recordInfo.totalRecord.pitcherRecords.record.fill(often);
    for (auto* players : std::array<TeamRecord*, 2>{&season.recordInfo, &ladder.playerSeasonRecord})
        for (auto& card : DataCenter::Inst::myClubMgr->roster->GetMainRosterPlayers()) {
            players->MakeBatterRecord(card->cardUID, card->cardTID(), 0)->record.fill(often);
            players->MakePitcherRecord(card->cardUID, card->cardTID(), 0)->record.fill(often);
        }
    std::set<int> asked;
    for (bool isWinning : {true, false}) {
        season.rankInfo->winContinue = isWinning ? streak : -streak;
        ladder.rowWinCount = isWinning ? streak : 0;
        ladder.rowLoseCount = isWinning ? 0 : streak;
        for (PlayMission mission : goals().missionList) {
            mission.items.clear();
            while (auto item = PlayMissionAnalyst::Choose(mission, mission.items.size())) {
                asked.insert(item->TID());
                mission.items.push_back(*item);
            }
        }
    }
    for (auto& row : MissionPlayTBL::GetDatas()) EXPECT_TRUE(asked.contains(row.tID)) << row.tID;
}

TEST_F(PlayMissions, TheSeasonsFormChoosesTheTeamsGoal) {
    for (auto [streak, expected] : {std::pair(3, winStreak), {-3, lossStreak}}) {
        league().userTeam()->rankInfo->winContinue = streak;
        Refill();
        EXPECT_EQ(items(Kind::Team)[0].TID(), expected);
        EXPECT_FALSE(items(Kind::Team)[0].isDone()) << "the streak itself is no win";
    }
    league().userTeam()->rankInfo->winContinue = 2;
    std::set<int> seen;
    for (int i = 0; i < 30; ++i) Refill(), seen.insert(items(Kind::Team)[0].TID());
    EXPECT_GT(seen.size(), 2);
    EXPECT_FALSE(seen.contains(winStreak));

    league().userTeam()->rankInfo->winContinue = -3;
    league().scheduleInfo.seriesType = SeriesType::PostSeason_C;
    Refill();
    EXPECT_NE(items(Kind::Team)[0].TID(), lossStreak) << "no win of the post-season would end it";
}

TEST_F(PlayMissions, PlayersGoalsGoToWhoBeginsOnTheMoundAndWhoLeadsOff) {
    constexpr int turn = 3;
    league().scheduleInfo.roundNumber = 5;
    league().userTeam()->SetStarter(turn);
    const auto leadOff = batter(0);
    auto canGoDeep = [&] {
        bool isAsked = false;
        for (int i = 0; i < 40; ++i) {
            Refill();
            std::set<int> targets;
            for (auto& item : items(Kind::Player)) {
                const auto player = item.TargetPb();
                EXPECT_TRUE(player->isPitcher() ? player->pitcherIndex == turn : player == leadOff);
                targets.insert(item.targetCardUID);
                isAsked |= item.TID() == goDeep;
            }
            EXPECT_EQ(targets.size(), 2);
        }
        return isAsked;
    };
    EXPECT_FALSE(canGoDeep());
    league()
        .userTeam()
        ->recordInfo.MakeBatterRecord(leadOff->cardUID, leadOff->cardTID(), 0)
        ->AddRecord(BatterRecordType::Homerun, 2);
    EXPECT_TRUE(canGoDeep()) << "who has done it before";
}

TEST_F(PlayMissions, WhoGoesToTheBenchBeforeTheGameLosesHisGoalToOneWhoPlays) {
    Refill();
    const auto leadOff = batter(0), substitute = batter(Match::battingOrderCount);
    auto hasGoal = [](auto& card) {
        return std::ranges::count(items(Kind::Player), card->cardUID, &PlayMissionItem::targetCardUID);
    };
    ASSERT_TRUE(hasGoal(leadOff));
    std::swap(leadOff->batterIndex, substitute->batterIndex);
    Fill();
    EXPECT_FALSE(hasGoal(leadOff));
    EXPECT_TRUE(hasGoal(substitute));

    items(Kind::Player)[0].SetCount(1);
    std::swap(leadOff->batterIndex, substitute->batterIndex);
    Fill();
    EXPECT_TRUE(hasGoal(substitute)) << "the game has begun";
}

TEST_F(PlayMissions, AStarterWhoseTurnIsAnothersNowLosesHisGoalUntilTheGameHasBegun) {
    auto& roster = *DataCenter::Inst::myClubMgr->roster;
    const auto first = roster.FindCardByLineupIndex(0, true), second = roster.FindCardByLineupIndex(1, true);
    auto starterAsked = [] {
        for (auto& item : items(Kind::Player))
            if (auto player = item.TargetPb(); player->isPitcher()) return player->cardUID;
        return 0;
    };
    Refill();
    ASSERT_EQ(starterAsked(), first->cardUID);
    std::swap(first->pitcherIndex, second->pitcherIndex);
    Fill();
    EXPECT_EQ(starterAsked(), second->cardUID);
    EXPECT_NE(items(Kind::Player)[0].targetCardUID, items(Kind::Player)[1].targetCardUID);

    league().scheduleInfo.matchState = MyClub::Season::MatchState::Playing;
    std::swap(first->pitcherIndex, second->pitcherIndex);
    Fill();
    EXPECT_EQ(starterAsked(), second->cardUID) << "he is on the mound";
}

TEST_F(PlayMissions, AShortGameAsksForNothingThatNeedsALongOne) {
    constexpr int october = 7;
    std::set<int> asked[2];
    for (bool isShort : {false, true}) {
        if (isShort) {
            league().scheduleInfo.level = october;
            league().scheduleInfo.seriesType = SeriesType::PostSeason_C;
        }
        for (int i = 0; i < 100; ++i)
            for (Refill(); auto kind : {Kind::Team, Kind::Record})
                for (auto& item : items(kind)) asked[isShort].insert(item.TID());
    }
    auto needsALongOne = [](int tID) { return MissionPlayTBL::GetData(tID)->leastInnings > 0; };
    EXPECT_TRUE(std::ranges::any_of(asked[false], needsALongOne));
    EXPECT_TRUE(std::ranges::none_of(asked[true], needsALongOne));
    EXPECT_GT(asked[true].size(), 10);
}

TEST_F(PlayMissions, QuickGamesCountAsTheServiceDoesAndPayOnce) {
    const int64_t before = goldSent();
    int64_t earned = 0;
    for (int game = 0; game < 12; ++game) {
        Refill();
        ASSERT_TRUE(Open());
        PlayQuickly();
        const auto counted = PlayMissionPresenter::GetMissionItems(mode);
        ASSERT_TRUE(FinishRound());
        Claim(), Claim();
        for (auto& item : counted) {
            auto& booked = *goals().GetMissionItem(item.TID(), mode);
            EXPECT_EQ(booked.currentCount, item.currentCount) << item.TID();
            if (booked.isDone()) earned += item.reward()->itemCount;
        }
        ASSERT_EQ(goldSent() - before, earned);
    }
    EXPECT_GT(earned, 0);
}

TEST_F(PlayMissions, WhatTheGameSaysIsKeptForARestartAndPaysNothing) {
    Set({fiveRuns, tenHits});
    const int64_t before = goldSent();
    items(Kind::Record)[0].SetCount(300);
    Claim();
    EnterLobby();
    EXPECT_EQ(items(Kind::Record)[0].currentCount, 300);
    EXPECT_EQ(goldSent(), before);

    PlayMissionPresenter::ResetMissions(mode);
    Set({tenHits});
    BookSingles(9);
    Claim();
    EXPECT_EQ(items(Kind::Record)[0].currentCount, 9);
}

TEST_F(PlayMissions, AGameKilledBeforeItsClaimIsPaidInTheLobby) {
    Set({tenHits});
    BookSingles(10);
    const int64_t before = goldSent();
    EnterLobby(), EnterLobby();
    Net::GProtocol::OnSend_N_MISSION_INGAME_REWARD(gameType, {{tenHits, 0, 10}});
    EXPECT_EQ(goldSent() - before, 100);
    EXPECT_TRUE(items(Kind::Record).empty());
}

// The computer may have played it to its end, or the game was started anew since.
TEST_F(PlayMissions, ALimitHoldsOnceTheMatchIsBookedWhoeverSawItsEnd) {
    constexpr int walks = 160, runs = 161;
    auto round = Simulate();
    round.game.awayScore = round.game.homeScore = 2;
    for (auto& line : round.own.pitchers) line.values[+PitcherRecordType::Balls] = 2;
    Set({walks, runs});
    goldSent();
    Book(round);
    EXPECT_FALSE(items(Kind::Team)[0].isDone());
    Claim();
    EXPECT_TRUE(items(Kind::Team)[0].isDone()) << "two runs at most";
    EXPECT_FALSE(items(Kind::Record)[0].isDone()) << "one walk at most";
}

TEST_F(PlayMissions, APlayersGoalNeedsTheGamesWordAndHisRecord) {
    Set({twoHits}, batter(0)->cardUID);
    items(Kind::Player)[0].SetCount(2);
    PlayMissionPresenter::OnRequestUpdate();
    BookSingles(1);
    Claim();
    EXPECT_EQ(items(Kind::Player)[0].currentCount, 1);
}

TEST_F(PlayMissions, APlayerCountsFromTheStartOfEachMatchWhileTheUserPlaysHim) {
    using namespace Match;
    Set({twoHits}, batter(0)->cardUID);
    ASSERT_TRUE(Open(PlayType::Play));
    Instance::Initialize(league().matchDataMgr, {}, true);
    Team& own = Instance::gameMgr->myTeam();
    auto Hit = [&] { own.batters[0]->batterRec()->AddRecord(BatterRecordType::Hit2, 1); };
    auto Count = [&] {
        Instance::gameMgr->gameMission->Update(*Instance::gameMgr, false);
        return items(Kind::Player)[0].currentCount;
    };
    Hit();
    EXPECT_EQ(Count(), 0) << "brought along by a match that is taken up";
    Hit(), Hit();
    EXPECT_EQ(Count(), 2);
    own.controlType = ControlType::AI;
    Hit();
    EXPECT_EQ(Count(), 2);
    own.controlType = ControlType::Player;
    EXPECT_EQ(Count(), 2);

    PlayMissionPresenter::OnSucceedUpdate({gameType, {{batter(0)->cardUID, twoHits, 0}}});
    Instance::gameMgr->gameMission->Update(*Instance::gameMgr, true);
    EXPECT_EQ(items(Kind::Player)[0].currentCount, 2) << "the answer to an earlier report takes nothing away";
}

TEST_F(PlayMissions, GoWithTheirSeason) {
    Fill();
    Net::GProtocol::OnSend_R_SEASON_DESTROY();
    ASSERT_TRUE(Answered(Net::A_SEASON_DESTROY::id));
    EnterLobby();
    EXPECT_TRUE(PlayMissionPresenter::GetMissionItems(mode).empty());
}

TEST(InGameMissionDB, KeepsTwoSetsApart) {
    auto entry = [](int tID, int count, int set) {
        auto made = std::make_shared<InGameMissionDBData>();
        made->tID = tID;
        made->count = count;
        made->flag = set;
        return made;
    };
    InGameMissionDB db;
    db.Apply({entry(1, 4, 0), entry(2, 5, 0)}, 0);
    db.Apply({entry(3, 6, 1), entry(4, 7, 1), entry(5, 8, 1)}, 1);
    db.Save();
    db.OverLay(*entry(4, 9, 1), 1);
    db.Load(1);
    ASSERT_EQ(db.dicMissions.size(), 1);
    ASSERT_EQ(db.dicMissions[1].size(), 3);
    EXPECT_EQ(db.dicMissions[1][1].count, 9);
    db.Clear(1);
    db.Load();
    EXPECT_EQ(db.dicMissions[0].size(), 2);
    EXPECT_TRUE(db.dicMissions[1].empty());
    db.Clear();
    EXPECT_FALSE(KeyValueStore::Settings().Has("InGameMission_Flag_0_tID_1"));
}
