#include <gmock/gmock.h>

#include <set>

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "cards/club/Development.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/teamdeck/TeamDeckFilterTBL.h"
#include "facts/club/BuffManager.h"
#include "facts/club/EnhanceUtility.h"
#include "facts/match/RosterFactory.h"
#include "facts/match/TeamInfo.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "protocol/club/Lineup.h"
#include "protocol/club/TeamDecks.h"
#include "protocol/packets/TeamDeckPackets.h"
#include "tests/club/Club.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;
using testing::HasSubstr;

namespace {
struct ClubDecks : WithClub {
    static constexpr int prideD = 1011, prideS = 1015, polished = 4011, polishedMore = 4012;  // of club 1

    static TeamDeckManager& decks() { return BuffManager::Decks(); }
    Net::ReturnCode Equip(int slotNum, int deckTID) {
        OnSend_R_MYCLUB_TEAMDECK_EQUIP(slotNum, deckTID);
        return AndTheSlots(Code(A_MYCLUB_TEAMDECK_EQUIP::id));
    }
    Net::ReturnCode Buy(int slotNum) {
        OnSend_R_MYCLUB_TEAMDECK_SLOT_EXTEND(slotNum);
        return AndTheSlots(Code(A_MYCLUB_TEAMDECK_SLOT_EXTEND::id));
    }
    Net::ReturnCode AndTheSlots(Net::ReturnCode code) {
        return code == S_SUCCESS ? Code(A_MYCLUB_TEAMDECK_INFO::id) : code;
    }
    void Enhance(int batters) {
        for (int i = 0; i < batters; ++i) store.Run("UPDATE card SET enhance = 1 WHERE uid = ?", batter(i)->cardUID);
    }
    static int CardsWithABonus() {
        return int(std::ranges::count_if(roster().GetPlayers(), [](auto& card) { return card->hasTeamColor(); }));
    }
};
}  // namespace

TEST_F(ClubDecks, EveryNewClubHasADeckAndEveryDeckItsRows) {
    for (auto team : TeamListTBL::GetDicData(true)) {
        TeamDeckManager club;
        club.Initialize({}, RosterFactory::BuildRoster_MyClubSelectTeam(team->teamTID)->GetMainRosterPlayers(), {});
        EXPECT_TRUE(club.slotGroup[1]->recommendExists()) << team->teamTID;
    }
    std::set<std::string> names;
    for (auto& deck : TeamDeckListTBL::GetDatas()) {
        EXPECT_TRUE(names.insert(deck.name).second) << "the name is the key of its mark: " << deck.name;
        EXPECT_TRUE(deck.statUnit()) << deck.name;
        TeamDeckStorageItem item;
        item.Set(&deck, {.targetCounts = {1}});
        for (auto& text : {item.conditionDescWithCount(), item.appliedDesc()})
            EXPECT_TRUE(text.find('{') == text.npos && text != "null") << text;
    }
    for (auto& parent : TeamDeckFilterTBL::GetParents())
        EXPECT_EQ(TeamDeckFilterTBL::GetChild(parent.TID).empty(), parent.TID == TeamDeckFilterTBL::all);
}

TEST_F(ClubDecks, OnlyAFulfilledDeckGoesOnAnOpenSlot) {
    ASSERT_TRUE(Found());
    EXPECT_EQ(Equip(1, prideS), E_MYCLUB_NOT_SAME_SIZE);
    EXPECT_EQ(Equip(1, 7), E_MYCLUB_NOT_SAME_SIZE);
    for (int slotNum : {0, 2, 3, 4}) EXPECT_EQ(Equip(slotNum, prideD), E_MYCLUB_SCOUT_NOT_EXISTS_SLOT) << slotNum;
    EXPECT_EQ(CardsWithABonus(), 0);

    ASSERT_EQ(Equip(1, prideD), S_SUCCESS);
    store.Run("UPDATE account SET exp = 100000");
    EXPECT_EQ(Equip(2, prideD), E_TEAMDECK_ALREADY_EXISTS_SAME_GROUP);
    ASSERT_TRUE(Reload());
    EXPECT_EQ(decks().teamDeckTIDs(), (std::vector{prideD, 0, 0}));
    EXPECT_TRUE(decks().slotGroup[2]->isFree());
    EXPECT_EQ(CardsWithABonus(), decks().storage.Find(prideD)->targetCounts[0]);

    OnSend_R_MYCLUB_TEAMDECK_UNEQUIP(1);
    ASSERT_EQ(AndTheSlots(Code(A_MYCLUB_TEAMDECK_UNEQUIP::id)), S_SUCCESS);
    EXPECT_EQ(CardsWithABonus(), 0);
}

TEST_F(ClubDecks, ASlotIsPaidOnce) {
    ASSERT_TRUE(Found());
    SetMoney(MoneyType::Cash, 99);
    EXPECT_NE(Buy(3), S_SUCCESS);
    SetMoney(MoneyType::Cash, 250);
    EXPECT_EQ(Buy(1), E_MYCLUB_SCOUT_EXISTS_SLOT);
    EXPECT_EQ(Buy(2), E_MYCLUB_SCOUT_NOT_EXISTS_SLOT) << "a level can't be bought";
    ASSERT_EQ(Buy(3), S_SUCCESS);
    EXPECT_EQ(Equip(3, prideD), S_SUCCESS);
    EXPECT_EQ(Buy(3), E_MYCLUB_SCOUT_EXISTS_SLOT);
    ASSERT_TRUE(Reload());
    EXPECT_EQ(money(MoneyType::Cash), 150);
    EXPECT_TRUE(decks().slotGroup[3]->isEquipped());
}

TEST_F(ClubDecks, ALevelIsForetoldWithTheDeckThatItLeadsInto) {
    using namespace MyClub::Utility;
    ASSERT_TRUE(Found());
    Enhance(5);
    ASSERT_TRUE(Reload());
    ASSERT_EQ(Equip(1, polished), S_SUCCESS);
    const auto sixth = batter(5);
    const auto before = GetOriginCardStat(*sixth), promised = GetEnhanceCardPredictStat(*sixth, 1);
    MyClub::SetEnhancement(*sixth, 1, 0);
    decks().Update();
    EXPECT_TRUE(sixth->hasTeamColor());
    EXPECT_EQ(GetOriginCardStat(*sixth).detailStats, promised.detailStats);
    EXPECT_EQ(GetStatBeforeEnhance(*sixth, 0).detailStats, before.detailStats);
}

TEST_F(ClubDecks, ADeckComesOffWhenANeededCardLeaves) {
    ASSERT_TRUE(Found());
    Enhance(5);
    const int plainCopy = Give(batter(0)->cardTID());
    ASSERT_TRUE(Reload());
    ASSERT_EQ(Equip(1, polished), S_SUCCESS);
    EXPECT_EQ(CardsWithABonus(), 5);

    OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(batter(0)->cardUID, plainCopy);
    ASSERT_TRUE(Answered(A_MYCLUB_LINEUP_REGIST_FROM_INVEN::id));
    EXPECT_TRUE(Until([] { return CardsWithABonus() == 0; }));
    EXPECT_EQ(store.Value<int>("SELECT deck FROM deckSlot"), 0);
}

TEST_F(ClubDecks, ALostDeckLeavesItsSlotFreeForAnother) {
    ASSERT_TRUE(Found());
    Enhance(10);
    const int plainCopy = Give(batter(0)->cardTID());
    ASSERT_TRUE(Reload());
    ASSERT_EQ(Equip(1, polishedMore), S_SUCCESS);
    auto lineup = roster().GetMainRosterPlayers();
    EXPECT_EQ(decks().NamesOfLost(lineup), "");
    std::ranges::replace(lineup, batter(0), roster().FindCard(plainCopy));
    EXPECT_THAT(decks().NamesOfLost(lineup), HasSubstr(decks().storage.Find(polishedMore)->name()));

    OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(batter(0)->cardUID, plainCopy);
    ASSERT_TRUE(Answered(A_MYCLUB_LINEUP_REGIST_FROM_INVEN::id));
    EXPECT_TRUE(Until([&] { return decks().slotGroup[1]->isFree() && decks().slotGroup[1]->recommendItem; }));
    EXPECT_EQ(CardsWithABonus(), 0);
}

TEST_F(ClubDecks, CountOnceOnBothSidesOfAQuickMatch) {
    constexpr int ownClub = 999, lanterns = 1;
    ASSERT_TRUE(Found());
    ASSERT_EQ(Equip(1, prideD), S_SUCCESS);
    auto& match = DataCenter::QuickMatchManagerX::Get().matchInfo;
    match.Reset();
    for (auto [side, quickTeamTID] : {std::pair(FieldType::Home, ownClub), std::pair(FieldType::Away, lanterns)}) {
        QuickMatch::TeamSetInfo chosen{.accountID = side == FieldType::Home ? account() : 0};
        QuickMatch::Utility::ChooseTeam(chosen, quickTeamTID);
        match.ApplyTeam(side, chosen);
    }
    ASSERT_TRUE(QuickMatch::Utility::OnGameStart(Match::GameSubMode::Quick_AI, {}));

    auto bonusOf = [&](FieldType side, int cardTID) {
        return match.matchDataMgr->teamMgr.GetTeam(side)->FindPlayer(cardTID)->myClubTeamDeck();
    };
    const int cardTID = decks().slotGroup[1]->item->targetPlayers.front()->cardTID();
    EXPECT_EQ(bonusOf(FieldType::Home, cardTID)->Get(PlayerStat::B_Contact), 1);
    const int theirs = match.opTeam.roster->GetMainRosterPlayers().front()->cardTID();
    EXPECT_EQ(bonusOf(FieldType::Away, theirs)->Get(PlayerStat::B_Contact), 1);
}
