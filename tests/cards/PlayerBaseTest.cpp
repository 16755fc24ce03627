/*
 * Follows a card from its design rows to its ratings. A card takes base values from the loaded
 * tables, and layers for training, coaches and team decks are added on top; GetStat and overall()
 * read the sum. Club layers need MyClubInfoInit first and decks need their slots, so the order of
 * calls matters. The tests also show what a clone, an upgrade or another card takes over, and that
 * later changes to one card leave the other alone.
 */
#include "cards/PlayerBase.h"

#include "cards/club/MyClubInfo.h"
#include "cards/records/RealRecord.h"
#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "cards/tables/PlayerReportTables.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/teamdeck/TeamDeckListTBL.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"
#include "tests/cards/CardFixture.h"

using MyClub::PlayerStatus;
using enum PlayerPosition;

namespace {
class PlayerBaseTest : public CardTest {
protected:
    // Deck 1 adds 4 to contact and deck 2 adds 10; there are three slots.
    static void LoadDecks() {
        LoadRows<TeamDeckSlotTBL>(
            {{.slotNum = 1, .defaultOffer = 1}, {.slotNum = 2, .defaultOffer = 1}, {.slotNum = 3, .defaultOffer = 1}});
        LoadRows<TeamDeckListTBL>({{.TID = 1, .name = "A"}, {.TID = 2, .name = "B"}});
        LoadDeckEffects({4, 10});
    }
    // Gives a layer with the same value everywhere, so it moves the overall by exactly that value:
    // 60 with Bonus(3) becomes 63.
    static StatUnit Bonus(int value) {
        StatUnit unit;
        unit.Set(value);
        return unit;
    }
};
}  // namespace

TEST_F(PlayerBaseTest, WorksWithoutADesign) {
    // With no design the getters fall back to fixed answers, and overall() stops at 1, its lower
    // limit.
    PlayerBase nobody(5, nullptr);
    EXPECT_EQ(nobody.cardUID, 5);
    EXPECT_EQ(nobody.cardTID(), 0);
    EXPECT_EQ(nobody.name(), "");
    EXPECT_EQ(nobody.mainPosition(), Max);
    EXPECT_EQ(nobody.playerHand(), PlayerHand::TOTAL);
    EXPECT_FALSE(nobody.isPitcher());
    EXPECT_TRUE(nobody.isLeftHit());
    EXPECT_EQ(nobody.overall(), 1);
    EXPECT_EQ(nobody.ToYearString(), "00");
    nobody.MyClubInfoInit();
    EXPECT_EQ(nobody.Clone()->cardUID, 5);
}

TEST_F(PlayerBaseTest, AnIncompleteDesignMakesNoCard) {
    Load({{7}, {8}});
    // These rows leave card 7 with a design but no ball ratings, so neither the factory nor
    // SetPlayerData accepts it.
    LoadRows<PlayerBallStatTBL>({{.cardTID = 8}});
    EXPECT_FALSE(PlayerFactory::BuildNewCard(7));
    EXPECT_FALSE(PlayerFactory::BuildNewCard(9));
    auto card = PlayerFactory::BuildNewCard(8);
    card->SetPlayerData(7);
    EXPECT_EQ(card->cardTID(), 8) << "nor an upgrade";
}

TEST_F(PlayerBaseTest, PlacesInTheLineupGoByThePlayersPart) {
    Load({{.cardTID = 1, .position = SP}, {.cardTID = 2, .position = SS}});
    // The player's part decides which index is filled: 3 goes to pitcherIndex for the SP, 4 to
    // batterIndex for the SS put at DH, and the other index stays -1.
    auto pitcher = PlayerFactory::BuildNewCard(1, SP, 3);
    EXPECT_EQ(pitcher->pitcherIndex, 3);
    EXPECT_EQ(pitcher->batterIndex, -1);
    EXPECT_EQ(pitcher->batterPosition, Max);
    auto batter = PlayerFactory::BuildNewCard(2, DH, 4);
    EXPECT_EQ(batter->batterIndex, 4);
    EXPECT_EQ(batter->position(), DH);
    EXPECT_EQ(batter->pitcherIndex, -1);
}

TEST_F(PlayerBaseTest, HowWellHePlaysAPosition) {
    auto card = Make({.cardTID = 1, .position = CF});
    EXPECT_EQ(card->GetPositionStat(DH), 0);
    EXPECT_EQ(card->GetPositionStat(Max), 0);
    EXPECT_TRUE(card->IsPlayerablePosition(Max));
    EXPECT_FALSE(card->IsPlayerablePosition(P));
}

TEST_F(PlayerBaseTest, HandsAndPitches) {
    auto batter = Make({.cardTID = 1, .hand = PlayerHand::LTBH, .throwHand = PlayerPitcherHand::L_Side});
    // The hand L_Side counts for this batter only when true is passed.
    EXPECT_FALSE(batter->isLeftThrowHand());
    EXPECT_TRUE(batter->IsLeftThrowHand(true));
    EXPECT_TRUE(batter->isLeftHit());
    // The fixture gives him pitch 13 as Pitch03 and leaves Pitch02 empty; 99 is a pitch he doesn't
    // have.
    EXPECT_EQ(batter->GetPitchType(13), PitchType::Pitch03);
    EXPECT_EQ(batter->GetPitchType(99), PitchType::Max);
    EXPECT_FALSE(batter->IsValidPitch(PitchType::Pitch02));
    EXPECT_EQ(batter->GetPitchTID(PitchType::Max), 0);
    EXPECT_EQ(batter->GetPitchAverage(PitchType::Pitch01), 55);
    EXPECT_EQ(batter->GetPitchStat(13, PitchStatType::Velocity), 71);
}

TEST_F(PlayerBaseTest, LayersAddUpWithinTheLimits) {
    auto card = Make({.cardTID = 1, .rating = 60});
    // Contact is (60 + 71) / 2, cut to 65, and overall() is the mean of six ratings, five of 60
    // and this one.
    card->baseStatus()->Set(PlayerDetailStat::B_BatControl, 71);
    EXPECT_EQ(card->GetStat(PlayerStat::B_Contact), 65);
    EXPECT_EQ(card->overall(), 60) << "365 / 6";

    card->MyClubInfoInit();
    StatUnit training;
    // (60 + 3 + 71) / 2 = 67. Halving each layer alone would give 65 + 1 = 66.
    training.Set(PlayerDetailStat::B_ContactHit, 3);
    card->MyClubAddStat(PlayerStatus::Training, training);
    EXPECT_EQ(card->GetStat(PlayerStat::B_Contact), 67) << "halved once, after all are added";
    // Contact becomes (93 + 101) / 2 = 97 and the other five 90, so 547 / 6 gives 91.
    card->myClubTrainingStatus()->Add(30);
    EXPECT_EQ(card->overall(), 91);
    EXPECT_EQ(card->baseOverall(), 60);
    EXPECT_EQ(card->overall(), 91) << "the question decides, not the one before it";

    // Taking the layer out directly brings overall() back to 60, while GetStat still gives the 90
    // summed before.
    card->playerStatus.Remove(+PlayerStatus::Training);
    EXPECT_EQ(card->overall(), 60);
    EXPECT_EQ(card->GetStat(PlayerStat::B_Power), 90) << "the ratings stay";
    // 60 + 100 is cut to 120, the upper limit.
    card->myClubTrainingStatus()->Set(100);
    EXPECT_EQ(card->GetStat(PlayerStat::B_Power), 120);
    EXPECT_EQ(card->GetPitchAverage(PitchType::Max), 1);
}

TEST_F(PlayerBaseTest, ACopyLivesOnItsOwn) {
    LoadDecks();
    auto card = Make({.cardTID = 1, .rating = 60});
    // This makes the deck slots too; without them SetTeamDeck would change nothing.
    card->MyClubInfoInit();
    card->SetTeamDeck(1, 1);
    card->useStamina = 7;
    auto clone = card->Clone();
    EXPECT_EQ(clone->GetStat(PlayerStat::B_Contact), 64);
    EXPECT_EQ(clone->useStamina, 7);
    EXPECT_FALSE(clone->myClubInfo);

    clone->RemoveTeamColors();
    EXPECT_EQ(clone->GetStat(PlayerStat::B_Contact), 60);
    EXPECT_TRUE(card->hasTeamColor());
    clone->myClubTrainingStatus()->Set(12);
    EXPECT_EQ(clone->overall(), 72) << "and is worked out anew";
    // Deck 1 lifts contact alone to 64, and 364 / 6 is still 60.
    EXPECT_EQ(card->overall(), 60);
}

TEST_F(PlayerBaseTest, TeamDecks) {
    LoadDecks();
    auto card = Make({.cardTID = 1, .rating = 60});
    card->SetTeamDeck(1, 1);
    EXPECT_FALSE(card->hasTeamColor()) << "it has no slots yet";
    card->InitTeamDeck();
    card->SetTeamDeck(1, 1);
    card->SetTeamDeck(1, 2);
    EXPECT_EQ(card->GetTeamDeck(1)->name, "A") << "the slot was taken";
    card->SetTeamDeck(3, 2);
    EXPECT_EQ(card->GetStat(PlayerStat::B_Contact), 74);
    for (int slot : {-1, 0, 4}) {
        card->SetTeamDeck(slot, 2);
        card->RemoveTeamDeck(slot);
        EXPECT_FALSE(card->GetTeamDeck(slot)) << slot;
    }
    card->RemoveTeamDeck(1);
    EXPECT_EQ(card->GetStat(PlayerStat::B_Contact), 70);
    // The list counts from 0, so deck 1 goes to slot 2 and deck 2 to a slot 4 that doesn't exist.
    // The empty entries clear their slots, and with them deck 2 from slot 3, which leaves 60 + 4.
    card->SetTeamDecks({nullptr, TeamDeckListTBL::GetData(1), nullptr, TeamDeckListTBL::GetData(2)});
    EXPECT_EQ(card->GetStat(PlayerStat::B_Contact), 64) << "there is no fourth slot";
}

TEST_F(PlayerBaseTest, ClubDataGoesToAnotherCard) {
    auto card = Make({.cardTID = 1, .rating = 60});
    card->MyClubAddStat(PlayerStatus::Training, Bonus(5));
    EXPECT_EQ(card->overall(), 60) << "it belongs to no club";
    card->MyClubInfoInit();
    card->MyClubAddStat(PlayerStatus::Training, Bonus(5));
    // Max names no layer and adds nothing, so the sum is 60 + 5 + 2 = 67.
    card->MyClubAddStat(PlayerStatus::Max, Bonus(5));
    card->MyClubSetHeadCoach(Bonus(2), true);
    card->myClubInfo->training.Build(40, 3);
    EXPECT_TRUE(card->myClubInfo->isEffHeadCoach);

    auto other = PlayerFactory::BuildNewCard(1);
    // The other card had no club data; the copy brings both the info and the layers.
    card->MyClubInfoCopyTo(*other);
    EXPECT_EQ(other->overall(), 67);
    EXPECT_EQ(other->myClubInfo->training.count, 3);
    card->MyClubClearHeadCoach();
    EXPECT_EQ(card->overall(), 65);
    EXPECT_EQ(other->overall(), 67);
    card->MyClubInfoInit();
    EXPECT_EQ(card->myClubInfo->training.exp, 0);
    EXPECT_EQ(card->overall(), 65) << "layers that are there keep their values";
}

TEST_F(PlayerBaseTest, AnUpgradeKeepsWhatTheClubAdded) {
    Load({{.cardTID = 1, .rating = 60}, {.cardTID = 2, .position = RP, .rating = 80, .year = 2005}});
    auto card = PlayerFactory::BuildNewCard(77, 1);
    card->MyClubInfoInit();
    card->MyClubAddStat(PlayerStatus::Training, Bonus(3));
    EXPECT_EQ(card->overall(), 63);
    // The layer of 3 now lies on the new base: 80 + 3.
    card->SetPlayerData(2);
    EXPECT_EQ(card->overall(), 83);
    EXPECT_EQ(card->cardUID, 77);
    EXPECT_EQ(card->ToYearString(), "05");
    EXPECT_EQ(card->realRecord()->cardTID, 2);
}

TEST_F(PlayerBaseTest, ReportsAndTheRealSeason) {
    Load({{.cardTID = 1, .teamGroup = 3}});
    LoadRows<PlayerReportBatterTBL>(
        {{.reportBatterTID = 1, .courseAVG = {0, 250, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 350}}});
    LoadRows<PlayerReportPitcherTBL>(
        {{.reportPitcherTID = 1, .courseWeight = {0, 25}, .pitchWeight = {100, 2, 3, 4, 5, 6, 7, 80}}});
    PlayerBaseRecordData season{.cardTID = 1};
    season.baseRecord[+PlayerBaseRecord::HOMERUN] = 20;
    season.baseRecord[+PlayerBaseRecord::OUT] = 6.333f;
    LoadRows<PlayerBaseRecordTBL>({season});
    // Two rows share team group 3; the record takes the later one, 202003.
    LoadRows<TeamListTBL>({{.teamTID = 201903, .teamGroupTID = 3}, {.teamTID = 202003, .teamGroupTID = 3}});
    auto card = PlayerFactory::BuildNewCard(1);
    EXPECT_EQ(card->pitchLocation()[0], 0);
    EXPECT_EQ(card->pitchLocation()[1], 25);
    // These values are stored in hundredths: 350 reads as 3.5 and 80 as 0.8, while the
    // courseWeight of 25 stays 25.
    EXPECT_EQ(card->hotColdZone()[13], 3.5f);
    EXPECT_EQ(card->pitchValue()[7], 0.8f);
    EXPECT_EQ(card->realRecord()->teamTID, 202003);
    EXPECT_EQ(card->realRecord()->GetRecord(PlayerBaseRecord::HOMERUN), 20);
    EXPECT_EQ(card->realRecord()->InningString(), "6 1/3");
    // A 0 doesn't overwrite the stored 20.
    card->realRecord()->SetRecord(PlayerBaseRecord::HOMERUN, 0);
    EXPECT_EQ(card->realRecord()->GetRecord(PlayerBaseRecord::HOMERUN), 20);
    EXPECT_EQ(card->realRecord()->GetRecord(PlayerBaseRecord::Max), 0);
}

TEST_F(PlayerBaseTest, TheTradeMark) {
    // Kind 1 may be traded, kind 2 may not. CardTradeable() needs that and the field cardTradeable
    // to be false.
    MyClubAuctionKindSearchTBL::Inst().LoadText("1,1\n2,0");
    auto card = Make({.cardTID = 1, .kind = 1});
    EXPECT_FALSE(card->CardTradeable());
    card->cardTradeable = false;
    EXPECT_TRUE(card->CardTradeable());
    card = Make({.cardTID = 1, .kind = 2});
    card->cardTradeable = false;
    EXPECT_FALSE(card->CardTradeable());
}

TEST_F(PlayerBaseTest, ABonusCountsAlsoAfterTheRatingsWereRead) {
    auto card = Make({7});
    card->MyClubInfoInit();
    // This read has to come first: the card has summed its ratings by then, so the test shows that
    // AddTo makes it sum them again.
    const int before = card->GetStat(PlayerStat::B_Power);
    card->myClubCoachStatus()->AddTo(Bonus(3));
    EXPECT_EQ(card->GetStat(PlayerStat::B_Power), before + 3);
}
