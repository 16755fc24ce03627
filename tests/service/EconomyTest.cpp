#include <gtest/gtest.h>

#include "account/NewAccountCreateGiftTBL.h"
#include "account/UserLevelTBL.h"
#include "cards/PlayerFactory.h"
#include "cards/items/ItemTBL.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/market/trade/TradeOdds.h"
#include "facts/market/trade/TradeTables.h"
#include "facts/season/tables/SeasonRewardTables.h"
#include "protocol/club/Club.h"
#include "protocol/club/Recruit.h"
#include "protocol/packets/LineupPackets.h"
#include "protocol/packets/RecruitPackets.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "runtime/base/Random.h"
#include "service/club/Rolls.h"
#include "service/market/Crowd.h"
#include "service/shop/ItemExchangeTBL.h"
#include "service/shop/PackTables.h"
#include "service/shop/Packs.h"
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
    // The most that neighbours pay at the auction for a new card of that design, on average over the skills it may
    // have.
    static double ResaleOf(int cardTID) {
        static std::map<int, double> known;
        auto [found, isNew] = known.try_emplace(cardTID);
        constexpr int samples = 8;
        for (int i = 0; isNew && i < samples; ++i) {
            const Cards::Growth born{.skillTIDs = Rolls::Skills(*PlayerTBL::GetData(cardTID))};
            found->second += double(Market::FloorOf(cardTID, born)) * Market::mostPaid / 100 / samples;
        }
        return found->second;
    }
    // What the cards of a pack bring there, less what the best of all choices costs.
    static double ResaleOf(const RuleKindData& pack, std::vector<Net::CARD_FILTER> chosen = {}, size_t list = 0) {
        if (!pack.isTrade) return 0;
        if (list == pack.ruleData.size()) {
            constexpr int draws = 3000;
            double sum = 0;
            try {
                for (int cardTID : Packs::DrawCards(pack, chosen, draws)) sum += ResaleOf(cardTID) / draws;
            } catch (const Refusal&) {  // no card is like that
            }
            return sum;
        }
        auto& rule = pack.ruleData[list];
        double best = ResaleOf(pack, chosen, list + 1);
        chosen.emplace_back();
        for (auto& choice : RuleFilterTBL::GetDatas(rule.filterTID)) {
            chosen.back() = {uint8_t(choice.type), choice.min, choice.max};
            best = std::max(best, ResaleOf(pack, chosen, list + 1) - InGold(rule.moneyType, rule.cost));
        }
        return best;
    }
    // The money that comes out of it, on average, through all the packages within.
    static double MoneyIn(int itemTID, double count) {
        using enum ItemEffectType;
        auto item = ItemTBL::GetData(itemTID);
        ItemEffectType type = item ? item->itemEffectType : None;
        if (type == CardPack) {
            static std::map<int, double> known;
            auto [found, isNew] = known.try_emplace(itemTID);
            if (isNew) found->second = ResaleOf(*RuleKindTBL::GetData(item->itemEffectValue));
            return found->second * count;
        }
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

// Also not by way of the auction.
TEST_F(Economy, NothingThatCanBeBoughtForEverReturnsMoreMoneyThanItCosts) {
    Random::SeedAll(1);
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

TEST_F(Economy, EvenALostQuickGamePaysMoreThanItsTicket) {
    constexpr int sandlot = 1;  // pays least
    const auto lost = SeasonResultGameTBL::GetData(sandlot, Net::playedQuickly, SeasonResultGameData::lose);
    ASSERT_TRUE(lost);
    for (auto& goods : ShopGoodsTBL::GetDatas())
        for (auto& option : goods.options)
            if (option.count && ItemTBL::GetData(goods.itemTID)->itemEffectType == ItemEffectType::QuickTicket) {
                EXPECT_LT(InGold(goods.moneyType, option.salePrice), lost->goldValue * option.count);
            }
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

TEST_F(Economy, FreeAgentsAskForMoreThanTheyBring) {
    ASSERT_TRUE(Enter());
    Net::GProtocol::OnSend_R_MYCLUB_CREATE(1);
    ASSERT_TRUE(Answered(Net::A_MYCLUB_CREATE::id));
    for (int day = 0; day < 20; ++day) {
        Net::GProtocol::OnSend_R_MYCLUB_SCOUT_INFO();
        ASSERT_TRUE(Answered(Net::A_MYCLUB_SCOUT_INFO::id));
        for (auto& place : DataCenter::Inst::myClubMgr->faData.slots())
            if (place.isValidPlayer()) {
                EXPECT_GT(place.recruitMoney, ResaleOf(place.slotPlayer->cardTID()));
            }
        store.Run("UPDATE freeAgent SET day = 0");
    }
}

// What neighbours pay at most is a measure that no trade may raise. So no chain of them ends with more than it began.
TEST_F(Economy, ThreeCardsBringNoMoreThanTheyAndTheFeeAreWorth) {
    using enum MyClubCommonDefineData;
    using namespace MyClub::Utility;
    constexpr int cardsGiven = 3, mostTrained = 60;  // points that a card's training adds
    constexpr double certain = 100'000'000;
    const int mostPoints = MyClubCombinatePlayerKindProbTBL::GetDatas().back().minPoint;

    // The cheapest cards by their points together.
    std::vector<double> cheapest{0};
    for (int given = 0; given < cardsGiven; ++given) {
        std::vector<double> more(size_t(mostPoints) + 1, std::numeric_limits<double>::infinity());
        for (auto& design : PlayerTBL::GetDatas()) {
            const int point = mostTrained + CalcTradePoint({PlayerFactory::BuildNewCard(design.cardTID)});
            for (int points = 0; points < int(cheapest.size()); ++points) {
                auto& best = more[size_t(std::min(points + point, mostPoints))];
                best = std::min(best, cheapest[size_t(points)] + ResaleOf(design.cardTID));
            }
        }
        cheapest = std::move(more);
    }

    auto worthOf = [](int kind, int option) {
        double sum = 0;
        int count = 0;
        for (auto& design : PlayerTBL::GetDatas()) {
            const bool isPitcher = PlayerDefinePositionIdTBL::IsPitcher(design.mainposition);
            if (design.cardKindTID != kind || (option && isPitcher != (option == MyClubCombinationOptionTBL::pitchers)))
                continue;
            sum += ResaleOf(design.cardTID);
            ++count;
        }
        return count ? sum / count : 0;
    };
    const double again =
        InGold(MoneyType(MyClubCommonDefineTBL::GetData(ReTradeCost)), MyClubCommonDefineTBL::GetData(ReTradeValue));
    for (int points = 0; points <= mostPoints; ++points) {
        auto odds = MyClubCombinatePlayerKindProbTBL::GetProbList(points);
        if (odds.empty() || (points != odds[0].minPoint && points > 1)) continue;
        const double given = *std::min_element(cheapest.begin() + points, cheapest.end());
        for (int option = 0; option <= MyClubCombinationOptionTBL::batters; ++option) {
            double brings = 0;
            // He draws again while that promises more.
            for (int draws = 0; draws <= MyClubCommonDefineTBL::GetData(ReTradeResultCount); ++draws) {
                double mean = 0;
                for (auto& row : odds)
                    mean += row.prob / certain * std::max(worthOf(row.cardKindTID, option), brings - again);
                brings = mean;
            }
            EXPECT_LE(brings, given + InGold(GetTradeMoneyType(), double(GetTradePrice(option))))
                << points << " points, option " << option;
        }
    }
}

TEST_F(Economy, ThreeEqualCardsBringNoMoreEither) {
    using namespace MyClub::Utility;
    constexpr double certain = 100'000'000;
    for (auto& design : PlayerTBL::GetDatas()) {
        const auto card = PlayerFactory::BuildNewCard(design.cardTID);
        const PlayerList three{card, card, card};
        double brings = 0;
        for (auto& ofClass : GetSpecialTradeClassProb(three))
            for (auto& kind : GetSpecialTradeKindProb(three, ofClass.TID)) {
                double best = 0;
                for (auto& other : PlayerTBL::FindPlayerTIDAndYear(design.playerTID, design.year))
                    if (other->cardKindTID == kind.TID) best = std::max(best, ResaleOf(other->cardTID));
                brings += kind.prob / certain * best;
            }
        EXPECT_LE(brings, 3 * ResaleOf(design.cardTID) + InGold(GetTradeMoneyType(), double(GetTradePrice(0))))
            << "card " << design.cardTID;
    }
}
