#include "protocol/mail/Mail.h"

#include <gmock/gmock.h>

#include "cards/Roster.h"
#include "cards/club/MyClubInfo.h"
#include "cards/tables/PlayerTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/mail/ItemExchange.h"
#include "facts/mail/MailBox.h"
#include "facts/notification/Notification.h"
#include "net/Request.h"
#include "protocol/mail/ItemExchange.h"
#include "protocol/packets/ItemExchangePackets.h"
#include "protocol/packets/LineupPackets.h"
#include "tests/protocol/Player.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;

namespace {
constexpr int gold = 1, stamps = 3, fanLetter = 10, energyDrink = 11, emblem = 202;

struct Letters : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        box.Reset();
    }
    int64_t Write(int itemTID, int count, int seconds = 100000, int card = 0) {
        store.Run(
            "INSERT INTO letter (account, type, item, count, card, expires) VALUES (?, 1, ?, ?, ?, unixepoch() + ?)",
            UserInfo::Inst().accountID(), itemTID, count, card, seconds);
        return store.lastId();
    }
    void Fetch() {
        box.Reset();
        OnSend_R_MAILITEM_LIST(1, Mail::Define::REQ_MAIL_COUNT);
        ASSERT_TRUE(Until([&] { return box.isComplete; }));
    }
    Net::ReturnCode Open(const std::vector<int64_t>& letters) {
        OnSend_R_MAILITEM_RECV_ALL(letters);
        return Code(A_MAILITEM_RECV::id);
    }
    int64_t Owned(int itemTID) { return ItemExchange::GetRemainingItemCount(itemTID); }

    MailBox& box = MailBox::Inst();
};
}  // namespace

TEST_F(Letters, ArriveWholeInPages) {
    Fetch();
    EXPECT_TRUE(box.lstMail.empty());
    for (int i = 0; i < 23; ++i) Write(gold, i + 1);
    Write(gold, 1, -5);
    Write(energyDrink, 2, 60);
    Fetch();
    ASSERT_EQ(box.curMailCount(), 24) << "one has run out";
    EXPECT_EQ(box.lstMail[0].itemUnit.itemTID, energyDrink) << "the newest first";
    EXPECT_EQ(box.lstMail[23].itemUnit.itemCount, 1);
    EXPECT_EQ(DataCenter::Inst::notificationMgr->GetData(Notification::Type::X_MailExpire)->count, 1);
    for (auto [index, count] : {std::pair(0, 10), {-3, 10}, {1, 0}, {1, -1}}) {
        OnSend_R_MAILITEM_LIST(index, count);
        EXPECT_EQ(Code(A_MAILITEM_LIST::id), E_PAGE_IS_INVALID);
    }
}

TEST_F(Letters, AreOpenedOnceAndOnlyByTheirOwner) {
    int64_t money = Owned(gold), letters = Owned(fanLetter);
    std::vector<int64_t> mine{Write(gold, 500), Write(fanLetter, 2), Write(fanLetter, 3), Write(emblem, 1)};
    Fetch();
    EXPECT_EQ(Open(mine), S_SUCCESS);
    EXPECT_EQ(Owned(gold), money + 500);
    EXPECT_EQ(Owned(fanLetter), letters + 5);
    EXPECT_TRUE(UserInfo::Inst().emblemMgr.isContain(2));
    EXPECT_EQ(box.curMailCount(), 0);
    EXPECT_EQ(Open(mine), E_MAILBOX_INVALID_MAILITEM) << "a second time";

    int64_t another = Write(gold, 1000000);
    store.Run("UPDATE letter SET account = 4711");
    EXPECT_EQ(Open({another}), E_MAILBOX_INVALID_MAILITEM);
    OnSend_R_MAILITEM_DELETE(another);
    EXPECT_EQ(Code(A_MAILITEM_DELETE::id), E_MAILBOX_INVALID_MAILITEM);
    EXPECT_EQ(Owned(gold), money + 500);
}

TEST_F(Letters, OneThatIsNamedTwicePaysOnce) {
    int64_t money = Owned(gold), letter = Write(gold, 500);
    EXPECT_EQ(Open({letter, letter, letter}), S_SUCCESS);
    EXPECT_EQ(Owned(gold), money + 500);
    EXPECT_EQ(Open({Write(gold, 500, -1)}), E_MAILBOX_INVALID_MAILITEM) << "run out";
}

TEST_F(Letters, LapseAndAreGone) {
    int64_t letter = Write(gold, 500, -1);
    OnSend_N_LOGIN_EVENT();
    EXPECT_EQ(Open({letter}), E_MAILBOX_INVALID_MAILITEM);
    Fetch();
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM letter WHERE uid = ?", letter), 0);
}

TEST_F(Letters, AnEmblemThatHeHasBringsGold) {
    int64_t money = Owned(gold), first = Write(emblem, 1), second = Write(emblem, 1);
    EXPECT_EQ(Open({first}), S_SUCCESS);
    EXPECT_EQ(Owned(gold), money);
    Fetch();
    const ItemUnitEx promised = box.FindMail(second)->itemUnit;
    EXPECT_EQ(promised.itemTID, gold);
    EXPECT_EQ(Open({second}), S_SUCCESS);
    EXPECT_EQ(Owned(gold), money + promised.itemCount);
}

TEST_F(Letters, AFanLetterBringsGoldAtTheHighestLevel) {
    const int64_t money = Owned(gold), letters = Owned(fanLetter);
    store.Run("UPDATE account SET exp = 100000000, giftedLevel = 50");
    EXPECT_EQ(Open({Write(fanLetter, 2)}), S_SUCCESS);
    EXPECT_EQ(Owned(gold), money + 1000);
    EXPECT_EQ(Owned(fanLetter), letters);
}

TEST_F(Letters, OneThatArrivesBetweenTwoPagesDoublesNone) {
    Hear(Net::A_MAILITEM_LIST{{.maxMailCount = 2, .mailDatas = {{2, 1, gold, 9}}}});
    Hear(Net::A_MAILITEM_LIST{{.maxMailCount = 3, .mailDatas = {{2, 1, gold, 9}, {1, 1, gold, 9}}}});
    EXPECT_EQ(box.curMailCount(), 2);
}

TEST_F(Letters, FiveAreTakenTogether) {
    using Ids = std::vector<int64_t>;
    for (int type : {47, 1, 67, 1, 1, 1, 1}) box.lstMail.push_back({.mailUID = box.nxtMailIndex(), .mailType = type});
    EXPECT_EQ(box.MailsToReceive(), (Ids{2, 4, 5})) << "the plain ones among the first five";
    for (int letter : {7, 6, 5, 4, 2}) EXPECT_TRUE(box.ToggleSelect(letter));
    EXPECT_FALSE(box.ToggleSelect(1));
    EXPECT_TRUE(box.ToggleSelect(6));
    Hear(Net::A_MAILITEM_DELETE{4});
    EXPECT_EQ(box.MailsToReceive(), (Ids{7, 5, 2})) << "not the one that was deleted";
}

TEST_F(Letters, AreReadByTheirKindAndEndWithAnEmptyPage) {
    int card = PlayerTBL::GetDatas()[0].cardTID;
    Hear(Net::A_MAILITEM_LIST{
        {.maxMailCount = 3, .mailDatas = {{1, 67, gold, 9, 4711}, {2, 1, gold, 9, card}, {3, 1, 0, 0, 0}}}});
    ASSERT_EQ(box.curMailCount(), 3);
    EXPECT_TRUE(box.lstMail[0].specialCode == 4711 && !box.lstMail[0].playerBase);
    EXPECT_TRUE(box.lstMail[1].playerBase && box.lstMail[1].itemUnit.itemCount == 1);
    EXPECT_FALSE(box.lstMail[2].playerBase || box.lstMail[2].itemUnit.itemTID > 0);

    Hear(Net::A_MAILITEM_LIST{{.maxMailCount = 40}});
    EXPECT_FALSE(Packet::IsLock(R_MAILITEM_LIST::id)) << "it doesn't ask for ever";
}

TEST_F(Letters, WhatCantBeTakenStays) {
    int card = PlayerTBL::GetDatas()[0].cardTID;
    int64_t withCard = Write(0, 0, 1000, card), withGold = Write(gold, 5);
    Fetch();
    EXPECT_EQ(Open({withCard}), E_MAILBOX_RECVFAIL_CARD_NEED_MYCLUB);
    EXPECT_EQ(Open({withCard, withGold}), S_SUCCESS);
    ASSERT_EQ(box.curMailCount(), 1);
    EXPECT_EQ(box.lstMail[0].mailUID, withCard);
    store.Run("INSERT INTO club (account, team, cardMax) VALUES (?, 1, 10)", UserInfo::Inst().accountID());
    EXPECT_EQ(Open({withCard}), S_SUCCESS);
    EXPECT_EQ(store.Value<int>("SELECT tid FROM card WHERE account > 0"), card);
}

TEST_F(Letters, ACardComesAsItsClubHasLeftIt) {
    constexpr int points = 42000000, uid = 501;
    const int card = PlayerTBL::GetDatas()[0].cardTID;
    store.Run("INSERT INTO club (account, team, cardMax) VALUES (?, 1, 10)", UserInfo::Inst().accountID());
    store.Run("INSERT INTO card (uid, account, tid, isTradeable, enhancePoint) VALUES (?, 0, ?, 1, ?)", uid, card,
              points);
    const int64_t letter = Write(0, 0, 1000, card);
    store.Run("UPDATE letter SET cardUID = ? WHERE uid = ?", uid, letter);
    EXPECT_EQ(Open({letter}), S_SUCCESS);
    ASSERT_TRUE(Answered(A_MYCLUB_INFO::id));
    const auto& owned = DataCenter::Inst::myClubMgr->roster->FindCard(uid);
    ASSERT_TRUE(owned);
    EXPECT_EQ(owned->myClubInfo->enhance.point, points);
}

TEST_F(Letters, ItemsAreTradedIn) {
    constexpr int drinks = 5;  // of ItemExchange.csv
    OnSend_R_ITEM_EXCHANGE_LIST();
    ASSERT_TRUE(Answered(A_ITEM_EXCHANGE_LIST::id));
    EXPECT_FALSE(DataCenter::Inst::itemExchangeMgr->ExistsExchangeable()) << "gold alone calls nobody there";
    ASSERT_EQ(Open({Write(stamps, 50)}), S_SUCCESS);
    EXPECT_TRUE(DataCenter::Inst::itemExchangeMgr->ExistsExchangeable());
    auto* offer = DataCenter::Inst::itemExchangeMgr->Find(drinks);
    ASSERT_TRUE(offer);
    int limit = offer->totalExchangeCount, price = offer->sourCount;
    int64_t money = Owned(stamps);
    EXPECT_EQ(offer->AbleExchangeCount(), std::min<int64_t>(limit, money / price));

    auto trade = [&](int offer, int count) {
        Net::Request(R_ITEM_EXCHANGE_DEAL{{offer, count}});
        return Code(A_ITEM_EXCHANGE_DEAL::id);
    };
    EXPECT_EQ(trade(drinks, 2), S_SUCCESS);
    EXPECT_EQ(Owned(stamps), money - 2 * price);
    EXPECT_EQ(store.Value<int64_t>("SELECT amount FROM wallet WHERE type = 2"), Owned(stamps));
    EXPECT_EQ(offer->takenCount, 2);
    Fetch();
    ASSERT_EQ(box.curMailCount(), 1);
    EXPECT_EQ(box.lstMail[0].itemUnit.itemTID, energyDrink);
    EXPECT_EQ(box.lstMail[0].itemUnit.itemCount, 2);

    store.Run("UPDATE wallet SET amount = 100000000");
    for (auto [offer, count, code] : {std::tuple(drinks, 0, E_SHOP_BUYCOUNT_IS_OVER),
                                      {drinks, -1, E_SHOP_BUYCOUNT_IS_OVER},
                                      {drinks, INT32_MAX, E_SHOP_BUYCOUNT_IS_OVER},
                                      {drinks, limit - 1, E_SHOP_BUYCOUNT_IS_OVER},
                                      {99, 1, E_SHOP_ELEMENT_IS_EXPIRED},
                                      {drinks, limit - 2, S_SUCCESS}})
        EXPECT_EQ(trade(offer, count), code) << offer << ": " << count;
    EXPECT_EQ(offer->ExchangeState(), ItemExchange::Slot::State::Soldout);
    store.Run("UPDATE exchange SET month = month - 1");
    EXPECT_EQ(trade(drinks, 1), S_SUCCESS) << "a new month";
}
