/*
 * Checks what the service writes down about a season: who may start one, which rounds it takes,
 * what it pays and what is left after a restart or a season given up. Tests play rounds through
 * the fixture or hand in a round they have altered. They then look at the store, or load the
 * league again and compare it with what the game had counted. Some write to the store directly to
 * reach a state quickly, and the game learns of that with the next Reload or Load.
 */
#include "cards/club/MyClubInfo.h"
#include "cards/growth/GrowthRules.h"
#include "cards/growth/UpgradeTables.h"
#include "facts/season/tables/SeasonRewardTables.h"
#include "facts/season/tables/SeasonScheduleTBL.h"
#include "net/Request.h"
#include "protocol/lobby/ClubBriefs.h"
#include "protocol/packets/CardPackets.h"
#include "protocol/packets/ClubBriefPackets.h"
#include "runtime/base/Clock.h"
#include "service/account/Experience.h"
#include "service/club/Staff.h"
#include "service/season/Records.h"
#include "service/season/Stamina.h"
#include "tests/club/season/Season.h"

using namespace Net::GProtocol;
using enum Net::ReturnCode;
using Service::Season::Round;

namespace {
struct SeasonBooks : WithSeason {
    void SetUp() override {
        // The clock is set before the service starts, so both begin at the same noon. Paid games
        // are counted by day, and midnight is far off.
        Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
        WithSeason::SetUp();
        ASSERT_TRUE(Found());
    }

    // All that the screens could show of the league, a line for each thing.
    static std::multiset<std::string> League() {
        // A multiset, so the order in which teams, records and games arrive doesn't matter, while
        // a record sent twice still shows as one line too many.
        std::multiset<std::string> lines;
        auto add = [&](const auto&... values) { lines.insert(((testing::PrintToString(values) + ' ') + ...)); };
        for (auto& team : league().teamMgr.teams) {
            auto& rank = *team->rankInfo;
            auto& records = team->recordInfo;
            add(team->teamTID, rank.ranking, rank.winCount, rank.drawCount, rank.loseCount, rank.winContinue,
                team->starter, records.otherRecord.winCount, records.otherRecord.loseCount);
            add(team->teamTID, records.totalRecord.batterRecords.record, records.totalRecord.pitcherRecords.record);
            for (auto& each : records.batterRecords) add("bats", each->teamTID, each->uniqueID, each->record);
            for (auto& each : records.pitcherRecords) add("throws", each->teamTID, each->uniqueID, each->record);
        }
        for (auto& game : league().pennantRace.matchSchedule.matchInfos)
            add(game->gameNo(), game->isMatchEnd, game->awayTeamScore, game->homeTeamScore, game->homePitcherUID);
        auto own = league().userTeam();
        add(own->totalResult->winCount, own->totalResult->loseCount, own->totalRecord->batterRecords.record);
        return lines;
    }
    // By hand, with so many balls in play off his bat.
    Round Won(int16_t balls = 25) {
        // The score is overwritten with one run to none for the club: at home, isHome gives
        // homeScore 1 and awayScore 0. The game's own league still has the simulated score, so
        // tests load the season again before they play the next round.
        Round round = Simulate();
        round.pattern.paths = {{.index = 0, .directions = {0, balls, 0}}};
        const bool isHome = round.game.homeTID == club().teamTID;
        round.game.homeScore = isHome;
        round.game.awayScore = !isHome;
        return round;
    }
    // total() gives 0 where sum() would give null, so a club without a row for gold can be read
    // too.
    int64_t gold() { return *store.Value<int64_t>("SELECT total(amount) FROM wallet WHERE type = ?", MoneyType::Gold); }
    int gamesKept() { return *store.Value<int>("SELECT count(*) FROM seasonGame"); }
};
}  // namespace

TEST_F(SeasonBooks, StartOneSeasonOfAnOpenLevelWithTheOwnTeam) {
    EXPECT_FALSE(Load());
    EXPECT_EQ(Last(Net::A_SEASON_INFO::id), E_SEASON_NEED_CREATE);
    EXPECT_EQ(season().loadState, SeasonLoadState::Failed);
    EXPECT_FALSE(season().isCreate());

    EXPECT_FALSE(Start(3)) << "it isn't open";
    EXPECT_FALSE(Start(99));
    OnSend_R_SEASON_START(1, club().teamTID + 1);
    EXPECT_EQ(Code(Net::A_SEASON_START::id), E_TEAMUID_IS_INVALID);

    // Starting a season has to make tired cards fresh, in the store and in the game. The Reload
    // lets the game see them tired first.
    store.Run("UPDATE card SET usedStamina = 20, fatigue = 5");
    ASSERT_TRUE(Reload());
    Service::Season::SaveLevel(session(), 1, {.playCount = 1});
    ASSERT_TRUE(Start(2));
    EXPECT_EQ(pitcher(0)->useStamina + pitcher(0)->fatigue, 0);
    EXPECT_EQ(store.Value<int>("SELECT total(usedStamina + fatigue) FROM card WHERE account > 0"), 0);
    EXPECT_EQ(league().pennantRace.maxRoundNumber(), 36);
    EXPECT_EQ(league().teamMgr.teams.size(), 10u);
    EXPECT_EQ(season().levelMgr.GetData(1).playCount, 1);
    // This level is open, but a second season can't begin beside the first.
    EXPECT_FALSE(Start(1));
    EXPECT_EQ(Last(Net::A_SEASON_START::id), E_SEASON_ALREADY_START);
}

TEST_F(SeasonBooks, ReadTheSameAfterARestart) {
    ASSERT_TRUE(Start());
    PlayRounds(7);
    const auto played = League();
    // After this the league holds nothing but the service's answers. Equal lines mean that its
    // books have all that the game counted in seven rounds.
    ASSERT_TRUE(Reload() && Load());
    EXPECT_EQ(League(), played);
    EXPECT_EQ(league().roundNumber(), 8);
    EXPECT_EQ(season().gameCount, 7);

    const auto own = *league().userTeam()->rankInfo;
    // The brief form comes by packets of its own and has to agree with the full league: seven
    // rounds played, so the eighth is next.
    OnSend_R_SEASON_BRIEF_INFO();
    ASSERT_TRUE(Answered(Net::A_SEASON_BRIEF_INFO::id));
    OnSend_R_SEASON_BRIEF_TEAM_INFO(0);
    ASSERT_TRUE(Answered(Net::A_SEASON_BRIEF_TEAM_INFO::id));
    auto& brief = club().briefSeasonInfo;
    EXPECT_EQ(std::tuple(brief.leagueRound, brief.totalWin, brief.totalLose, season().teamRankInfo->ranking),
              std::tuple(8, own.winCount, own.loseCount, own.ranking));
}

TEST_F(SeasonBooks, KeepTheCalendarWithWhichTheSeasonBegan) {
    Service::Season::SaveLevel(session(), 1, {.winCount = 1, .playCount = 1});
    ASSERT_TRUE(Start(2));
    auto clubs = [] {
        std::set<int> teams;
        for (auto& team : league().teamMgr.teams) teams.insert(team->teamTID);
        return teams;
    };
    EXPECT_EQ(league().scheduleInfo.calendar, SeasonSpecTBL::CalendarAfter(1)) << "the second season, the next year";
    const auto clubsOfToday = clubs();
    store.Run("UPDATE season SET calendar = 0");  // as one from before there were others
    ASSERT_TRUE(Load());
    EXPECT_EQ(clubs().size(), 10);
    EXPECT_NE(clubs(), clubsOfToday);
    // The service refuses games that aren't in its own round. That it takes these three shows that
    // it goes by calendar 0 as well, and not just the game.
    PlayRounds(3);
    ASSERT_TRUE(Load());
    EXPECT_EQ(league().teamRanking.teamRanks.front()->gameCount(), 3);
}

TEST_F(SeasonBooks, GoOnForACardThatIsUpgraded) {
    const int uid = batter(0)->cardUID;
    // The design has to fit the card's position, be of a person who isn't in the roster yet, and
    // have something to be upgraded to.
    auto& design = *std::ranges::find_if(PlayerTBL::GetDatas(), [](auto& each) {
        return each.mainposition == batter(0)->mainPosition() && !roster().IsDuplicate(each.playerTID) &&
               !MyClub::Growth::UpgradeOutcomes(each, MyClubPromoteData::normal).empty();
    });
    store.Run("UPDATE card SET tid = ? WHERE uid = ?", design.cardTID, uid);
    SetMoney(MoneyType::Gold, 1'000'000);
    ASSERT_TRUE(Reload() && Start());
    PlayRounds(2);
    store.Run("UPDATE card SET trainings = ? WHERE uid = ?", batter(0)->myClubInfo->training.maxCount(), uid);
    Request(Net::R_MYCLUB_CARD_UPGRADE{uid, MyClubPromoteData::normal});
    ASSERT_TRUE(Answered(Net::A_MYCLUB_CARD_UPGRADE::id));
    ASSERT_NE(batter(0)->cardTID(), design.cardTID);

    PlayRounds(2);
    // League() names a record by the card's uniqueID and not by its design. So the rounds before
    // and after the upgrade have to be found under the same ids in the game and in the service's
    // books.
    const auto played = League();
    ASSERT_TRUE(Reload() && Load());
    EXPECT_EQ(League(), played);
}

TEST_F(SeasonBooks, EndThePennantRaceWithItsLastRound) {
    ASSERT_TRUE(Start());
    PlayRounds(18);
    ASSERT_TRUE(Reload() && Load());
    auto& info = league().scheduleInfo;
    EXPECT_EQ(info.seriesType, SeriesType::PennantResult);
    EXPECT_EQ(info.pennantRaceRank, league().userTeam()->ranking());
    EXPECT_EQ(info.isHasPostSeason, info.pennantRaceRank <= 5);
    for (auto& game : league().pennantRace.matchSchedule.matchInfos) EXPECT_TRUE(game->isMatchEnd) << game->roundNumber;
    // The fixture's Book opens a game by force, but the pennant race is over and has no round to
    // take it for.
    EXPECT_THROW(Book({}), Service::Refusal);
}

TEST_F(SeasonBooks, KeepOnlyTheCareerOfASeasonThatIsGivenUp) {
    ASSERT_TRUE(Start());
    PlayRounds(2);
    OnSend_R_SEASON_DESTROY();
    ASSERT_TRUE(Answered(Net::A_SEASON_DESTROY::id));
    EXPECT_FALSE(season().isCreate());
    OnSend_R_SEASON_BRIEF_INFO();
    ASSERT_TRUE(Answered(Net::A_SEASON_BRIEF_INFO::id));
    EXPECT_FALSE(club().briefSeasonInfo.isCreate());

    ASSERT_TRUE(Start());
    auto own = league().userTeam();
    EXPECT_EQ(own->rankInfo->gameCount(), 0);
    EXPECT_TRUE(own->recordInfo.batterRecords.empty());
    EXPECT_EQ(own->totalResult->gameCount(), 2);
    // Both games have to be in the career: one game seldom brings a team more than 40 at-bats, two
    // do.
    EXPECT_GT(own->totalRecord->batterRecords.AB(), 40);
    EXPECT_EQ(season().gameCount, 2) << "the day's allowance doesn't begin anew";
}

TEST_F(SeasonBooks, RefuseARoundThatCannotBeTrue) {
    ASSERT_TRUE(Start());
    const Round played = Simulate();
    const int64_t before = gold();
    // Called without the fixture's Book, which would open a game first.
    EXPECT_THROW(Service::Season::Book(session(), played), Service::Refusal) << "no game is open";
    // Each lie spoils a fresh copy of a true round in one place, so the refusal can be put down to
    // that place.
    const std::pair<const char*, void (*)(Round&)> lies[] = {
        {"a game is missing", [](Round& round) { round.otherGames.pop_back(); }},
        {"a game twice", [](Round& round) { round.otherGames[0] = round.otherGames[1]; }},
        {"another's game as his", [](Round& round) { std::swap(round.game, round.otherGames[0]); }},
        {"the wrong host", [](Round& round) { std::swap(round.game.awayTID, round.game.homeTID); }},
        {"less than no runs", [](Round& round) { round.otherGames[0].homeScore = -1; }},
        {"a stranger's record", [](Round& round) { round.opponent.batters.push_back(round.others.batters[0]); }},
        {"a record twice", [](Round& round) { round.others.pitchers.push_back(round.others.pitchers[0]); }},
        {"a thousand hits", [](Round& round) { round.own.batters[0].values[+BatterRecordType::Hit1] = 1000; }}};
    for (auto [lie, tell] : lies) {
        Round round = played;
        tell(round);
        EXPECT_THROW(Book(round), Service::Refusal) << lie;
    }
    EXPECT_EQ(gamesKept(), 0);
    EXPECT_EQ(gold(), before);
    // The same round is taken once it is left as it was, so it was the lies that were refused, and
    // they left nothing behind. It brings five games, the player's and four others.
    Book(played);
    EXPECT_THROW(Book(played), Service::Refusal) << "the next round has other games";
    EXPECT_EQ(gamesKept(), 5);
}

TEST_F(SeasonBooks, PayTheDaysGamesAndNoMore) {
    // The farmhand goes to Storage and trains there, while the spare stays where it was given and
    // gets nothing. A third card is set 4 short of its maximum: the 15 of a game would take it 11
    // beyond, but it has to stop there.
    const int farmhand = Give(batter(2)->cardTID()), spare = Give(batter(0)->cardTID());
    store.Run("UPDATE card SET list = ? WHERE uid = ?", RosterType::Storage, farmhand);
    store.Run("UPDATE card SET exp = ? WHERE uid = ?", batter(1)->myClubInfo->training.maxExp() - 4,
              batter(1)->cardUID);
    Service::Staff::Sign(session(), MyClub::StaffKind::Farm, 3, 3600);  // 30 % more
    ASSERT_TRUE(Start());
    auto expOf = [&](int uid) { return Service::Cards::Find(session(), uid).growth.exp; };
    auto next = [&] {
        const int64_t before = gold();
        Book(Won());
        EXPECT_TRUE(Load());
        return gold() - before;
    };

    auto pay = SeasonResultGameTBL::GetData(1, 0, SeasonResultGameData::win);
    EXPECT_EQ(next(), pay->goldValue);
    EXPECT_EQ(Service::Experience::Of(session()), pay->expValue);
    // A card that plays gets 15. The farmhand's 13 are 10 and the staff's 30 %.
    EXPECT_EQ(std::tuple(expOf(batter(0)->cardUID), expOf(farmhand), expOf(spare)), std::tuple(15, 13, 0));
    EXPECT_EQ(expOf(batter(1)->cardUID), batter(1)->myClubInfo->training.maxExp());

    // With the day's paid games used up a round is still booked, but it brings neither gold nor
    // exp.
    store.Run("UPDATE daily SET times = ? WHERE thing = 'PaidGame'", season().maxGameCount());
    EXPECT_EQ(next(), 0);
    EXPECT_EQ(expOf(farmhand), 13);
    // Now the entry is yesterday's, so the allowance begins anew and the next game is the first of
    // its day.
    store.Run("UPDATE daily SET day = day - 1");
    EXPECT_EQ(next(), pay->goldValue);
    EXPECT_EQ(season().gameCount, 1);
}

TEST_F(SeasonBooks, PayMostForWhatHePlaysHimself) {
    ASSERT_TRUE(Start());
    auto paid = [&](int playType, int16_t balls) {
        const int64_t before = gold();
        Round round = Won(balls);
        round.playType = playType;
        Book(round);
        EXPECT_TRUE(Load());
        return gold() - before;
    };
    const int64_t byHand = paid(Net::playedByHand, 25), quick = paid(Net::playedQuickly, 0);
    EXPECT_GE(byHand, 2 * quick);
    EXPECT_EQ(paid(Net::playedBySimulation, 0), quick);
    EXPECT_EQ(paid(Net::playedByHand, 0), quick) << "the computer has played for him";
    // 5 of the 25 balls that earned byHand are a fifth, so a fifth of the difference comes on top.
    // If quick were 100 and byHand 200, this would be 120.
    EXPECT_EQ(paid(Net::playedByHand, 5), quick + (byHand - quick) / 5) << "or for the most part";
}

TEST_F(SeasonBooks, PayMoreWithMasteriesAndMostAtHome) {
    ASSERT_TRUE(Start());
    for (int list : {5, 6, 7})  // full stands, old hands and sponsors: 10 % each
        store.Run("INSERT INTO mastery (account, list, level) VALUES (?, ?, 5)", account(), list);
    const int pay = SeasonResultGameTBL::GetData(1, 0, SeasonResultGameData::win)->goldValue;
    std::set<std::pair<bool, int64_t>> percents;
    constexpr int rounds = 4;
    for (int round = 0; round < rounds; ++round) {
        const int64_t before = gold();
        const Round won = Won();
        Book(won);
        percents.emplace(won.game.homeTID == club().teamTID, (gold() - before) * 100 / pay);
        ASSERT_TRUE(Load());
    }
    // One 10 % counts everywhere and another at home only. They are added, as multiplying would
    // give 121. The four rounds have to include games at home and away, or a pair would be
    // missing.
    EXPECT_EQ(percents, (decltype(percents){{false, 110}, {true, 120}}));
    // 15 and a tenth are 16.5, which is rounded to 17 in each round. That makes 68 after four,
    // where rounding the sum would make 66.
    EXPECT_EQ(Service::Cards::Find(session(), batter(0)->cardUID).growth.exp, rounds * 17);
}

TEST_F(SeasonBooks, TireAPitcherWhoIsFreshAgainForHisNextStart) {
    ASSERT_TRUE(Start());
    auto starter = Service::Cards::Find(session(), pitcher(0)->cardUID);
    using Service::Season::Stamina::PassDay;
    // On the first day he pitches until he is spent. On the second he hands in his values
    // unchanged, and has to recover a part of them.
    PassDay(starter, {UINT8_MAX, 40});
    PassDay(starter, {starter.usedStamina, starter.fatigue});  // he has sat on the bench
    EXPECT_GT(starter.fatigue, 0);
    EXPECT_LT(starter.fatigue, 40);
    // Two days have passed already, so the loop brings them to MaxStarter, when the rotation comes
    // round to him again.
    for (int day = 2; day < MyClub::Season::MaxStarter; ++day) PassDay(starter, {});
    EXPECT_EQ(starter.usedStamina + starter.fatigue, 0);
}

TEST_F(SeasonBooks, LeaveOutTheRecordsOfCardsThatAreGone) {
    ASSERT_TRUE(Start());
    PlayRounds(1);
    using namespace Service::Season::Records;
    // These go into the service's records alone, under ids that no card of the club has. The game
    // never hears of them, so League() below is still its own count, and a record sent for one of
    // them would add a line.
    for (int gone = 5000; gone < 5300; ++gone) Add(session(), Span::PennantRace, {club().teamTID, gone, false, {9}});
    const auto played = League();
    ASSERT_TRUE(Load());
    EXPECT_EQ(League(), played);
}
