#include <gtest/gtest.h>

#include "cards/items/ItemTBL.h"
#include "lobby/account/NewAccountCreateGiftTBL.h"
#include "lobby/account/UserLevelTBL.h"
#include "service/shop/ItemExchangeTBL.h"
#include "service/shop/PackTables.h"
#include "service/shop/ShopGoodsTBL.h"
#include "tests/protocol/Player.h"

using namespace Service;

namespace {
// All is counted in gold, at the best rates that a player can get as often as he likes.
struct Economy : WithPlayer {
    static constexpr double goldOfStamp = 500;  // ten of them are traded for a plain pack

    static bool isUnlimited(const ShopGoodsData& goods) {
        return !goods.personalLimit && !goods.dailyLimit && !goods.vipTID;
    }
    static double GoldOfGem() {
        double best = 0;
        for (auto& goods : ShopGoodsTBL::GetDatas())
            for (auto& option : goods.options)
                if (option.count && goods.moneyType == MoneyType::Cash &&
                    goods.itemTID == ItemTBL::GetItemTID(ItemEffectType::Gold))
                    best = std::max(best, double(option.count) / option.salePrice);
        return best;
    }
    static double InGold(MoneyType type, double amount) {
        return amount * (type == MoneyType::Cash ? GoldOfGem() : type == MoneyType::Mileage ? goldOfStamp : 1);
    }
    // The money that comes out of it, on average, through all the packages within.
    static double MoneyIn(int itemTID, double count) {
        using enum ItemEffectType;
        auto item = ItemTBL::GetData(itemTID);
        ItemEffectType type = item ? item->itemEffectType : None;
        if (type == Gold || type == Cash || type == Mileage) return InGold(ItemTBL::GetMoneyType(type), count);
        if (type != Package && type != RandomItemPackage && type != RandomMoneyPackage) return 0;
        double sum = 0;
        for (auto& thing : PackContentsTBL::GetDatas(item->itemEffectValue))
            sum += MoneyIn(thing.itemTID, count * thing.itemCount * (type == Package ? 1 : thing.chance / 100.0));
        return sum;
    }
    // What one of it costs in the shop at its plain price; 0 when it isn't sold by itself.
    static double PriceOf(int itemTID) {
        if (double money = MoneyIn(itemTID, 1); !ItemTBL::GetData(itemTID)->isUseable && money > 0) return money;
        auto goods = std::ranges::find(ShopGoodsTBL::GetDatas(), itemTID, &ShopGoodsData::itemTID);
        if (goods == ShopGoodsTBL::GetDatas().end()) return 0;
        return InGold(goods->moneyType, goods->options[0].price) / goods->options[0].count;
    }
};
}  // namespace

TEST_F(Economy, NothingThatCanBeBoughtForEverReturnsMoreMoneyThanItCosts) {
    ASSERT_GT(GoldOfGem(), 0);
    for (auto& goods : ShopGoodsTBL::GetDatas())
        for (auto& option : goods.options)
            if (isUnlimited(goods) && option.count) {
                EXPECT_LE(MoneyIn(goods.itemTID, option.count) + MoneyIn(option.bonusTID, option.bonusCount),
                          InGold(goods.moneyType, option.salePrice) + 0.01)
                    << "goods " << goods.shopUID << " by " << option.count;
            }
    for (auto& trade : ItemExchangeTBL::GetDatas())
        if (!trade.monthlyLimit) {
            EXPECT_LE(MoneyIn(trade.tgtItemTID, 1), PriceOf(trade.srcItemTID) * trade.srcItemCount)
                << "trade " << trade.seqNo;
        }
}

// A strong club wins more in a season's prizes than the tickets for its games cost.
TEST_F(Economy, TicketsForQuickGamesAreNotSoldWithoutEnd) {
    for (auto& goods : ShopGoodsTBL::GetDatas())
        EXPECT_FALSE(ItemTBL::GetData(goods.itemTID)->itemEffectType == ItemEffectType::QuickTicket &&
                     isUnlimited(goods))
            << "goods " << goods.shopUID;
}

TEST_F(Economy, NoTradeIsDearerThanTheShop) {
    for (auto& trade : ItemExchangeTBL::GetDatas())
        EXPECT_LE(PriceOf(trade.srcItemTID) * trade.srcItemCount, 1.25 * PriceOf(trade.tgtItemTID))
            << "trade " << trade.seqNo;
}

TEST_F(Economy, WhatIsSoldOnlyOnceIsTheBestBargainOfItsKind) {
    for (auto& once : ShopGoodsTBL::GetDatas())
        for (auto& other : ShopGoodsTBL::GetDatas())
            if (once.personalLimit == 1 && other.itemTID == once.itemTID) {
                EXPECT_LE(InGold(once.moneyType, once.options[0].salePrice),
                          InGold(other.moneyType, other.options[0].salePrice))
                    << "goods " << other.shopUID << " undercuts " << once.shopUID;
            }
}

TEST_F(Economy, TheFirstLevelIsEarnedByPlaying) {
    int64_t given = 0;
    for (auto& gift : NewAccountCreateGiftTBL::GetDatas())
        if (auto item = ItemTBL::GetData(gift.itemTID); item->itemEffectType == ItemEffectType::AccountExp)
            given += item->itemEffectValue * gift.itemCount;
    EXPECT_LT(given, UserLevelTBL::GetData(1)->exp);
}
