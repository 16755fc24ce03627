#include <set>

#include "cards/PlayerBase.h"
#include "cards/utility/StatUtility.h"
#include "service/neighbours/NeighbourClubs.h"
#include "service/neighbours/NeighbourTBL.h"
#include "tests/protocol/Player.h"

namespace {
struct NeighbourClubs : WithPlayer {};
}  // namespace

TEST_F(NeighbourClubs, AreWholeAndAsStrongAsSaid) {
    std::set<int> uids;
    for (auto& who : Service::NeighbourTBL::GetDatas()) {
        SCOPED_TRACE(who.name);
        PlayerList lineup;
        std::set<int> people;
        for (auto& card : Service::Neighbours::ClubOf(who.accountID).lineup) {
            EXPECT_TRUE(uids.insert(card.uid).second);
            people.insert(card.design()->playerTID);
            lineup.push_back(card.ToPlayer());
        }
        EXPECT_EQ(people.size(), 25u);
        EXPECT_NEAR(Manage::Utility::GetAVGOverall(lineup), who.strength, 2);
    }
    EXPECT_GE(uids.size(), 60u * 25);
}
