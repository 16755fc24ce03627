/*
 * Checks the Utility functions that average, order, filter and name cards, and those for clubs,
 * money, levels and small sums. Card tests build their cards from designs made up on the spot,
 * while the others fill the shared tables with a few rows and ask about them. Many expected names
 * are bare numbers, because a text that can't be found is shown as its id; this tells which id was
 * chosen.
 */
#include "account/LevelUtility.h"
#include "cards/Roster.h"
#include "cards/items/ItemTBL.h"
#include "cards/tables/PlayerDefinePositionGradeTBL.h"
#include "cards/tables/PlayerDefinePositionIdTBL.h"
#include "cards/utility/MathUtility.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/SortUtility.h"
#include "cards/utility/StatUtility.h"
#include "cards/utility/TeamUtility.h"
#include "engine/tables/DefaultPitcherTBL.h"
#include "runtime/base/Format.h"
#include "tests/cards/CardFixture.h"
#include "ui/pictures/IconUtility.h"
#include "ui/pictures/TeamArt.h"

using namespace Manage;
using enum PlayerPosition;
using testing::ElementsAre;

namespace {
class CardUtility : public CardTest {
protected:
    // The designs are loaded first, since BuildNewCard gets only a cardTID. The cards come in the
    // order of the designs, and the tests count on that for their indexes.
    static PlayerList Build(const std::vector<Design>& designs) {
        Load(designs);
        PlayerList cards;
        for (auto& design : designs) cards.push_back(PlayerFactory::BuildNewCard(design.cardTID));
        return cards;
    }
    // A negative answer puts the first card in front. The sort is stable, so cards that compare
    // equal stay in the order they were given. The list is a copy, so the caller's order isn't
    // touched.
    static std::vector<int> Sorted(PlayerList cards, int (*compare)(const PlayerBase&, const PlayerBase&)) {
        std::ranges::stable_sort(cards, [=](auto& a, auto& b) { return compare(*a, *b) < 0; });
        std::vector<int> ids;
        for (auto& card : cards) ids.push_back(card->cardUID);
        return ids;
    }
};
}  // namespace

TEST_F(CardUtility, MeansAreCut) {
    auto cards = Build({{.cardTID = 1, .rating = 80}, {.cardTID = 2, .rating = 75}});
    // (80 + 75) / 2 is 77.5, and the half is dropped.
    EXPECT_EQ(Utility::GetAVGOverall(cards), 77);
    EXPECT_EQ(Utility::GetAVGOverall(cards, PlayerStat::B_Power), 77);
    EXPECT_EQ(Utility::GetHighOverall(cards), 80);
    EXPECT_EQ(Utility::GetAVGOverall({}), 0);
    cards[0]->batterPosition = DH;
    EXPECT_EQ(Utility::GetFormationDefence(cards), 0) << "nobody fields";
    cards[1]->batterPosition = LF;
    // The DH adds nothing to the defence, so the 48 comes from the left fielder.
    EXPECT_EQ(Utility::GetFormationDefence(cards), 48);
    // An empty card is allowed here and defends with 0.
    EXPECT_EQ(Utility::GetPlayerDefence({}, LF), 0);
    EXPECT_EQ(Utility::GetDetailStatByStat(PlayerStat::P_Mental, 1), PlayerDetailStat::P_PitchControl);
    EXPECT_EQ(Utility::GetDetailStatByStat(PlayerStat::Max, 0), PlayerDetailStat::Max);
}

TEST_F(CardUtility, PitchesCostStaminaThenStrength) {
    // The table is one number to a line, found by its place. All but places 27, 34 and 35 are 0,
    // so only those three can have an effect.
    std::string pitcher;
    for (int i = 0; i < +DefaultPitcherData::Max; ++i)
        pitcher += Format("{0}\n", i == 27 ? 2.0f : i == 35 ? 0.5f : i == 34 ? 20.0f : 0.0f);
    DefaultPitcherTBL::Inst().LoadText(pitcher);
    PlayerDefinePositionGradeTBL::Inst().LoadText("5,80,100,S,0,0,0,0,0\n4,0,79,A,0,0,0,0,0");
    auto card = Make({.cardTID = 1, .position = SP, .rating = 60});
    card->SetPosition(SP);
    card->MyClubInfoInit();
    card->myClubTrainingStatus()->Set(10);
    struct {
        int pitches;
        float stamina, fatigue;
    } cases[] = {{5, 0, 3}, {20, 20, 3}, {40, 60, 3}, {50, 60, 8}, {200, 60, 20}, {0, 0, 0}};
    // The numbers fit a cost of 2 for each pitch after the tenth: 20 pitches cost 20 and 40 cost
    // 60, where stamina ends. Ten pitches more add 0.5 each to the fatigue, from 3 to 8, and at
    // 200 it stops at 20. No pitches at all bring the fatigue down to 0.
    for (auto& [pitches, stamina, fatigue] : cases) {
        // CalcStamina adds to the fatigue, so each case has to start from 3 again. useStamina
        // needs no reset because it is set anew: 40 pitches after 20 give 60, not 80.
        card->fatigue = 3;
        Utility::CalcStamina(card, pitches);
        EXPECT_EQ(card->useStamina, stamina) << pitches;
        EXPECT_EQ(card->fatigue, fatigue) << pitches;
    }
    card->SetPosition(RP);
    Utility::CalcStamina(card, 200);
    EXPECT_EQ(card->useStamina, 0) << "no cost is known for his grade";
}

TEST_F(CardUtility, Orders) {
    auto cards = Build({{.cardTID = 1, .position = LF, .rating = 70, .name = "Ödegaard"},
                        {.cardTID = 2, .position = C, .rating = 80, .name = "Park"},
                        {.cardTID = 3, .position = SP, .rating = 70, .name = "Ödegaard", .teamGroup = 5},
                        {.cardTID = 4, .position = SS, .rating = 80, .name = "kim", .year = 2018}});
    for (auto& card : cards) card->SetPosition(card->mainPosition());
    cards[0]->isLock = true;
    // This price doesn't fit in 32 bits, although the compare functions answer with an int.
    cards[2]->price = 9'000'000'000;
    EXPECT_THAT(Sorted(cards, Utility::CompareByOverRall), ElementsAre(2, 4, 1, 3));
    // This isn't the list above read backwards: cards of equal rating, 1 and 3 or 2 and 4, keep
    // their order both ways.
    EXPECT_THAT(Sorted(cards, Utility::CompareByOverRall_Down), ElementsAre(1, 3, 2, 4));
    // Names are compared without regard to case, and Ö sorts as an O: kim, Ödegaard, Park. The two
    // Ödegaards tie.
    EXPECT_THAT(Sorted(cards, Utility::CompareByName), ElementsAre(4, 1, 3, 2));
    // The highest cardUID is the latest card.
    EXPECT_THAT(Sorted(cards, Utility::ComparePlayerLatest), ElementsAre(4, 3, 2, 1));
    EXPECT_THAT(Sorted(cards, Utility::CompareByPosition), ElementsAre(2, 4, 1, 3));
    // A locked card goes behind the others.
    EXPECT_THAT(Sorted(cards, Utility::CompareByLocked), ElementsAre(2, 3, 4, 1));
    EXPECT_THAT(Sorted(cards, Utility::CompareByPrice), ElementsAre(3, 1, 2, 4));
    EXPECT_THAT(Sorted(cards, Utility::CompareByYear), ElementsAre(4, 1, 2, 3));
    EXPECT_THAT(Sorted(cards, Utility::GetMultiCompare), ElementsAre(4, 2, 3, 1));
    EXPECT_THAT(Sorted(cards, Utility::GetAuctionCompare), ElementsAre(4, 3, 1, 2));
    EXPECT_EQ(Utility::GetFilterPlayers(cards, true).size(), 1);
    EXPECT_EQ(Utility::GetFilterPlayers(cards, C)[0]->cardUID, 2);
}

TEST_F(CardUtility, Names) {
    Load({{.cardTID = 1, .playerTID = 7, .name = "Kim", .year = 2017},
          {.cardTID = 2, .position = SS, .playerTID = 7, .name = "", .year = 2005}});
    // "-" is no position code, so its row is kept under Max and names whatever has no position.
    PlayerDefinePositionIdTBL::Inst().LoadText("SS,800001,800002\n-,800003,800004");
    EXPECT_EQ(Utility::GetPlayerYearNameText(1), "'17 Kim");
    // A design without a name gives one dash, a design that doesn't exist gives two.
    EXPECT_EQ(Utility::GetPlayerYearNameText(2), "-");
    EXPECT_EQ(Utility::GetPlayerYearNameText(3), "--");
    EXPECT_EQ(Utility::GetPlayerTIDByPlayerUniqueTID(7, 2017), 1);
    // Year 0 asks for no particular season, while a year that the player has no card for gives 0.
    EXPECT_EQ(Utility::GetPlayerTIDByPlayerUniqueTID(7, 0), 2);
    EXPECT_EQ(Utility::GetPlayerTIDByPlayerUniqueTID(7, 2018), 0);
    EXPECT_EQ(Utility::GetPlayerNameTextByPlayerUniqueID(8, 0), "--");
    // Texts without a table show their numbers.
    EXPECT_EQ(Utility::GetPositionNameENG(2), "800002");
    // The name for Max comes from the first number of its row, the one for SS above from the
    // second.
    EXPECT_EQ(Utility::GetPositionNameENG(Max), "800003");
    EXPECT_EQ(Utility::GetPositionName(CF), "");
    EXPECT_EQ(Utility::GetRoleString(CP), "900037");
    EXPECT_EQ(Utility::GetLineupPositionPitcherName(9), "900051");
    EXPECT_EQ(Utility::GetLineupPositionPitcherName(10), "900041");
    // Place 10 is the last that has a name.
    EXPECT_EQ(Utility::GetLineupPositionPitcherName(11), "--");
    EXPECT_EQ(Utility::GetStatName(PlayerDetailStat::P_PitchControl), "900025");
    EXPECT_EQ(Utility::GetStatName(PlayerDetailStat::R_Speed), "");
    // One stat has a text for each length, so the length alone decides between these two ids.
    EXPECT_EQ(Utility::GetStatName(UnitEnum::PlayerStat::P_BP_Others, UnitEnum::Length::Short), "901002");
    EXPECT_EQ(Utility::GetStatName(UnitEnum::PlayerStat::P_BP_Others, UnitEnum::Length::Full), "900023");
    EXPECT_EQ(Utility::GetStatName(UnitEnum::PlayerStat::None, UnitEnum::Length::Full), "");
    EXPECT_EQ(Utility::GetRosterName(RosterType::Max), "");
}

TEST(TeamUtility, ClubsAndTheirSeasons) {
    LoadRows<TeamGroupTBL>(
        {{.teamGroupNo = 3, .teamNameFullNo = 800100, .teamNameShortNo = 800101, .teamDivision = 1}});
    TeamListData club{.teamTID = 201703,
                      .teamGroupTID = 3,
                      .teamGround = 55,
                      .teamListFullNameTID = 800110,
                      .teamListShortNameTID = 800111};
    TeamListData later = club;
    later.teamTID = 201803;
    later.teamListShortNameTID = 8;
    LoadRows<TeamListTBL>({club, later});
    EXPECT_EQ(Utility::GetTeamTID(3, 2017), 201703);
    EXPECT_EQ(Utility::GetTeamTID(3, 2016), 0);
    // Without a year the latest season answers, here 201803 rather than 201703.
    EXPECT_EQ(Utility::GetTeamTIDFromTeamGroupTID(3), 201803);
    EXPECT_EQ(Utility::GetStadiumTIDFromTeamTID(201703), 55);
    // Both seasons share the full name, which is listed once. Their short names differ, so both
    // are listed.
    EXPECT_THAT(Utility::GetTeamNames(3, false), ElementsAre("800110"));
    EXPECT_THAT(Utility::GetTeamNames(3, true), ElementsAre("800111", "8"));
    // This is the short name of the group, not the 800111 that the season has of its own.
    EXPECT_EQ(Utility::GetTeamNameFromTeamTID(201703, false, true), "800101");
    // The group's row sets no number for an English name, and so there is no text.
    EXPECT_EQ(Utility::GetTeamGroupName(3, UnitEnum::Language::English, UnitEnum::Length::Short), "");
    EXPECT_TRUE(Utility::IsSameTeamGroup(201703, 201803));
    // Two clubs that can't be found must not pass for the same one just because both lookups come
    // back empty.
    EXPECT_FALSE(Utility::IsSameTeamGroup(1, 2)) << "neither is there";
}

TEST(TeamUtility, TheDigitsOfAClub) {
    auto digits = Utility::GetTeamOverallNumber("1");
    // The lines below index up to 9, so the test has to stop here if a digit is missing.
    ASSERT_EQ(digits.size(), 10);
    // The ten digits lie side by side in one picture, each a tenth of its width: 3 begins at 0.3
    // and 9 ends at 1.
    EXPECT_NEAR(digits[3]->area.min.x, 0.3f, 0.01f);
    EXPECT_NEAR(digits[9]->area.max.x, 1, 0.01f);
    EXPECT_FALSE(Utility::GetSpriteTeamMark430(""));
    EXPECT_TRUE(Utility::GetSpriteTeamMark430("1"));
    EXPECT_TRUE(Utility::GetAtlasTeamMark340());
    EXPECT_TRUE(Utility::GetItemIcon("gem-1"));
}

TEST(MathUtility, SmallSums) {
    // These are exponents of two, rounded down and up: 9 lies between 2^3 and 2^4 and gives 3 and
    // 4. Zero and negative values give 0.
    for (auto [value, down, up] : {std::tuple(0, 0, 0), {1, 0, 0}, {8, 3, 3}, {9, 3, 4}, {-5, 0, 0}}) {
        EXPECT_EQ(Utility::PowTwo(value), down) << value;
        EXPECT_EQ(Utility::PowTwoEx(value), up) << value;
    }
    // Zero needs a case of its own, as the usual bit test, value & (value - 1), would let it
    // through.
    EXPECT_FALSE(Utility::IsPowTwo(0));
    EXPECT_EQ(Utility::Division(0, 5), 0);
    // Both ends belong to the range, so stepping past 5 leads to 0, and stepping back from 0 leads
    // to 5.
    EXPECT_EQ(Utility::NextIndex(5, 5, 0), 0);
    EXPECT_EQ(Utility::PrevIndex(0, 5, 0), 5);
    // Only the last entry has any weight, which makes the random choice certain.
    EXPECT_EQ(Utility::GetWeightRandom(std::array{0, 0, 5}), 2);
    // Ten cells of 90 + 10 are 1000 long, 500 more than the view. Cell 3 starts at 300, and 300 /
    // 500 is 0.6. Cell 9 would give 1.8 and is held at 1.
    EXPECT_EQ(Utility::ScrollByIndex(10, 3, 90, 500, 10), 0.6f);
    EXPECT_EQ(Utility::ScrollByIndex(10, 9, 90, 500, 10), 1);
    EXPECT_EQ(Utility::ScrollByIndex(5, 3, 90, 500, 10), 0) << "all of it is in sight";
}

TEST(IconUtility, MoneyAndItsItems) {
    LoadRows<ItemTBL>(
        {{.TID = 1, .itemEffectType = ItemEffectType::Gold}, {.TID = 2, .itemEffectType = ItemEffectType::Cash}});
    EXPECT_EQ(Utility::GetMoneyType(2), MoneyType::Cash);
    // An item that isn't in the table costs nothing, and a kind of money without an item has TID
    // 0.
    EXPECT_EQ(Utility::GetMoneyType(0), MoneyType::NoCost);
    EXPECT_EQ(Utility::GetMoneyItemTID(MoneyType::Charge), 0);
    EXPECT_EQ(Utility::ConvertMoneyType(4), MoneyType::NoCost);
    EXPECT_EQ(Utility::GetMoneyIconName(MoneyType::Charge), "C_CASH_004");
}

TEST(LevelUtility, TheWayToTheNextLevel) {
    // The second column is what a level needs to reach the next, not a running total. With 250,
    // level 1 takes 100 and the other 150 are 0.75 of the 200 for level 2. The last level is never
    // left, and its rate stops at 1.
    UserLevelTBL::Inst().LoadText("1,100,0,0,0,0,0\n2,200,0,0,0,0,0\n3,400,0,0,0,0,0");
    for (auto [exp, level, rate] :
         {std::tuple(0, 1, 0.0f), {50, 1, 0.5f}, {100, 2, 0.0f}, {250, 2, 0.75f}, {900, 3, 1.0f}}) {
        EXPECT_EQ(Utility::GetCurrLevel(exp), level) << exp;
        EXPECT_EQ(Utility::GetCurrLevelExpRate(exp), rate) << exp;
    }
    // With no rows there is no level 1 to start from, so both answers are 0.
    UserLevelTBL::Inst().Destroy();
    EXPECT_EQ(Utility::GetCurrLevel(50), 0);
    EXPECT_EQ(Utility::GetCurrLevelExpRate(50), 0);
}
