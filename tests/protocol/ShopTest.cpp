#include "protocol/shop/Shop.h"

#include <gmock/gmock.h>

#include "cards/club/MyClubInfo.h"
#include "cards/tables/PlayerStatTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/notification/Notification.h"
#include "facts/shop/ShopKindTBL.h"
#include "facts/shop/ShopManager.h"
#include "facts/shop/ShopTables.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "net/Packet.h"
#include "protocol/packets/InventoryPackets.h"
#include "protocol/packets/NoticePackets.h"
#include "protocol/packets/ShopPackets.h"
#include "protocol/shop/Inventory.h"
#include "runtime/base/Random.h"
#include "runtime/ui/Selectable.h"
#include "service/shop/PackTables.h"
#include "service/shop/Packs.h"
#include "tests/protocol/Player.h"
#include "tests/protocol/Told.h"

OTHER_POPUPS(ShopPackageOpenBoxUI, CardFilterBoxUI)

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {
// Goods and packs of content/tables/ShopGoods.csv, Item.csv and PackContents.csv.
constexpr int rookieBundle = 101, lockers = 103, coins = 104, scoutPacks = 201, firstPitch = 302, cleanUp = 318,
              noHitter = 319;
constexpr int locker = 42, fanLetterItem = 10, scoutPack = 30, starPack = 34;

struct ShopFlow : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ShopManager::Inst().goodsList.clear();
        ASSERT_TRUE(Enter());
        Fill();
        MainUI::SettingMessageBoxUI();
    }
    void Fill() {
        store.Run("UPDATE wallet SET amount = 1000000");
        Again();
    }
    // The next login.
    void Again() {
        net.Initialize();
        Packet::UnlockAll();
        Forget();
        ASSERT_TRUE(Enter());
    }
    Net::ReturnCode Buy(int shopUID, int option = 0, bool isSale = false, bool isBonus = false) {
        OnSend_R_SHOP_BUY(shopUID, option, isSale, isBonus);
        return Code(A_SHOP_BUY::id);
    }
    void FoundClub(int room) {
        store.Run("INSERT OR REPLACE INTO club (account, team, cardMax) VALUES (?, 1, ?)", UserInfo::Inst().accountID(),
                  room);
    }
    int Give(int itemTID, int count) {
        store.Run("INSERT INTO item (account, tid, count) VALUES (?, ?, ?)", UserInfo::Inst().accountID(), itemTID,
                  count);
        int uid = int(store.lastId());
        ItemManager::Inst().AddItem(uid, itemTID, count, 0, 0, 0);
        return uid;
    }
    int64_t Money(MoneyType type) { return UserInfo::Inst().accountMoney.GetValue(type); }
    int64_t Count(int itemTID) {
        auto item = ItemManager::Inst().GetItemByTID(itemTID);
        return item ? item->itemCount() : 0;
    }
    // In the game and in the service, which must agree.
    int64_t Owned(int itemTID) {
        auto stored = store.Value<int64_t>("SELECT coalesce(sum(count), 0) FROM item WHERE tid = ?", itemTID);
        EXPECT_EQ(Count(itemTID), stored) << "of item " << itemTID;
        return *stored;
    }
    const GoodsData& Goods(int shopUID) {
        for (auto& [kind, list] : ShopManager::Inst().goodsList)
            for (auto& goods : list)
                if (goods.shopUID == shopUID) return goods;
        static const GoodsData none;
        return none;
    }
};
}  // namespace

TEST_F(ShopFlow, ShowsWhatItSells) {
    OnSend_R_SHOP_LIST(2);
    ASSERT_TRUE(Answered(A_SHOP_LIST::id));
    auto& goods = Goods(lockers);
    EXPECT_EQ(goods.itemTID, locker);
    EXPECT_EQ(goods.moneyType, MoneyType::Gold);
    EXPECT_FALSE(goods.GetActiveTag(ShopTag::SALE)) << "only larger portions are cheaper";
    EXPECT_FALSE(goods.GetActiveTag(ShopTag::BONUSE));
    EXPECT_EQ(goods.buyOptions.size(), 3u);
    auto& cheaper = Goods(rookieBundle);
    EXPECT_TRUE(cheaper.GetActiveTag(ShopTag::SALE));
    ASSERT_EQ(cheaper.buyOptions.size(), 1u);
    EXPECT_LT(cheaper.buyOptions[0].priceDiscount, cheaper.buyOptions[0].priceOriginal);
    for (auto& thing : Service::PackContentsTBL::GetDatas(ItemTBL::GetData(locker)->itemEffectValue))
        EXPECT_NE(goods.goodsDescript.find(std::to_string(thing.chance) + "%"), std::string::npos)
            << goods.goodsDescript;
    EXPECT_TRUE(Goods(coins).buyOptions[1].bonusItem.isValid());

    auto list = ShopManager::Inst().goodsList;
    OnSend_R_SHOP_LIST(99);
    EXPECT_EQ(Code(A_SHOP_LIST::id), E_SHOP_ELEMENT_IS_INVALID);
    EXPECT_EQ(ShopManager::Inst().goodsList.size(), list.size());
}

TEST_F(ShopFlow, NoGoodsWearTwoBadges) {
    for (auto& kind : ShopKindTBL::GetDatas()) {
        OnSend_R_SHOP_LIST(kind.kindTID);
        ASSERT_TRUE(Answered(A_SHOP_LIST::id));
        for (auto& goods : ShopManager::Inst().goodsList[kind.kindTID]) {
            int badges = 0;
            for (auto& badge : ShopTagTBL::GetDatas()) badges += goods.GetActiveTag(ShopTag(badge.TID - 1));
            EXPECT_LE(badges, 1) << goods.goodsTitle;
        }
    }
}

TEST_F(ShopFlow, WhatIsBoughtIsPaidAndStaysAfterTheNextLogin) {
    int64_t gems = Money(MoneyType::Cash), gold = Money(MoneyType::Gold);
    ASSERT_EQ(Buy(rookieBundle, 0, true), S_SUCCESS);
    ASSERT_TRUE(Answered(A_INVENTORY_ITEM_USE_PACKAGE::id)) << "opened at once";
    EXPECT_EQ(Money(MoneyType::Cash), gems - 40) << "the sale's price";
    EXPECT_EQ(Money(MoneyType::Gold), gold + 10000);
    EXPECT_EQ(Owned(scoutPack), 3);
    EXPECT_EQ(Owned(40), 0) << "the bundle itself is gone";
    EXPECT_EQ(Buy(rookieBundle), E_SHOP_BUYCOUNT_IS_OVER);

    Again();
    EXPECT_EQ(Money(MoneyType::Cash), gems - 40);
    EXPECT_EQ(Owned(scoutPack), 3);
    OnSend_R_SHOP_LIST(2);
    ASSERT_TRUE(Answered(A_SHOP_LIST::id));
    EXPECT_EQ(Goods(rookieBundle).personalBuy, 1);
}

TEST_F(ShopFlow, RefusesWhatIsntSoldLikeThat) {
    int64_t gold = Money(MoneyType::Gold), gems = Money(MoneyType::Cash);
    EXPECT_EQ(Buy(4711), E_SHOP_ELEMENT_IS_INVALID);
    EXPECT_EQ(Buy(rookieBundle, 1), E_SHOP_ELEMENT_IS_INVALID) << "it has one option";
    EXPECT_EQ(Buy(rookieBundle, 200), E_SHOP_ELEMENT_IS_INVALID);
    EXPECT_EQ(Buy(coins, 0, true), E_SHOP_SALE_IS_EXPIRED) << "a sale that isn't on";
    EXPECT_EQ(Buy(lockers, 0, false, true), E_SHOP_BONUS_IS_EXPIRED);
    EXPECT_EQ(Buy(noHitter), E_SHOP_CONDITION_NOT_CLEAR) << "to be earned first";
    EXPECT_EQ(Money(MoneyType::Gold), gold);
    EXPECT_EQ(Money(MoneyType::Cash), gems);
    store.Run("UPDATE wallet SET amount = 10");
    EXPECT_EQ(Buy(lockers), E_GAMEMONEY_NOT_ENOUGH_GOLD);
    EXPECT_FALSE(store.Value<int>("SELECT 1 FROM purchase"));
    EXPECT_EQ(store.Value<int>("SELECT min(amount) FROM wallet"), 10);
}

TEST_F(ShopFlow, EmblemsAreFoundByTheirLinkAndSoldOnce) {
    GoodsData linked;
    claimed[A_SHOP_ELEMENT::id] = [&](PacketRead& packet) { return OnRecv_A_SHOP_ELEMENT(packet, linked); };
    OnSend_R_SHOP_ELEMENT(302);
    ASSERT_TRUE(Answered(A_SHOP_ELEMENT::id));
    Net::GProtocol::OnSend_R_SHOP_BUY(linked, 0);
    ASSERT_TRUE(Answered(A_SHOP_BUY::id));
    EXPECT_TRUE(UserInfo::Inst().emblemMgr.isContain(2));
    EXPECT_EQ(Buy(firstPitch), E_SHOP_BUYCOUNT_IS_OVER);

    OnSend_R_SHOP_ELEMENT(0);
    EXPECT_EQ(Code(A_SHOP_ELEMENT::id), E_SHOP_ELEMENT_IS_INVALID);
    store.Run("INSERT INTO earnedEmblem (account, emblem) VALUES (?, 18)", UserInfo::Inst().accountID());
    OnSend_R_SHOP_EMBLEM_CONDITION_CLEAR_LIST();
    ASSERT_TRUE(Answered(A_SHOP_EMBLEM_CONDITION_CLEAR_LIST::id));
    EXPECT_TRUE(UserInfo::Inst().emblemMgr.GetUnLockState(18));
    EXPECT_FALSE(UserInfo::Inst().emblemMgr.GetUnLockState(19));
    EXPECT_EQ(Buy(cleanUp), S_SUCCESS);
}

TEST_F(ShopFlow, AServiceThatStopsTakesAllOrNothing) {
    int64_t gold = Money(MoneyType::Gold);
    for (bool isServed : {false, true}) {
        OnSend_R_SHOP_BUY(scoutPacks, 0, false, false);
        Stage::Frame(0.02);
        auto isSold = [&] { return store.Value<int64_t>("SELECT min(amount) FROM wallet WHERE type = 0") < gold; };
        for (int tries = 100; isServed && !isSold() && tries > 0; --tries) server->Serve(100);  // nobody hears of it
        server.emplace(store, client);
        port = server->Listen(SERVER_TYPE::GSERVER);
        Again();
        EXPECT_EQ(Money(MoneyType::Gold), gold - (isServed ? 5000 : 0));
        EXPECT_EQ(Owned(scoutPack), isServed ? 1 : 0);
    }
}

TEST_F(ShopFlow, PacksHoldWhatTheyPromise) {
    int uid = Give(locker, 100);
    OnSend_R_INVENTORY_ITEM_USE(ItemEffectType::RandomItemPackage, uid, 100, false);
    ASSERT_TRUE(Answered(A_INVENTORY_ITEM_USE_RANDOMPACK::id));
    EXPECT_EQ(Owned(locker), 0);
    EXPECT_GT(Owned(fanLetterItem), 40) << "4 of 10 lockers hold two";

    int bags = Give(43, 2);
    int64_t gold = Money(MoneyType::Gold);
    OnSend_R_INVENTORY_ITEM_USE(ItemEffectType::RandomMoneyPackage, bags, 2, false);
    ASSERT_TRUE(Answered(A_INVENTORY_ITEM_USE_MONEYPACK::id));
    EXPECT_GE(Money(MoneyType::Gold), gold + 2 * 3000);

    for (int count : {0, -1, 1, 1000}) {
        OnSend_R_INVENTORY_ITEM_USE(ItemEffectType::RandomItemPackage, bags, count, false);
        EXPECT_FALSE(Answered(A_INVENTORY_ITEM_USE_RANDOMPACK::id)) << "they are used up";
    }
    int letter = Give(14, 5);
    OnSend_R_INVENTORY_ITEM_USE(ItemEffectType::Package, letter, 1, false);
    EXPECT_EQ(Code(A_INVENTORY_ITEM_USE_PACKAGE::id), E_ITEM_WRONG_USE);
    OnSend_R_INVENTORY_ITEM_DELETE(letter);
    ASSERT_TRUE(Answered(A_INVENTORY_ITEM_DELETE::id));
    OnSend_R_INVENTORY_ITEM_DELETE(letter);
    EXPECT_EQ(Code(A_INVENTORY_ITEM_DELETE::id), E_ITEM_NOT_FOUND_ITEM_FROM_INVENUID);
}

TEST_F(ShopFlow, FanLettersGiveExperience) {
    int letters = Give(fanLetterItem, 3);
    OnSend_R_INVENTORY_ITEM_USE(ItemEffectType::AccountExp, letters, 3, false);
    ASSERT_TRUE(Answered(A_INVENTORY_ITEM_USE_EXP::id));
    EXPECT_EQ(UserInfo::Inst().account.accountExp, 3 * ItemTBL::GetData(fanLetterItem)->itemEffectValue);
    EXPECT_EQ(store.Value<int64_t>("SELECT exp FROM account"), UserInfo::Inst().account.accountExp);
}

TEST_F(ShopFlow, CardPacksNeedAClubWithRoom) {
    EXPECT_EQ(Buy(scoutPacks, 1), S_SUCCESS);
    EXPECT_EQ(Owned(scoutPack), 5) << "they wait for a club";
    int uid = ItemManager::Inst().GetItemByTID(scoutPack)->itemUID;
    auto open = [&](int count, bool isShopOpen) {
        OnSend_R_INVENTORY_ITEM_USE_CARDPACK(uid, count, isShopOpen, {});
        return Code(A_INVENTORY_ITEM_USE_CARDPACK::id);
    };
    EXPECT_EQ(open(1, false), E_ITEM_NOT_CREATED_MYCLUB);
    FoundClub(3);
    EXPECT_EQ(open(2, false), S_SUCCESS);
    EXPECT_EQ(open(2, false), S_INVEN_CARDPACK_IS_NOT_ALL_OPEN);
    EXPECT_EQ(open(2, false), E_ITEM_NOT_ENOUGH_MYCLUB_PLAYER_INVEN);
    EXPECT_EQ(open(2, true), S_PLAYER_IS_INVEN_RECV_ALL);
    EXPECT_EQ(open(0, true), E_ITEM_NOT_ENOUGH);
    EXPECT_EQ(Owned(scoutPack), 2);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM card WHERE account > 0"), 3);
    EXPECT_EQ(DataCenter::Inst::notificationMgr->GetData(Notification::Type::C_NewCard)->count, 3);
}

TEST_F(ShopFlow, ChoicesOfAPackAreKeptAndPaid) {
    FoundClub(100);
    int packs = Give(33, 60), stars = Give(starPack, 60);
    int64_t gold = Money(MoneyType::Gold);
    FilterData club{.index = 0, .kind = FilterKind::Team, .minValue = 4, .maxValue = 4};
    OnSend_R_INVENTORY_ITEM_USE_CARDPACK(packs, 20, false, {club});
    ASSERT_TRUE(Answered(A_INVENTORY_ITEM_USE_CARDPACK::id));
    EXPECT_EQ(Money(MoneyType::Gold), gold - 20 * RuleKindTBL::GetData(4)->ruleData[0].cost);
    for (auto& [tid] : store.Rows<int>("SELECT tid FROM card WHERE account > 0"))
        EXPECT_EQ(PlayerTBL::GetData(tid)->teamGroupTID, 4);

    FilterData greatDay{.index = 0, .kind = FilterKind::OVR, .minValue = 78, .maxValue = 120};
    OnSend_R_INVENTORY_ITEM_USE_CARDPACK(stars, 10, false, {greatDay});
    ASSERT_TRUE(Answered(A_INVENTORY_ITEM_USE_CARDPACK::id));
    EXPECT_TRUE(Answered(E_BROADCAST_MESSAGE::id)) << "everybody hears of it";

    FilterData everything{.index = 0, .kind = FilterKind::OVR, .minValue = 100, .maxValue = 120};
    OnSend_R_INVENTORY_ITEM_USE_CARDPACK(packs, 1, false, {everything});
    EXPECT_EQ(Code(A_INVENTORY_ITEM_USE_CARDPACK::id), E_ITEM_WRONG_USE) << "not on the list";
    EXPECT_EQ(Owned(33), 40);

    store.Run("DELETE FROM card WHERE account > 0");
    OnSend_R_INVENTORY_ITEM_USE_CARDPACK(stars, 50, false, {});
    ASSERT_TRUE(Answered(A_INVENTORY_ITEM_USE_CARDPACK::id));
    for (auto& [tid] : store.Rows<int>("SELECT tid FROM card WHERE account > 0"))
        EXPECT_GE(PlayerStatTBL::GetData(tid)->overall, 70) << "it promises stars";
}

TEST_F(ShopFlow, NoCountIsBelieved) {
    FoundClub(3);
    struct {
        int itemTID;
        uint16_t answer;
    } kinds[] = {{40, A_INVENTORY_ITEM_USE_PACKAGE::id},
                 {43, A_INVENTORY_ITEM_USE_MONEYPACK::id},
                 {locker, A_INVENTORY_ITEM_USE_RANDOMPACK::id},
                 {fanLetterItem, A_INVENTORY_ITEM_USE_EXP::id},
                 {scoutPack, A_INVENTORY_ITEM_USE_CARDPACK::id}};
    for (auto& kind : kinds) {
        int uid = Give(kind.itemTID, 5);
        store.Run("INSERT INTO item (account, tid, count) VALUES (900, ?, 5)", kind.itemTID);
        int ofAnother = int(store.lastId()), changes = *store.Value<int>("SELECT total_changes()");
        for (auto [item, count] :
             {std::pair(uid, 0), {uid, -1}, {uid, 6}, {uid, INT32_MIN}, {uid, INT32_MAX}, {ofAnother, 1}, {-1, 1}}) {
            OnSend_R_INVENTORY_ITEM_USE(ItemTBL::GetData(kind.itemTID)->itemEffectType, item, count, true);
            EXPECT_GE(+Code(kind.answer), Net::firstError) << kind.itemTID << ": " << count;
            EXPECT_EQ(Told().size(), 1);
        }
        EXPECT_EQ(store.Value<int>("SELECT total_changes()"), changes) << kind.itemTID;
        EXPECT_EQ(ItemManager::Inst().GetItemByUID(uid)->itemCount(), 5);
    }
}

TEST_F(ShopFlow, APriceIsTheServicesOwn) {
    OnSend_R_SHOP_LIST(2);
    ASSERT_TRUE(Answered(A_SHOP_LIST::id));
    GoodsData forged = Goods(107);
    forged.buyOptions[0] = {.itemTID = starPack, .itemCount = 1000, .priceOriginal = -5, .priceDiscount = -5};
    int64_t gold = Money(MoneyType::Gold), keys = Owned(14);
    Net::GProtocol::OnSend_R_SHOP_BUY(forged, 0);
    ASSERT_TRUE(Answered(A_SHOP_BUY::id));
    EXPECT_EQ(Money(MoneyType::Gold), gold - 2000);
    EXPECT_EQ(Owned(14), keys + 20);
    EXPECT_EQ(Owned(starPack), 0);
    for (int shopUID : {0, -1, INT32_MIN, INT32_MAX})
        EXPECT_EQ(Buy(shopUID, -1, true, true), E_SHOP_ELEMENT_IS_INVALID);
}

TEST_F(ShopFlow, OneCardInFourIsACopyFromTheLineupAndTheOddsStay) {
    constexpr int draws = 20'000, scoutPack = 1, clay = 1, turf = 2;
    std::vector<int> lineup;
    for (int kind : {clay, turf})
        lineup.push_back(std::ranges::find(PlayerTBL::GetDatas(), kind, &PlayerData::cardKindTID)->cardTID);
    int copies = 0;
    std::map<int, int> ofKind;
    for (int cardTID : Service::Packs::DrawCards(*RuleKindTBL::GetData(scoutPack), {}, draws, lineup)) {
        copies += int(std::ranges::count(lineup, cardTID));
        ++ofKind[PlayerTBL::GetData(cardTID)->cardKindTID];
    }
    double share = 0;
    for (auto& kind : Service::CardPackChanceTBL::GetDatas(scoutPack)) {
        EXPECT_NEAR(100.0 * ofKind[kind.cardKindTID] / draws, kind.chance, 2);
        if (kind.cardKindTID <= turf) share += kind.chance / 4.0;
    }
    EXPECT_NEAR(100.0 * copies / draws, share, 2);
}

// With so many draws, a share is off by a hundredth less than once in a billion times.
TEST_F(ShopFlow, EveryPackKeepsTheOddsThatItShows) {
    constexpr int draws = 100'000;
    int packs = 0;
    for (auto& item : ItemTBL::GetDatas()) {
        if (Service::Packs::Odds(item).empty()) continue;
        ++packs;
        std::map<std::pair<int, int>, int> promised, drawn;
        if (item.itemEffectType == ItemEffectType::CardPack) {
            for (auto& kind : Service::CardPackChanceTBL::GetDatas(item.itemEffectValue))
                promised[{kind.cardKindTID, 1}] = kind.chance;
            for (int card : Service::Packs::DrawCards(*RuleKindTBL::GetData(item.itemEffectValue), {}, draws))
                ++drawn[{PlayerTBL::GetData(card)->cardKindTID, 1}];
        } else {
            for (auto& thing : Service::PackContentsTBL::GetDatas(item.itemEffectValue))
                promised[{thing.itemTID, thing.itemCount}] = thing.chance;
            for (int i = 0; i < draws; ++i) {
                auto thing = Service::Packs::Draw(item.itemEffectValue);
                ++drawn[{thing.itemTID, thing.count}];
            }
        }
        EXPECT_EQ(drawn.size(), promised.size()) << item.TID;
        for (auto& [what, percent] : promised)
            EXPECT_NEAR(100.0 * drawn[what] / draws, percent, std::min(1.0, percent * 0.25))
                << what.first << " in " << item.TID;
    }
    EXPECT_EQ(packs, 7);
}

TEST_F(ShopFlow, TagsDecideWhatAnOptionCosts) {
    Net::SHOP_GOODS goods{.shopUID = 7, .remainSec = 60, .isSale = 1, .isNew = 1};
    goods.options = {{{1, 0, 5, 4}, {1, 2, 50, 40, 3, 9}}};
    Hear(Net::A_SHOP_LIST{2, {goods}});
    EXPECT_THAT(Goods(7).lstTags, ElementsAre(false, true, false, false, false, true));
    ASSERT_EQ(Goods(7).buyOptions.size(), 1);
    EXPECT_EQ(Goods(7).buyOptions[0].priceDiscount, 40);
    EXPECT_FALSE(Goods(7).buyOptions[0].bonusItem.isValid());
    EXPECT_FALSE(Goods(7).isOnTimer);

    goods.isSale = 0;
    const Bytes bytes = BytesOf(Net::A_SHOP_ELEMENT{0, goods}, 0);
    PacketRead packet(bytes, Net::A_SHOP_ELEMENT::id, +SERVER_TYPE::GSERVER);
    GoodsData linked;
    ASSERT_TRUE(OnRecv_A_SHOP_ELEMENT(packet, linked).isOK());
    EXPECT_EQ(linked.buyOptions[0].priceDiscount, 50);
    EXPECT_TRUE(linked.isOnTimer);
    Hear(Net::A_SHOP_LIST{2});
    EXPECT_EQ(Goods(7).shopUID, 0);
}

TEST_F(ShopFlow, ThePlayerIsToldWhatHeGetsAndPacksOpenAtOnce) {
    ASSERT_EQ(Buy(105), S_SUCCESS);
    EXPECT_THAT(Told(), ElementsAre("This is yours now. | 10,000")) << "money is listed once";

    ASSERT_EQ(Buy(coins, 1, false, true), S_SUCCESS);
    ASSERT_TRUE(Answered(A_INVENTORY_ITEM_USE_MONEYPACK::id));
    EXPECT_EQ(Owned(43), 0) << "all five were opened";
    EXPECT_THAT(Told(), ElementsAre()) << "the bonus was told before he bought";
    EXPECT_TRUE(MainUI::IsActiveUI(UI::ShopPackageOpenBoxUI));

    int letters = Give(fanLetterItem, 5);
    auto use = [&](int count, bool isShopOpen) {
        OnSend_R_INVENTORY_ITEM_USE(ItemEffectType::AccountExp, letters, count, isShopOpen);
        EXPECT_TRUE(Answered(A_INVENTORY_ITEM_USE_EXP::id));
        return Told();
    };
    auto name = ItemTBL::GetData(fanLetterItem)->itemName();
    EXPECT_THAT(use(1, false), testing::Contains(HasSubstr(name + " used.")));
    EXPECT_THAT(use(3, false), testing::Contains(HasSubstr("3 × " + name + " used.")));
    EXPECT_THAT(use(1, true), testing::Not(testing::Contains(HasSubstr("used"))));
}

TEST_F(ShopFlow, APackWithAChoiceWaitsForIt) {
    FoundClub(20);
    ASSERT_EQ(Buy(202), S_SUCCESS);
    EXPECT_FALSE(Packet::IsLock(R_INVENTORY_ITEM_USE_CARDPACK::id));
    ASSERT_TRUE(MainUI::IsActiveUI(UI::CardFilterBoxUI));
    MainUI::GetUI(UI::CardFilterBoxUI)->object().FindBelow("button_Open")->GetBelow<Button>()->Click();
    ASSERT_TRUE(Answered(A_INVENTORY_ITEM_USE_CARDPACK::id));
    EXPECT_EQ(Owned(31), 0) << "it opens the one that was bought";

    ASSERT_EQ(Buy(scoutPacks, 2), S_SUCCESS);
    ASSERT_TRUE(Answered(A_INVENTORY_ITEM_USE_CARDPACK::id));
    EXPECT_EQ(DataCenter::Inst::myClubMgr->roster->invenCount(), 11);
    EXPECT_EQ(CardOpenFX_N::instance()->newCards.size(), 10);
    EXPECT_EQ(CardOpenFX_N::instance()->packTID, scoutPack) << "it looks like the one that was bought";
    CardOpenFX_N::Destroy();
}
