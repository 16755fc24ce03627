#include "facts/club/LineupOptimizer.h"

#include <gtest/gtest.h>

#include <set>

#include "cards/PlayerFactory.h"
#include "foundation/tables/TableRegister.h"

namespace {
struct Optimizing : testing::Test {
    using enum PlayerPosition;

    void SetUp() override {
        for (ITable* table : TableRegister::Known()) table->Initialize();
    }
    // Of a person who isn't there yet. He has that rating in everything, and can play nowhere else.
    Shared<PlayerBase> Add(PlayerPosition position, int rating) {
        auto design = std::ranges::find_if(PlayerTBL::GetDatas(), [&](auto& each) {
            return each.mainposition == position && persons.insert(each.playerTID).second;
        });
        return AddDesign(design->cardTID, rating);
    }
    Shared<PlayerBase> AddDesign(int cardTID, int rating) {
        auto card = cards.emplace_back(PlayerFactory::BuildNewCard(int(cards.size()) + 1, cardTID));
        card->MyClubInfoInit();
        card->positionStat = {};
        for (int stat = 0; stat < +PlayerDetailStat::Max; ++stat)
            card->baseStatus()->Set(PlayerDetailStat(stat), rating);
        return card;
    }
    // One for each position but those, and six weaker ones.
    void AddBatters(std::set<PlayerPosition> without = {}) {
        for (auto position : {C, FB, SB, TB, SS, LF, CF, RF})
            if (!without.contains(position)) Add(position, 60);
        for (auto position : {FB, FB, LF, LF, RF, RF}) Add(position, 55);
    }
    static void Raise(PlayerBase& card, MyClub::PlayerStatus layer, std::vector<PlayerStat> stats, int by) {
        for (auto stat : stats)
            for (int half : {0, 1}) card.MyClubStatus(layer)->Add(PlayerDetailStat(2 * +stat + half), by);
    }
    bool Run(bool isWithDH = true) { return LineupOptimizer::AllOptimize(lineup, staying, cards, farm, isWithDH); }
    OptimizerData PlaceOf(const Shared<PlayerBase>& card) {
        auto found = std::ranges::find(lineup, card->cardUID, &OptimizerData::cardUID);
        return found == lineup.end() ? OptimizerData{.lineupIndex = -1} : *found;
    }

    std::set<int> persons;
    PlayerList cards, farm;
    LineupOptimizer::Lineup lineup;
    std::vector<int> staying;
};
}  // namespace

TEST_F(Optimizing, APositionGoesToItsOwnManThenToOneWhoCanPlayItThenToAnybody) {
    AddBatters({C, SS});
    auto best = Add(CF, 90), second = Add(CF, 80), third = Add(CF, 70), utility = Add(SB, 30);
    utility->positionStat[+SS] = 1;
    ASSERT_TRUE(Run());
    EXPECT_EQ(PlaceOf(best).position, CF);
    EXPECT_EQ(PlaceOf(utility).position, SS);
    EXPECT_EQ(PlaceOf(second).position, C);
    EXPECT_EQ(PlaceOf(third).position, DH);
}

TEST_F(Optimizing, TheOrderFollowsWhatTheCardsAreThemselves) {
    using enum PlayerStat;
    using Layer = MyClub::PlayerStatus;
    AddBatters();
    Raise(*cards[0], Layer::Training, {B_Power}, 20);
    Raise(*cards[1], Layer::Attribute, {B_Contact}, 15);
    Raise(*cards[2], Layer::Enhance, {R_Sense}, 10);
    Raise(*cards[3], Layer::Training, {B_Power}, 5);
    Raise(*cards[8], Layer::TeamDeck, {B_Contact, B_Power, R_Sense}, 40);
    ASSERT_TRUE(Run());
    for (auto [card, slot] : {std::pair(0u, 3), {1u, 2}, {2u, 0}, {3u, 4}, {13u, 8}, {8u, 13}})
        EXPECT_EQ(PlaceOf(cards[card]).lineupIndex, slot) << card;
}

TEST_F(Optimizing, NeedsFourteenDifferentBatters) {
    AddBatters();
    ASSERT_TRUE(Run(false));
    EXPECT_EQ(lineup.size(), 15u);
    EXPECT_EQ(lineup[8].cardUID(), 0);  // the pitcher bats ninth

    cards.pop_back();
    farm = {AddDesign(cards[0]->cardTID(), 54)};
    EXPECT_FALSE(Run());
    farm.push_back(Add(C, 53));
    farm.push_back(Add(C, 52));
    ASSERT_TRUE(Run());
    EXPECT_EQ(staying, std::vector{farm[2]->cardUID});  // one is the catcher's twin, one sits on the bench
}

TEST_F(Optimizing, PitchersFillTheirRolesAndOnlyTheLastSlotCloses) {
    AddBatters();
    PlayerList relievers{Add(RP, 70), Add(RP, 60), Add(RP, 50)}, starters;
    for (int rating = 90; rating > 83; --rating) starters.push_back(Add(SP, rating));
    ASSERT_TRUE(Run());
    EXPECT_EQ(lineup.size(), 24u);
    for (auto [card, slot, role] : {std::tuple(starters[0], 0, SP),
                                    {starters[4], 4, SP},
                                    {relievers[0], 5, RP},
                                    {relievers[2], 9, RP},
                                    {starters[5], 7, RP},
                                    {starters[6], 8, RP}}) {
        EXPECT_EQ(PlaceOf(card).lineupIndex, slot);
        EXPECT_EQ(PlaceOf(card).position, role);
    }
}

TEST_F(Optimizing, WhoHasPitchedLatelyKeepsHisSlot) {
    AddBatters();
    PlayerList starters;
    for (int rating = 90; rating > 85; --rating) starters.push_back(Add(SP, rating));
    starters[0]->useStamina = 90;
    ASSERT_TRUE(Run());
    for (int slot = 0; slot < 5; ++slot) EXPECT_EQ(PlaceOf(starters[size_t(slot)]).lineupIndex, slot);
}

TEST_F(Optimizing, ANewStarterPitchesBeforeThoseWhoAreWeaker) {
    AddBatters();
    PlayerList starters;
    for (int rating : {90, 80, 70, 60, 50}) starters.push_back(Add(SP, rating));
    const auto closer = Add(CP, 40);
    ASSERT_TRUE(Run());
    PlayerList present;
    for (auto& entry : lineup) {
        entry.playerBase->SetPosition(entry.position);
        entry.playerBase->SetIndex(entry.lineupIndex);
        present.push_back(entry.playerBase);
    }
    const auto ace = Add(SP, 99), middling = Add(SP, 65);
    auto slots = [&](auto& card, auto& rival, int nextSlot) {
        lineup = LineupOptimizer::PutIn(card, rival, present, nextSlot);
        std::vector<int> slots;
        for (auto& own : {card, starters[0], starters[1], starters[2], starters[3], starters[4]})
            slots.push_back(PlaceOf(own).lineupIndex);
        return slots;
    };
    EXPECT_EQ(slots(ace, starters[4], 0), (std::vector{0, 1, 2, 3, 4, -1}));
    EXPECT_EQ(slots(middling, starters[4], 0), (std::vector{3, 0, 1, 2, 4, -1}));
    EXPECT_EQ(slots(ace, starters[4], 1), (std::vector{1, 0, 2, 3, 4, -1})) << "who pitched last has a rest";
    EXPECT_EQ(slots(ace, starters[2], 3), (std::vector{3, 1, 2, -1, 4, 0}));
    EXPECT_EQ(slots(ace, closer, 0), (std::vector{10, 0, 1, 2, 3, 4})) << "a closer has no turn";
}
