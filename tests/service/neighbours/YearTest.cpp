#include <set>

#include "cards/records/PitcherRecord.h"
#include "facts/missions/AchievementTables.h"
#include "protocol/packets/AchievementPackets.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/NoticePackets.h"
#include "protocol/packets/ProfilePackets.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "service/account/Names.h"
#include "service/challenge/Contest.h"
#include "service/ladder/Rankings.h"
#include "service/lobby/Announcements.h"
#include "service/market/Listings.h"
#include "service/neighbours/Career.h"
#include "service/neighbours/Deeds.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/PassedTime.h"
#include "tests/club/ladder/Ladder.h"

using MyClub::LadderRankType;

namespace {
// What somebody sees who looks at the neighbours on some day.
struct Look {
    std::vector<int> standings, sluggers;                 // the best of the highlight ladder
    std::vector<int> rankers;                             // of the challenge
    std::map<int, std::pair<int, int>> records, monthly;  // of the hall of fame: who, and how often
    int achievements = 0, experience = 0;                 // of all neighbours together
    std::pair<std::string, int> news;                     // whose club has which card
};

struct NeighboursYear : WithLadder {
    static constexpr int64_t day = 24 * 3600, ahead = 700 * day;  // in seconds
    std::vector<Net::E_BROADCAST_MESSAGE> news;

    void SetUp() override {
        WithLadder::SetUp();
        Listen(news);
    }
    int64_t Experience() {
        int64_t sum = 0;
        for (auto& who : Service::NeighbourTBL::GetDatas())
            sum += Service::Neighbours::Career::Of(store, who.accountID).ExperienceAt(Clock::Now());
        return sum;
    }
    std::vector<int> Best(LadderRankType by) {
        std::vector<int> best;
        const auto page = Ask<Net::A_VERSUS_USER_TOP_RANK>(Net::R_VERSUS_USER_TOP_RANK{uint8_t(by), 4, 1});
        for (size_t place = 0; place < 3; ++place) best.push_back(page.users.at(place).userKey);
        return best;
    }
    std::map<int, std::pair<int, int>> Records(Hof::RecordType type) {
        std::map<int, std::pair<int, int>> records;
        std::set<int> pages;
        for (auto& record : MissionHofTBL::GetDatas()) pages.insert(record.subCategory);
        for (int page : pages)
            for (auto& each : Ask<Net::A_MISSION_HOF>(Net::R_MISSION_HOF{page, int(type)}).others.hofItems)
                records[each.achievementGroupTID] = {each.accountID, each.record};
        return records;
    }
    // Of the neighbours' clubs. Whoever looks at the one that the ticker names finds the card there.
    Net::E_BROADCAST_MESSAGE HearNews() {
        const size_t before = news.size();
        Service::HearOfNeighbours(*server->Find(account()));
        EXPECT_TRUE(Until([&] { return news.size() > before; }));
        const auto latest = news.at(news.size() - 1);
        const auto who = std::ranges::find(Service::NeighbourTBL::GetDatas(), latest.name, [this](auto& neighbour) {
            return Service::Names::Of(store, neighbour.accountID);
        });
        const auto lineup = Ask<Net::A_VERSUS_USER_LINEUP>(Net::R_VERSUS_USER_LINEUP{who->accountID});
        const auto card = std::ranges::find(lineup.cards, latest.cardTID, [](auto& each) { return each.cardTID; });
        const bool hasCard = card != lineup.cards.end();
        EXPECT_TRUE(hasCard) << latest.name << " has no card " << latest.cardTID;
        if (hasCard && latest.broadcastType == +Service::CardNews::Enhanced) {
            EXPECT_EQ(card->enhanceCount, latest.count);
        }
        return latest;
    }
    Look LookAround() {
        Look seen{Best(LadderRankType::Point), Best(LadderRankType::Homerun)};
        for (auto& ranker : Ask<Net::A_RANKBREAKER_LIST>(Net::R_RANKBREAKER_LIST()).rankers)
            seen.rankers.push_back(ranker.user.accountID);
        seen.records = Records(Hof::RecordType::Total);
        seen.monthly = Records(Hof::RecordType::PrevSeason);
        for (auto& who : Service::NeighbourTBL::GetDatas()) {
            const auto profile = Ask<Net::A_ACCOUNT_GAMEINFO>(Net::R_ACCOUNT_GAMEINFO{who.accountID});
            seen.achievements += profile.achievementCompleteCount;
            seen.experience += int(profile.accountExp);
        }
        const auto heard = HearNews();
        seen.news = {heard.name, heard.cardTID};
        return seen;
    }

    // All that his profile tells, by the record of the hall of fame that it may be.
    using Past = std::map<int, int>;
    Past ProfileOf(int account) {
        constexpr int matches = 5, strikeOuts = 7, wins = 10;
        Past past;
        auto add = [&](const Net::PlayCounters& pitcher) {
            past[matches] += pitcher[+PitcherRecordType::Game];
            past[wins] += pitcher[+PitcherRecordType::Win];
            past[strikeOuts] += pitcher[+PitcherRecordType::PStrikeOut];
        };
        add(Ask<Net::A_ACCOUNT_PLAYPATTERN_MYCLUB>(Net::R_ACCOUNT_PLAYPATTERN_MYCLUB{account}).pitcher);
        const auto quick = Ask<Net::A_ACCOUNT_PLAYPATTERN_QUICKMATCH>(Net::R_ACCOUNT_PLAYPATTERN_QUICKMATCH{account});
        for (auto& kind : quick.pitchers) add(kind.value);
        const auto board = Ask<Net::A_ACCOUNT_PLAYBOARD_QUICKMATCH>(Net::R_ACCOUNT_PLAYBOARD_QUICKMATCH{account});
        for (size_t kind = 0; auto& tally : board.tallies)
            EXPECT_EQ(tally.win, quick.pitchers.at(kind++).value[+PitcherRecordType::Win]);
        return past;
    }
    // Since the week in which they moved in.
    static void CompareLadders(Service::Session& player, int account) {
        using namespace Service;
        const DateTime monday = DateTime::Of(2026, 5, 11);
        const Neighbours::Deeds deeds(player, monday);
        for (auto ladder : Ladder::ladders) {
            int won = 0;
            for (auto season = Ladder::Now(player); season.week.number >= Neighbours::Week::At(monday).number;
                 season = Ladder::Before(season))
                won += Ladder::StandingOf(player, account, ladder, season).win;
            EXPECT_EQ(deeds.Of(account, MissionType::WinOnLadder, +ladder), won);
        }
    }
    // Quick matches of the last 90 days, as the statistics of teams tell them and as the neighbours do.
    int TeamsWon() {
        int won = 0;
        for (auto& team : Ask<Net::A_QUICKMATCH_RECORDS>(Net::R_QUICKMATCH_RECORDS()).everybody) won += team.tally.win;
        return won;
    }
    static int NeighboursWon(Service::Session& player) {
        const Service::Neighbours::Deeds deeds(player, Clock::Now() - TimeSpan::FromDays(90));
        int won = 0;
        for (auto& who : Service::NeighbourTBL::GetDatas())
            won += deeds.Of(who.accountID, MissionType::WinMatch, +MissionMatchKind::Quick);
        return won;
    }
};
}  // namespace

TEST_F(NeighboursYear, GoesOnWhetherSomebodyLooksOrNot) {
    std::vector<Look> looks;
    for (int today = 1; int day : {1, 30, 90, 365}) {
        SCOPED_TRACE(day);
        Wait((day - std::exchange(today, day)) * 24 * 3600);
        const Look now = LookAround();
        for (auto& before : looks) {
            EXPECT_NE(now.standings, before.standings);
            EXPECT_NE(now.sluggers, before.sluggers);
            EXPECT_NE(now.rankers, before.rankers);
            EXPECT_NE(now.monthly, before.monthly);
            EXPECT_NE(now.news, before.news);
            EXPECT_GT(now.achievements, before.achievements);
            EXPECT_GT(now.experience, before.experience);
            for (auto& [record, held] : before.records) EXPECT_GT(now.records.at(record).second, held.second);
        }
        looks.push_back(now);
    }
    int changed = 0;
    for (auto& [record, held] : looks.front().records) changed += looks.back().records.at(record).first != held.first;
    EXPECT_GT(changed, 0) << "somebody has lost his record";
}

TEST_F(NeighboursYear, GoesOnWhateverTheClockSaidOnTheFirstDay) {
    const int64_t atFirst = Experience();
    Service::NotePassedTime(store);
    // The clock alone is put right: no time has passed.
    Wait(-ahead);
    store.Run("UPDATE passedTime SET runFor = runFor - ?1, clock = clock - ?1", ahead);
    const int64_t now = Experience();
    EXPECT_NEAR(double(now), double(atFirst), double(atFirst) / 10);
    Wait(90 * day);
    const int64_t later = Experience();
    EXPECT_GT(later, now + now / 10);
    Wait(ahead);
    EXPECT_GT(Experience(), later) << "the clock has come to that day";
}

TEST_F(NeighboursYear, IsNoLongerAfterAVisitWithAWrongClock) {
    const int64_t atFirst = Experience();
    for (const int64_t by : {ahead, -ahead}) {
        Service::NotePassedTime(store);
        store.Run("UPDATE passedTime SET run = 'an earlier one'");
        Wait(double(by));
        Experience();
    }
    EXPECT_EQ(Experience(), atFirst);
}

// Whatever tells of a neighbour tells the same.
TEST_F(NeighboursYear, AgreesWithItself) {
    Place();
    for (int today = 1; int day : {1, 30, 90, 365}) {
        SCOPED_TRACE(day);
        Wait((day - std::exchange(today, day)) * 24 * 3600);
        Play(1, 5);  // what somebody wins from a player counts, too
        Past best;
        for (auto& who : Service::NeighbourTBL::GetDatas()) {
            SCOPED_TRACE(who.name);
            const Past past = ProfileOf(who.accountID);
            for (auto& [record, count] : past) best[record] = std::max(best[record], count);
            server->As(account(), [&](Service::Session& player) { CompareLadders(player, who.accountID); });
        }
        const auto hall = Records(Hof::RecordType::Total);
        for (auto& [record, count] : best) EXPECT_EQ(hall.at(record).second, count) << record;
        const int won = TeamsWon();
        server->As(account(), [&](Service::Session& player) { EXPECT_EQ(NeighboursWon(player), won); });

        const int first = Best(LadderRankType::Point)[0];
        const auto profile = Ask<Net::A_ACCOUNT_PLAYBOARD_MYCLUB>(Net::R_ACCOUNT_PLAYBOARD_MYCLUB{first});
        EXPECT_EQ(profile.ladders.at(1).rank, 1);
        const auto lineup = Ask<Net::A_VERSUS_USER_LINEUP>(Net::R_VERSUS_USER_LINEUP{first});
        EXPECT_FALSE(lineup.staff.empty() || lineup.teamDecks.empty()) << "the first of the ladder leaves nothing out";
        EXPECT_GT(lineup.ladders.at(1).prevRank, 0);
        EXPECT_EQ(lineup.ladders.at(1).winPoint, profile.ladders.at(1).rankPoint);
        EXPECT_EQ(lineup.accountExp, Ask<Net::A_ACCOUNT_GAMEINFO>(Net::R_ACCOUNT_GAMEINFO{first}).accountExp);
    }
}

// Who was the ranker of a day, and who challenged him.
TEST_F(NeighboursYear, HasPlayedWhatTheChallengeShows) {
    Ask<Net::A_RANKBREAKER_LIST>(Net::R_RANKBREAKER_LIST());
    Wait(16 * 24 * 3600);
    server->As(account(), [](Service::Session& player) {
        using namespace Service;
        const auto now = Service::Challenge::Now(player);
        std::map<int, int> challenged, wasChallenged;
        for (int season = 1; season <= now.number; ++season)
            for (auto& ranker : Service::Challenge::RankersOf(player, season))
                for (auto& each : Service::Challenge::Contest::Of(player, ranker).challengers) {
                    challenged[each.account] += each.matches;
                    wasChallenged[ranker.account] += each.matches;
                }
        const DateTime first = now.begin() - TimeSpan::FromDays((now.number - 1) * 7);
        const Neighbours::Deeds deeds(player, first);
        for (auto& who : NeighbourTBL::GetDatas()) {
            EXPECT_EQ(deeds.Of(who.accountID, MissionType::ChallengeRanker), challenged[who.accountID]) << who.name;
            EXPECT_EQ(deeds.Played(who.accountID, Neighbours::Mode::AsRanker).games(), wasChallenged[who.accountID]);
        }
    });
}

TEST_F(NeighboursYear, HasNewsThatAreTrue) {
    constexpr int hearings = 40;
    std::set<int> cards;
    int raised = 0, bought = 0;
    for (int heard = 0; heard < hearings; ++heard) {
        Wait(5 * 3600);
        Service::Market::Now(*server->Find(account()));
        const auto latest = HearNews();
        cards.insert(latest.cardTID);
        raised += latest.broadcastType == +Service::CardNews::Enhanced;
        bought += latest.broadcastType == +Service::CardNews::Won && latest.amount > 0;
    }
    EXPECT_GT(cards.size(), 20u);
    EXPECT_GT(raised, 0);
    EXPECT_GT(bought, 0) << "some are won in the auction";
}
