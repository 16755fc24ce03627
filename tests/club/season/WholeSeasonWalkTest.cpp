/*
 * Plays a season with a strong club and one with a weak club, then reads titles, deeds and spent
 * tickets from the store. SetUp plays the script for a new club and fixes the stock of tickets.
 * Each test then changes the cards by SQL and plays its own script, so the strength has to be set
 * before that second Play.
 */
#include <set>

#include "cards/tables/PlayerStatTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "facts/missions/MissionType.h"
#include "foundation/tables/AppTables.h"
#include "tests/Walk.h"

struct WholeSeasonWalk : Walk {
    static constexpr int quickTicket = 14, tickets = 40, games = 18;

    static void SetUpTestSuite() { AppTables::Initialize(); }
    void SetUp() override {
        ASSERT_TRUE(Play("season/new-club", "--seed 1"));
        // A known stock makes the tickets spent a plain subtraction, and 40 leaves room for a
        // post-season after the 18 games.
        Store().Run("UPDATE item SET count = ? WHERE tid = ?", tickets, quickTicket);
    }
    // total() gives 0 where sum() would give NULL, so a deed without a row counts as 0.
    int Deeds(MissionType type) { return *Store().Value<int>("SELECT total(count) FROM deed WHERE type = ?", +type); }
    int TicketsSpent() { return tickets - *Store().Value<int>("SELECT count FROM item WHERE tid = ?", quickTicket); }
    int Titles() { return *Store().Value<int>("SELECT won FROM seasonLevel WHERE level = 1 AND played = 1"); }

    static bool Pitches(const PlayerData& design) { return design.mainposition >= PlayerPosition::SP; }
    // Adds two stats for a pitcher but three for a batter, so sums compare only within one kind.
    // TakeTheWeakest keeps the kinds apart when it picks.
    static int Skill(const PlayerData* design) {
        using enum PlayerStat;
        auto& of = PlayerStatTBL::GetData(design->cardTID)->stats;
        return Pitches(*design) ? of[+P_Control] + of[+P_BallPower] : of[+B_Contact] + of[+B_Power] + of[+B_BattingEye];
    }
    // The league's worst bats and arms, whatever their positions, each man once.
    void TakeTheWeakest() {
        std::vector<const PlayerData*> designs;
        for (auto& design : PlayerTBL::GetDatas()) designs.push_back(&design);
        // Stable, so that equal designs stay in table order and the same men are picked in every
        // run.
        std::ranges::stable_sort(designs, {}, Skill);
        auto store = Store();
        std::set<int> people;
        // Card uids have to run from 1 without a gap, as the loop ends at the first uid that has
        // no row.
        for (int UID = 1; auto TID = store.Value<int>("SELECT tid FROM card WHERE uid = ?", UID); ++UID) {
            // The insert stands behind the && so that a man is marked as taken only if his kind
            // fits. His other designs are then passed over. The table must hold enough different
            // people of each kind for all the cards.
            auto weakest = std::ranges::find_if(designs, [&](auto* design) {
                return Pitches(*design) == Pitches(*PlayerTBL::GetData(*TID)) &&
                       people.insert(design->playerTID).second;
            });
            store.Run("UPDATE card SET tid = ? WHERE uid = ?", (*weakest)->cardTID, UID);
        }
    }
};

TEST_F(WholeSeasonWalk, AStrongClubTakesTheTitleAndGoesUp) {
    // Two characters for each detail stat: 55 read as hexadecimal is 85.
    Store().Run("UPDATE card SET trained = ?", std::string(2 * +PlayerDetailStat::Max, '5'));  // 85 more of everything
    ASSERT_TRUE(Play("season/to-the-title", "--seed 1"));
    EXPECT_EQ(Titles(), 1);
    EXPECT_EQ(Deeds(MissionType::WinTitle), 1);
    EXPECT_GE(Deeds(MissionType::PlayMatch), games + 3) << "who was first begins the final with one of four wins";
    EXPECT_EQ(TicketsSpent(), Deeds(MissionType::PlayMatch));
}

TEST_F(WholeSeasonWalk, AWeakClubMissesThePostSeason) {
    TakeTheWeakest();
    // In the lowest league even they have good years. This isn't one of them.
    ASSERT_TRUE(Play("season/also-ran", "--seed 5"));
    EXPECT_EQ(Titles(), 0);
    EXPECT_EQ(Deeds(MissionType::FinishPennantRace), 1);
    EXPECT_EQ(Deeds(MissionType::PlayMatch), games);
    EXPECT_EQ(TicketsSpent(), games);
}
