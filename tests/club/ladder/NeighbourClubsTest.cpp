#include <set>

#include "cards/PlayerBase.h"
#include "cards/records/BatterRecord.h"
#include "cards/utility/StatUtility.h"
#include "service/ladder/Rivals.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourTBL.h"
#include "tests/protocol/Player.h"

using namespace Service::Neighbours;

namespace {
constexpr int64_t hour = 3600, day = 24 * hour, month = 28 * day;

struct NeighbourClubs : WithPlayer {
    const int64_t today = int64_t(DateTime::Of(2026, 12, 28, 12).toUnix());
    std::span<const Service::NeighbourData> neighbours;

    void SetUp() override {
        WithPlayer::SetUp();
        neighbours = Service::NeighbourTBL::GetDatas();
    }

    double MeanStrength(int64_t when) const {
        double sum = 0;
        for (auto& who : neighbours) sum += StrengthOf(who.accountID, when);
        return sum / double(neighbours.size());
    }
    std::set<int> Best(int64_t when) const {
        constexpr size_t podium = 3;
        std::vector<std::pair<int, int>> clubs;
        for (auto& who : neighbours) clubs.emplace_back(-StrengthOf(who.accountID, when), who.accountID);
        std::ranges::sort(clubs);
        std::set<int> best;
        for (size_t i = 0; i < podium; ++i) best.insert(clubs[i].second);
        return best;
    }
};
}  // namespace

TEST_F(NeighbourClubs, AreWholeAtAnyTime) {
    for (int64_t when : {int64_t{0}, today, today + 130 * month}) {
        std::set<int> uids;
        for (auto& who : neighbours) {
            SCOPED_TRACE(who.name);
            const Club& club = ClubOf(who.accountID, when);
            std::set<int> people;
            PlayerList lineup;
            for (auto& card : club.lineup) {
                EXPECT_TRUE(uids.insert(card.uid).second);
                people.insert(card.design()->playerTID);
                lineup.push_back(card.ToPlayer());
            }
            EXPECT_EQ(people.size(), 25u);
            EXPECT_NEAR(Manage::Utility::GetAVGOverall(lineup), club.overall, 1);
            EXPECT_EQ(club.staff.size(), 1u);
        }
    }
}

TEST_F(NeighbourClubs, HitNoMoreOftenThanTheyBat) {
    using enum BatterRecordType;
    for (auto& who : neighbours)
        for (auto& card : ClubOf(who.accountID, today).lineup) {
            if (card.isPitcher()) continue;
            const auto counters = Service::Ladder::Rivals::RecordOf(card, 1);
            BatterRecord batter;
            for (auto type : {Bat, Hit1, Hit2, Homerun, Balls}) batter.SetRecord(type, counters[size_t(type)]);
            EXPECT_LE(batter.AVG(), 1) << card.tid;
        }
}

// Others lead after a year, but nobody who begins then finds them stronger or weaker.
TEST_F(NeighbourClubs, RiseAndFallSlowly) {
    int kept = 0;
    for (auto& who : neighbours) {
        EXPECT_NEAR(StrengthOf(who.accountID, today), StrengthOf(who.accountID, today + month), 3) << who.name;
        std::set<int> cards;
        for (auto& card : ClubOf(who.accountID, today).lineup) cards.insert(card.tid);
        for (auto& card : ClubOf(who.accountID, today + month).lineup) kept += int(cards.count(card.tid));
    }
    EXPECT_NEAR(double(kept) / double(neighbours.size()), 21.5, 1)
        << "two or three of 25 are new, and the star is another one";
    for (int months : {1, 13, 130}) EXPECT_NEAR(MeanStrength(today + months * month), MeanStrength(today), 1.5);
    EXPECT_NE(Best(today), Best(today + 13 * month));
}

TEST_F(NeighbourClubs, KeepMostPlayersAsTheyWereAllYear) {
    constexpr int special = 2, best = 80;
    int ofBest = 0, clubs = 0;
    for (auto& who : neighbours) {
        const Club& club = ClubOf(who.accountID, today);
        auto isSpecial = [](auto& card) { return card.design()->cardGroupTID == special; };
        const int cards = int(std::ranges::count_if(club.lineup, isSpecial));
        EXPECT_LT(cards, 25) << who.name;
        if (club.overall >= best) {
            ofBest += cards;
            ++clubs;
        }
    }
    EXPECT_GE(ofBest, 5 * clubs) << "the best clubs have some of the better cards";
}

TEST_F(NeighbourClubs, HaveOwnersWhoComeAndGo) {
    constexpr int days = 60;
    size_t atNight = 0, inTheEvening = 0;
    const auto midnight = int64_t(Clock::Now().date().toUtc().toUnix());
    for (int64_t when = midnight; when < midnight + days * day; when += hour) {
        const auto online = Online(when);
        ASSERT_FALSE(online.empty());
        ASSERT_LT(online.size(), neighbours.size());
        for (int account : online) ASSERT_EQ(LastSeen(account, when), when);
        const int64_t local = (when - midnight) % day / hour;
        if (local == 4) atNight += online.size();
        if (local == 20) inTheEvening += online.size();
    }
    EXPECT_GT(inTheEvening, 2 * atNight);
    for (auto& who : neighbours) {
        EXPECT_GT(LastSeen(who.accountID, midnight), midnight - 30 * day) << who.name;
    }
}
