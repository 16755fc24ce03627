#include <gmock/gmock.h>

#include "cards/Roster.h"
#include "cards/club/Development.h"
#include "cards/club/MyClubInfo.h"
#include "club/growth/enhance/EnhanceCardListBoxUI.h"
#include "club/growth/picker/MyClubPromoteLineupUI.h"
#include "facts/club/EnhanceUtility.h"
#include "foundation/tables/TableRegister.h"
#include "tests/club/Club.h"

using testing::ElementsAre;
using testing::IsEmpty;

struct CardPicking : WithClub {
    static constexpr int catcher = 1000190, weakerCatcher = 1000200, firstBaseman = 1001190;

    void SetUp() override {
        WithClub::SetUp();
        spare->ResetInvenMaxCount(10);
        spare->ResetStorageMaxCount(10);
    }
    Shared<PlayerBase> Add(int cardTID, RosterType list = RosterType::Inven) {
        int cardUID = int(spare->GetPlayers().size()) + 1;
        auto card =
            list == RosterType::Inven ? spare->BuildToInven(cardUID, cardTID) : spare->BuildToStorage(cardUID, cardTID);
        card->MyClubInfoInit();
        return card;
    }

    Shared<Roster> spare = std::make_shared<Roster>();
};

TEST_F(CardPicking, ThoseWhoCanTrainComeFirstOrLast) {
    using enum MyClubPromoteLineupUI::SortType;
    auto older = Add(catcher), ready = Add(catcher), newer = Add(catcher);
    ready->myClubInfo->training.AddExp(1'000'000);
    MyClubPromoteLineupUI::SetInfo picker{.teamRoster = spare, .curRosterType = RosterType::Inven};
    EXPECT_THAT(picker.GetPlayerList(), ElementsAre(newer, ready, older));
    picker.sortType = Training;
    EXPECT_THAT(picker.GetPlayerList(), ElementsAre(ready, newer, older));
    picker.sortType = TPChange;
    EXPECT_THAT(picker.GetPlayerList(), ElementsAre(newer, older, ready));
}

TEST_F(CardPicking, OnlyUnlockedCardsOfTheInventoryAreSpare) {
    auto free = Add(catcher);
    Add(firstBaseman)->isLock = true;
    Add(weakerCatcher, RosterType::Storage);
    MyClubPromoteLineupUI::SetInfo picker{.teamRoster = spare, .curRosterType = RosterType::Inven};
    picker.AddFilterType(MyClubPromoteLineupUI::AddFilter::IsSpare);
    EXPECT_THAT(picker.GetPlayerList(), ElementsAre(free));
    picker.curRosterType = RosterType::Storage;
    EXPECT_THAT(picker.GetPlayerList(), IsEmpty());
}

TEST_F(CardPicking, ATapTogglesAndASinglePickIsReplaced) {
    auto one = Add(catcher), other = Add(firstBaseman);
    MyClubPromoteLineupUI::SetInfo picker;
    picker.SelectPlayer(one, true);
    picker.SelectPlayer(other, true);
    EXPECT_THAT(picker.selPlayers, ElementsAre(other));
    picker.isMultiSelect = true;
    picker.SelectPlayer(one, true);
    picker.SelectPlayer(other, false);
    EXPECT_THAT(picker.selPlayers, ElementsAre(other, one));
    picker.SelectPlayer(other, true);
    EXPECT_THAT(picker.selPlayers, ElementsAre(one));
}

TEST_F(CardPicking, EnhancementOffersWhoHasACopyAndCanRise) {
    auto atTheTop = Add(catcher), onTheFarm = Add(catcher, RosterType::Storage), unlucky = Add(catcher);
    Add(firstBaseman);
    atTheTop->myClubInfo->enhance.count = atTheTop->myClubInfo->enhance.maxCount();
    onTheFarm->myClubInfo->enhance.point = 1;
    EnhanceCardListBoxUI::SetInfo box{.lstPlayerBase = MyClub::Utility::GetEnhanceCard(spare->GetPlayers()),
                                      .roster = spare};
    EXPECT_THAT(box.GetShownCards(), ElementsAre(onTheFarm, unlucky));
    box.currentFilter = 1;
    EXPECT_THAT(box.GetShownCards(), ElementsAre(unlucky));
    box.currentFilter = 2;
    EXPECT_THAT(box.GetShownCards(), IsEmpty());
}

TEST_F(CardPicking, ThePreviewIsWhatTheNextLevelGives) {
    using namespace MyClub::Utility;
    auto card = Add(catcher);
    for (int level = 1; level <= card->myClubInfo->enhance.maxCount(); ++level) {
        auto before = GetOriginCardStat(*card), promised = GetEnhanceCardPredictStat(*card, level);
        MyClub::SetEnhancement(*card, level, 0);
        EXPECT_NE(promised.detailStats, before.detailStats);
        EXPECT_EQ(GetOriginCardStat(*card).detailStats, promised.detailStats);
        EXPECT_EQ(GetStatBeforeEnhance(*card, level - 1).detailStats, before.detailStats);
        EXPECT_EQ(GetCustomCardOverall(false, promised), card->overall());
    }
}
