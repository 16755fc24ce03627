#include "facts/market/scout/ScoutTables.h"
#include "service/market/Scouting.h"

#include "facts/lobby/AdvertisingType.h"
#include "facts/market/auction/AuctionRules.h"
#include "facts/notification/Notification.h"
#include "protocol/club/Recruit.h"
#include "protocol/club/Staff.h"
#include "protocol/lobby/Advertising.h"
#include "protocol/mail/Mail.h"
#include "protocol/packets/AdvertisingPackets.h"
#include "protocol/packets/RecruitPackets.h"
#include "protocol/packets/StaffPackets.h"
#include "runtime/base/Clock.h"
#include "tests/club/Club.h"

namespace {
using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;

struct Scouting : WithClub {
    static constexpr int64_t gold = 10'000'000;
    static constexpr int placesAtFirst = 2, allPlaces = 5;

    void SetUp() override {
        WithClub::SetUp();
        ASSERT_TRUE(Found());
        SetMoney(MoneyType::Gold, gold);
        SetMoney(MoneyType::Cash, 100);
        ASSERT_TRUE(Reload());
    }
    bool Look() {
        OnSend_R_MYCLUB_SCOUT_INFO();
        return Answered(A_MYCLUB_SCOUT_INFO::id);
    }
    Net::ReturnCode Sign(int slotNo) {
        OnSend_R_MYCLUB_SCOUT_RECRUIT(slotNo);
        return Code(A_MYCLUB_SCOUT_RECRUIT::id);
    }
    Net::ReturnCode Open(int slotNo) {
        OnSend_R_MYCLUB_SCOUT_SLOTEXTEND(slotNo);
        return Code(A_MYCLUB_SCOUT_SLOTEXTEND::id);
    }
    static MyClub::RecruitFASlot& place(int slotNo) { return club().faData.slots().at(size_t(slotNo - 1)); }
    static std::vector<int> Offered() {
        std::vector<int> cards;
        for (auto& slot : club().faData.slots())
            if (slot.slotPlayer) cards.push_back(slot.slotPlayer->cardTID());
        return cards;
    }
};
}  // namespace

TEST_F(Scouting, AFreeAgentIsSignedOnceAndOthersComeTheNextDay) {
    ASSERT_TRUE(Look());
    auto today = Offered();
    ASSERT_EQ(today.size(), size_t(placesAtFirst));
    ASSERT_EQ(club().faData.AbleRecruitCount(), placesAtFirst);
    const auto price = place(1).recruitMoney;
    const int cards = roster().invenCount();

    ASSERT_EQ(Sign(1), S_SUCCESS);
    EXPECT_EQ(money(MoneyType::Gold), gold - price);
    EXPECT_EQ(roster().invenCount(), cards + 1);
    EXPECT_TRUE(roster().FindCardByTID(today[0], RosterType::Inven));
    EXPECT_EQ(Sign(1), E_MYCLUB_SCOUT_ALREADY_RECRUIT);
    EXPECT_EQ(Sign(3), E_MYCLUB_SCOUT_NOT_EXISTS_SLOT);

    ASSERT_TRUE(Reload());
    ASSERT_TRUE(Look());
    EXPECT_EQ(Offered(), today) << "a restart brings nobody else";
    EXPECT_TRUE(place(1).isBuyToday);

    Clock::MoveDate(TimeSpan::FromDays(1));
    EXPECT_EQ(Sign(2), E_MYCLUB_SCOUT_NEED_UPDATE) << "he sees who was there yesterday";
    ASSERT_TRUE(Answered(A_MYCLUB_SCOUT_INFO::id)) << "the game asks for the others by itself";
    EXPECT_NE(Offered(), today);
    EXPECT_EQ(club().faData.AbleRecruitCount(), placesAtFirst);
    EXPECT_EQ(money(MoneyType::Gold), gold - price);
}

TEST_F(Scouting, PlacesAreOpenedInTurnAndForGood) {
    ASSERT_TRUE(Look());
    EXPECT_EQ(Open(2), E_MYCLUB_SCOUT_EXISTS_SLOT);
    EXPECT_EQ(Open(4), E_MYCLUB_SCOUT_NEED_OPEN_PREV_SLOT);
    EXPECT_EQ(Open(6), E_MYCLUB_SCOUT_NOT_EXISTS_SLOT);
    auto paid = [] { return gold - money(MoneyType::Gold); };
    EXPECT_EQ(paid(), 0);
    ASSERT_EQ(Open(3), S_SUCCESS);
    EXPECT_EQ(paid(), place(3).openMoney());
    EXPECT_TRUE(place(3).isAbleRecruit() && place(3).isValidPlayer());
    ASSERT_EQ(Open(4), S_SUCCESS);
    ASSERT_EQ(Open(5), S_SUCCESS);
    Clock::MoveDate(TimeSpan::FromDays(1));
    ASSERT_TRUE(Reload());
    ASSERT_TRUE(Look());
    EXPECT_EQ(Offered().size(), size_t(allPlaces));
}

TEST_F(Scouting, AVideoBringsOthersAtOnce) {
    ASSERT_TRUE(Look());
    auto before = Offered();
    ASSERT_EQ(Sign(1), S_SUCCESS);
    OnSend_R_ADVERTISEMENT_REWARD(+Advertising::AdvertisingType::Scout);
    ASSERT_TRUE(Answered(A_ADVERTISEMENT_REWARD::id));
    ASSERT_TRUE(Answered(A_MYCLUB_SCOUT_INFO::id)) << "the game asks for them";
    EXPECT_NE(Offered(), before);
    EXPECT_FALSE(place(1).isBuyToday);
}

TEST_F(Scouting, AScouterAndTheMasteryFindGreatPlayersAsMuchMoreOftenAsTheySay) {
    constexpr int looks = 600, great = 2;
    for (int slotNo = 3; slotNo <= allPlaces; ++slotNo) {
        ASSERT_TRUE(Look());
        ASSERT_EQ(Open(slotNo), S_SUCCESS);
    }
    auto share = [&] {
        int found = 0;
        for (int i = 0; i < looks; ++i) {
            Service::Scouting::Renew(*server->Find(account()));
            EXPECT_TRUE(Look());
            for (int cardTID : Offered()) found += PlayerTBL::GetData(cardTID)->cardGroupTID == great;
        }
        return double(found) / (looks * allPlaces);
    };
    double usual = 0;
    for (int slotNo = 1; slotNo <= allPlaces; ++slotNo)
        usual += MyClubFarmPlayerProbTBL::GetProbByGroupID(slotNo, great) / 1e8 / allPlaces;
    EXPECT_NEAR(share(), usual, 0.015);
    OnSend_R_MYCLUB_SCOUTER_RECRUIT(3);
    ASSERT_TRUE(Answered(A_MYCLUB_SCOUTER_RECRUIT::id));
    store.Run("INSERT INTO mastery (account, list, level) VALUES (?, 1, 5)", account());
    EXPECT_NEAR(share(), usual * 1.4, 0.018);
}

TEST_F(Scouting, WhoFindsTheClubFullWaitsInTheMail) {
    store.Run("UPDATE club SET cardMax = 0");
    ASSERT_TRUE(Reload());
    ASSERT_TRUE(Look());
    const int cardTID = Offered()[0], before = roster().invenCount();
    ASSERT_EQ(Sign(1), S_PLAYER_IS_MAILSEND);
    EXPECT_EQ(roster().invenCount(), before);
    EXPECT_TRUE(DataCenter::Inst::notificationMgr->IsValid(Notification::Type::C_NewCard));

    store.Run("UPDATE club SET cardMax = 50");
    OnSend_R_MAILITEM_RECV(*store.Value<int64_t>("SELECT uid FROM letter WHERE card = ?", cardTID));
    ASSERT_TRUE(Answered(A_MAILITEM_RECV::id));
    EXPECT_TRUE(roster().FindCardByTID(cardTID, RosterType::Inven));
}

// Invented buyers pay up to 1.4 times the floor.
TEST_F(Scouting, NobodyIsSignedToBeSoldForMore) {
    ASSERT_TRUE(Look());
    constexpr int64_t bestSkills = 300;
    for (auto& slot : club().faData.slots()) {
        if (!slot.slotPlayer) continue;
        auto floor = MyClub::Utility::GetAuctionRegistMinPrice(slot.slotPlayer.get());
        EXPECT_GT(double(slot.recruitMoney), 1.4 * double(floor + bestSkills));
    }
}
