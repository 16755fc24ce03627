#include <set>

#include "cards/records/PitcherRecord.h"
#include "facts/missions/AchievementTables.h"
#include "protocol/packets/AchievementPackets.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/ProfilePackets.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "tests/club/ladder/Ladder.h"

using MyClub::LadderRankType;

namespace {
// What somebody sees who looks at the neighbours on some day.
struct Look {
    std::vector<int> standings, sluggers;                 // the best of the highlight ladder
    std::vector<int> rankers;                             // of the challenge
    std::map<int, std::pair<int, int>> records, monthly;  // of the hall of fame: who, and how often
    int achievements = 0, experience = 0;                 // of all neighbours together
};

struct NeighboursYear : WithLadder {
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
    Look LookAround() {
        Look seen{Best(LadderRankType::Point), Best(LadderRankType::Homerun)};
        for (auto& ranker : Ask<Net::A_RANKBREAKER_LIST>(Net::R_RANKBREAKER_LIST()).rankers)
            seen.rankers.push_back(ranker.user.accountID);
        seen.records = Records(Hof::RecordType::Total), seen.monthly = Records(Hof::RecordType::PrevSeason);
        for (auto& who : Service::NeighbourTBL::GetDatas()) {
            const auto profile = Ask<Net::A_ACCOUNT_GAMEINFO>(Net::R_ACCOUNT_GAMEINFO{who.accountID});
            seen.achievements += profile.achievementCompleteCount, seen.experience += int(profile.accountExp);
        }
        return seen;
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

// Whatever tells of a neighbour tells the same.
TEST_F(NeighboursYear, AgreesWithItself) {
    constexpr int strikeOuts = 7;
    for (int days : {0, 200}) {
        SCOPED_TRACE(days);
        Wait(days * 24 * 3600);
        const auto [account, count] = Records(Hof::RecordType::Total).at(strikeOuts);
        const auto club = Ask<Net::A_ACCOUNT_PLAYPATTERN_MYCLUB>(Net::R_ACCOUNT_PLAYPATTERN_MYCLUB{account});
        int thrown = club.pitcher[+PitcherRecordType::PStrikeOut];
        for (auto& kind :
             Ask<Net::A_ACCOUNT_PLAYPATTERN_QUICKMATCH>(Net::R_ACCOUNT_PLAYPATTERN_QUICKMATCH{account}).pitchers)
            thrown += kind.value[+PitcherRecordType::PStrikeOut];
        EXPECT_EQ(thrown, count);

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
