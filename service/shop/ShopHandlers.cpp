#include "service/shop/Shop.h"

#include "account/UserEmblemListTBL.h"
#include "facts/shop/ShopKindTBL.h"
#include "protocol/packets/ShopPackets.h"
#include "service/account/Looks.h"
#include "service/account/Wallet.h"
#include "service/club/Cards.h"
#include "service/lobby/Badges.h"
#include "service/missions/Missions.h"
#include "service/server/Daily.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/shop/Packs.h"
#include "service/shop/Rewards.h"
#include "service/shop/Vip.h"

namespace Service::Shop {
namespace {
bool isToBeEarned(Session& player, const ItemData& item) {
    if (item.itemEffectType != ItemEffectType::Emblem) return false;
    auto emblem = UserEmblemListTBL::GetData(item.itemEffectValue);
    return emblem && emblem->kind == UserEmblemData::condition &&
           !std::ranges::count(Looks::EarnedEmblems(player), emblem->TID);
}

// An emblem or a theme that he has for good, wherever it came from.
bool isOwned(Session& player, const ItemData& item) {
    const bool isEmblem = item.itemEffectType == ItemEffectType::Emblem;
    if (!isEmblem && item.itemEffectType != ItemEffectType::Skin) return false;
    return std::ranges::any_of(Looks::All(player, isEmblem ? Looks::Kind::Emblem : Looks::Kind::Skin),
                               [&](auto& look) { return look.tid == item.itemEffectValue && !look.isPeriod; });
}

Net::ReturnCode StateOf(Session& player, const ShopGoodsData& goods) {
    auto state = Check(player, goods);
    if (state != S_SUCCESS) return state;
    if (isToBeEarned(player, *ItemTBL::GetData(goods.itemTID))) return E_SHOP_CONDITION_NOT_CLEAR;
    return goods.vipTID && Vip::Of(player).TID ? E_SHOP_BUYCOUNT_IS_OVER : S_SUCCESS;
}

Net::SHOP_GOODS::Option Describe(const ShopGoodsData& goods, const ShopOptionData& option) {
    return {goods.itemTID, option.count, option.price, option.salePrice, option.bonusTID, option.bonusCount};
}

// Until the shelf changes: with the day for goods that are counted by the day. 0 is never.
int SecondsLeft(const ShopGoodsData& goods) {
    auto sale = SaleOf(goods);
    return goods.dailyLimit ? Day::SecondsLeft() : sale ? sale->secondsLeft : 0;
}

Net::SHOP_GOODS Describe(Session& player, const ShopGoodsData& goods) {
    auto item = ItemTBL::GetData(goods.itemTID);
    auto bought = PurchasesOf(player, goods.shopUID);
    Net::SHOP_GOODS described{.shopUID = goods.shopUID,
                              .subCategory = uint8_t(goods.subCategory),
                              .title = goods.title.empty() ? item->itemName() : goods.title,
                              .description = goods.description.empty() ? item->itemDesc() : goods.description,
                              .mainTitle = goods.mainTitle,
                              .isMainGoods = goods.mainOrderNo > 0,
                              .mainOrderNo = goods.mainOrderNo,
                              .orderNo = goods.orderNo,
                              .remainSec = SecondsLeft(goods),
                              .personalLimit = goods.personalLimit,
                              .personalBuy = bought.all,
                              .dailyLimit = goods.dailyLimit,
                              .dailyBuy = bought.today,
                              .moneyType = +goods.moneyType,
                              .itemTID = goods.itemTID,
                              .isSale = goods.isSale(),
                              .isBonus = goods.isBonus(),
                              .isNew = goods.isNew,
                              .isEvent = goods.isEvent};
    if (goods.vipTID) {  // one pass at a time
        described.personalLimit = 1;
        described.personalBuy = Vip::Of(player).TID != 0;
    }
    if (isOwned(player, *item)) described.personalBuy = described.personalLimit;
    described.isHot = goods.isHot && !(goods.isSale() || goods.isBonus() || goods.isNew || goods.isEvent);
    described.isLimited = described.remainSec || described.personalLimit;
    described.description += Packs::Odds(*item) + Packs::Contents(*item);
    for (size_t i = 0; i < goods.options.size(); ++i) described.options[i] = Describe(goods, goods.options[i]);
    return described;
}

bool isShown(Session& player, const ShopGoodsData& goods) {
    auto state = StateOf(player, goods);
    return state == S_SUCCESS || state == E_SHOP_BUYCOUNT_IS_OVER;
}

bool isFree(const ShopGoodsData& goods) { return goods.options[0].salePrice == 0; }

const Badge freeGoods(Notification::Type::ShopFree, [](Session& player) {
    return int(std::ranges::count_if(
        ShopGoodsTBL::GetDatas(), [&](auto& goods) { return isFree(goods) && StateOf(player, goods) == S_SUCCESS; }));
});

const Handler list([](Session& player, const Net::R_SHOP_LIST& asked, Net::A_SHOP_LIST& answer) {
    auto kind = ShopKindTBL::GetData(asked.shopKind);
    if (!kind) return E_SHOP_ELEMENT_IS_INVALID;
    answer.shopKind = asked.shopKind;
    for (auto& goods : ShopGoodsTBL::GetDatas())
        if ((goods.shopKind == kind->kindTID || (kind->isHotKind && goods.isHot)) && isShown(player, goods))
            answer.goods.push_back(Describe(player, goods));
    if (kind->isHotKind)  // all there are: it would say nothing
        for (auto& goods : answer.goods) goods.isHot = false;
    return S_SUCCESS;
});

const Handler element([](Session& player, const Net::R_SHOP_ELEMENT& asked, Net::A_SHOP_ELEMENT& answer) {
    auto goods = std::ranges::find(ShopGoodsTBL::GetDatas(), asked.shopLinkID, &ShopGoodsData::linkID);
    if (asked.shopLinkID < 1 || goods == ShopGoodsTBL::GetDatas().end()) return E_SHOP_ELEMENT_IS_INVALID;
    if (auto state = StateOf(player, *goods); state != S_SUCCESS) return state;
    answer.goods = Describe(player, *goods);
    return S_SUCCESS;
});

void Count(Session& player, int shopUID) {
    player.store().Run(
        "INSERT INTO purchase (account, goods, total) VALUES (?, ?, 1) ON CONFLICT DO UPDATE SET total = total + 1",
        player.account, shopUID);
    Daily::Add(player.store(), player.account, Daily::Thing::Purchase, shopUID);
}

// Packs are opened at once; those with cards only when there is a club.
void Open(Session& player, const ItemData& item, int count, const Rewards& rewards, Net::A_SHOP_BUY& answer) {
    using enum ItemEffectType;
    constexpr std::array packs{CardPack, Package, RandomItemPackage, RandomMoneyPackage};
    if (std::ranges::find(packs, item.itemEffectType) == packs.end()) return;
    if (item.itemEffectType == CardPack) {
        if (!Cards::hasClub(player)) return;
        answer.useFilter = RuleKindTBL::GetData(item.itemEffectValue)->filterType == FilterType::Filter;
    }
    answer.openUID = rewards.items.at(0).invenUID;
    answer.openCount = count;
}

// What the player was promised, but what isn't so any more.
Net::ReturnCode CheckPromises(const Net::R_SHOP_BUY& asked, const ShopGoodsData& goods) {
    if (asked.isSale && !goods.isSale()) return E_SHOP_SALE_IS_EXPIRED;
    return asked.isBonus && !goods.isBonus() ? E_SHOP_BONUS_IS_EXPIRED : S_SUCCESS;
}

const Handler buy([](Session& player, const Net::R_SHOP_BUY& asked, Net::A_SHOP_BUY& answer) {
    auto goods = ShopGoodsTBL::GetData(asked.shopUID);
    if (!goods || asked.option >= goods->options.size() || goods->options[asked.option].count < 1)
        return E_SHOP_ELEMENT_IS_INVALID;
    auto& option = goods->options[asked.option];
    for (auto state : {StateOf(player, *goods), CheckPromises(asked, *goods)})
        if (state != S_SUCCESS) return state;

    answer.spent = Wallet::Pay(player, goods->moneyType, option.salePrice);
    Count(player, goods->shopUID);
    Missions::Count(player, MissionType::Buy);
    Rewards rewards;
    rewards.Give(player, goods->itemTID, option.count);
    if (option.isBonus()) rewards.Give(player, option.bonusTID, option.bonusCount);
    if (isFree(*goods)) Badge::Tell(player);
    if (goods->vipTID) Vip::Begin(player, goods->vipTID);

    answer.shopUID = goods->shopUID;
    answer.itemTID = goods->itemTID;
    answer.itemCount = option.count;
    answer.bonusTID = option.bonusTID;
    answer.bonusCount = option.bonusCount;
    Open(player, *ItemTBL::GetData(goods->itemTID), option.count, rewards, answer);
    rewards.MoveTo(player, answer);
    // The game says nothing of its own to this code: a pass's welcome tells what came at once, and what by mail.
    return goods->vipTID ? S_PLAYER_IS_MAILSEND : S_SUCCESS;
});

const Handler earnedEmblems([](Session& player, const Net::R_SHOP_EMBLEM_CONDITION_CLEAR_LIST&,
                               Net::A_SHOP_EMBLEM_CONDITION_CLEAR_LIST& answer) {
    answer.emblemTIDs = Looks::EarnedEmblems(player);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Shop
