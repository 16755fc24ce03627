#include "tests/Walk.h"

struct MailWalk : Walk {
    void Write(int itemTID, int count, int seconds = 20 * 24 * 3600) {
        Store().Run(
            "INSERT INTO letter (account, type, item, count, expires) SELECT id, 1, ?, ?, unixepoch() + ? FROM account "
            "WHERE id < 1000000",
            itemTID, count, seconds);
    }
};

TEST_F(MailWalk, LettersAreTakenAndWhatTheyHeldIsUsedAndTraded) {
    constexpr int gold = 1, gems = 2, medals = 3, drink = 11, cardPack = 30, bundle = 41, patch = 121, emblem = 202;
    ASSERT_TRUE(Play("arrive"));
    Store().Run("DELETE FROM letter");
    for (auto [item, count] : {std::pair(gold, 1),
                               {gold, 2},
                               {gold, 3},
                               {patch, 72},
                               {emblem, 1},
                               {drink, 4},
                               {gems, 999},
                               {emblem, 1},
                               {medals, 45},
                               {bundle, 1},
                               {cardPack, 3}})
        Write(item, count);
    Write(gold, 700, 5 * 3600);
    ASSERT_TRUE(Play("mail/letters"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM letter"), 0);
    ASSERT_TRUE(Play("mail/items", "--seed 1")) << "with a seed that draws no star, whose show is longer";
    EXPECT_EQ(Store().Value<int>("SELECT count FROM item WHERE tid = ?", cardPack), 5)
        << "three opened, three for the club, two traded for";
}

TEST_F(MailWalk, ALetterThatRunsOutBeforeHisEyesGoes) {
    constexpr int gold = 1;
    ASSERT_TRUE(Play("arrive"));
    Store().Run("DELETE FROM letter");
    Write(gold, 700, 5 * 3600);
    EXPECT_TRUE(Play("mail/run-out"));
}

TEST_F(MailWalk, RareLettersAndPacksOpenTheirOwnBoxes) {
    constexpr int gold = 1, gems = 2, clubPack = 31, ratePlea = 47, invitation = 67;
    ASSERT_TRUE(Play("arrive"));
    Store().Run("DELETE FROM letter");
    Store().Run("INSERT INTO item (account, tid, count) SELECT id, ?, 1 FROM account WHERE id < 1000000", clubPack);
    for (int i = 1; i <= 20; ++i) Write(gold, i);
    Write(gold, 1);
    Store().Run("UPDATE letter SET type = ? WHERE uid = (SELECT max(uid) FROM letter)", ratePlea);
    Write(gems, 20);
    Store().Run("UPDATE letter SET type = ?, card = 4711 WHERE uid = (SELECT max(uid) FROM letter)", invitation);
    EXPECT_TRUE(Play("mail/rare"));
}

TEST_F(MailWalk, APackFromALetterWaitsInTheInventory) {
    constexpr int clubPack = 31;
    EXPECT_TRUE(Play("mail/choice", "", {{"a pack", [&] { Write(clubPack, 1); }}}));
}

TEST_F(MailWalk, AnAceWhoIsPutIntoTheLineupStartsTheNextGame) {
    constexpr int ace = 1114200;
    EXPECT_TRUE(Play("mail/ace", "", {{"an ace", [&] {
                                           Store().Run("DELETE FROM letter");
                                           Write(0, 1);
                                           Store().Run("UPDATE letter SET card = ?", ace);
                                       }}}));
    EXPECT_EQ(Store().Value<int>("SELECT slot FROM card WHERE tid = ? AND list = 1", ace), 0);
}

TEST_F(MailWalk, WhatTheAuctionOwesHimWaits) {
    constexpr int gold = 1, soldCard = 26, boughtCard = 28;
    constexpr int64_t never = 253'402'300'799;
    ASSERT_TRUE(Play("arrive"));
    auto store = Store();
    store.Run("DELETE FROM letter");
    Write(gold, 4200);
    store.Run("UPDATE letter SET type = ?, expires = ?", soldCard, never);
    store.Run("INSERT INTO card (account, tid, isTradeable, trainings) SELECT 0, tid, 1, 3 FROM card LIMIT 1");
    store.Run(
        "INSERT INTO letter (account, type, item, count, expires, card, cardUID)"
        " SELECT letter.account, ?, 0, 0, ?, tid, card.uid FROM letter, card ORDER BY card.uid DESC LIMIT 1",
        boughtCard, never);
    const int cardUID = *store.Value<int>("SELECT max(cardUID) FROM letter");
    ASSERT_TRUE(Play("mail/market"));
    EXPECT_EQ(store.Value<int>("SELECT trainings FROM card WHERE uid = ? AND account BETWEEN 1 AND 999999", cardUID),
              3);
}
