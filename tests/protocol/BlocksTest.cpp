#include "cards/tables/PlayerTBL.h"
#include "facts/club/BuffManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/staff/TeamStaff.h"
#include "facts/notification/Notification.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/LoadPackets.h"
#include "tests/net/BytesOf.h"
#include "tests/protocol/Player.h"

using namespace Net::GProtocol;

namespace {
// What the game makes of packets, without a service.
struct Blocks : WithPlayer {
    template <class Body>
    void Receive(const Body& body, Net::Result (*reader)(PacketRead&)) {
        const Bytes bytes = BytesOf(body);
        PacketRead packet(bytes, Body::id, +SERVER_TYPE::GSERVER);
        EXPECT_TRUE(reader(packet).isOK());
        EXPECT_TRUE(packet.isRecvEnd());
    }

    UserInfo& user = UserInfo::Inst();
};
}  // namespace

TEST_F(Blocks, UnknownMoneyAndSpentLooksAreLeftOut) {
    OnRead_GAMEMONEY({{+MoneyType::Gold, 0, 100}, {+MoneyType::Gold, 1, 50}, {7, 0, 9}}, user.accountMoney);
    OnRead_GAMEMONEY({{+MoneyType::Gold, 0, 70}}, user.accountMoney);
    EXPECT_EQ(user.accountMoney.GetValue(MoneyType::Gold), 120);
    EXPECT_EQ(user.accountMoney.GetValue(MoneyType(7)), 0);

    OnRead_EMBLEM_INFO({{3, 1, 1, 24, 0}, {4, 1, 0, 24, 0}, {5, 0, 1, 0, 0}});
    EXPECT_FALSE(user.emblemMgr.isContain(3)) << "used, and its time is over";
    EXPECT_TRUE(user.emblemMgr.isContain(4)) << "its time hasn't begun";
    EXPECT_TRUE(user.emblemMgr.isContain(5));

    OnRead_ITEM_INFO({{1, 10, 2}, {1, 10, 3}, {2, 99999, 1}});
    EXPECT_EQ(ItemManager::Inst().GetItemByUID(1)->itemCount(), 5);
    EXPECT_EQ(ItemManager::Inst().count(), 1);
}

TEST_F(Blocks, AClubArrivesWithItsCardsInTheirPlaces) {
    auto& club = *DataCenter::Inst::myClubMgr;
    auto players = PlayerTBL::GetDatas();
    ASSERT_GT(players.size(), 2u);
    Net::MYCLUB_CARD first{.cardUID = 1, .cardTID = players[0].cardTID, .isLock = 1, .trainingCount = 2};
    first.createTime = DateTime::Of(2026, 4, 1);
    first.trainingStats[0] = 5;
    Net::MYCLUB_INFO info{.teamGroupTID = 1, .invenMaxCount = 50, .storageMaxCount = 20, .actionRank = 12};
    info.cards = {first, {.cardUID = 2, .cardTID = players[1].cardTID}, {.cardUID = 3, .cardTID = -5}};
    info.storage = {2, 3};
    info.cards[1].trainingExp = INT32_MAX;
    info.teamDecks = {{1, true, 40}, {2, false, 41}};
    info.staff = {{1, 1, 0, -10}, {4, 8, 0, 10}};
    Receive(Net::E_LOAD_MYCLUB{info}, OnRecv_E_LOAD_MYCLUB);

    EXPECT_EQ(club.createState, MyClub::CreateState::WasCreated);
    EXPECT_EQ(club.loadState, MyClub::LoadState::SeasonInfo);
    EXPECT_EQ(club.ladders.action.curRank.rank, 12);
    auto card = club.roster->FindCard(1, RosterType::Inven);
    ASSERT_TRUE(card);
    EXPECT_TRUE(card->isLock);
    EXPECT_EQ(card->myClubTrainingStatus()->detailStats[0], 5);
    EXPECT_TRUE(club.roster->FindCard(2, RosterType::Storage));
    EXPECT_FALSE(club.roster->FindCard(3)) << "no such card in this game";
    EXPECT_TRUE(DataCenter::Inst::notificationMgr->IsValid(Notification::Type::C_MyClubExpMax_Storage));
    EXPECT_TRUE(club.isFarmBuff() && club.teamStaff->farm.remainTimer.isExpire());
    EXPECT_FALSE(club.isScouterBuff() || club.isTrainerBuff());
    auto& slots = BuffManager::Decks().slotGroup;
    EXPECT_FALSE(slots[1]->isRequirementServerLock);
    EXPECT_TRUE(slots[2]->isRequirementServerLock);
    EXPECT_EQ(DataCenter::Inst::notificationMgr->GetData(Notification::Type::C_NewCard)->count, 1);

    Receive(Net::E_LOAD_MYCLUB(), OnRecv_E_LOAD_MYCLUB);
    EXPECT_FALSE(club.isCreate());
    EXPECT_TRUE(club.roster->FindCard(1)) << "the rest is left alone";
}
