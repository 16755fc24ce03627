#include "account/UserLevelTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "service/account/Experience.h"
#include "service/account/Wallet.h"
#include "service/club/Cards.h"
#include "service/club/TeamWear.h"
#include "service/lobby/Announcements.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"
#include "service/shop/Items.h"
#include "service/shop/PackTables.h"
#include "service/shop/Packs.h"
#include "service/shop/Rewards.h"

namespace Service {
namespace {
constexpr int mostAtOnce = 100;

// What the item holds; refused when it isn't one of these, or he can't use so many.
template <class Request>
int EffectOf(Session& player, const Request& asked, ItemEffectType type) {
    auto owned = Items::Find(player, asked.invenUID);
    auto item = ItemTBL::GetData(owned.tid);
    if (!item || item->itemEffectType != type) throw Refusal{E_ITEM_WRONG_USE};
    if (asked.useCount > mostAtOnce) throw Refusal{E_ITEM_DELETE_COUNT_OVERFLOW};
    if (asked.useCount < 1 || asked.useCount > owned.count) throw Refusal{E_ITEM_NOT_ENOUGH};
    return item->itemEffectValue;
}

template <class Request, class Packet>
int Use(Session& player, const Request& asked, Packet& answer, ItemEffectType type) {
    int effect = EffectOf(player, asked, type);
    Items::Use(player, asked.invenUID, asked.useCount);
    answer.used = {asked.invenUID, asked.useCount, 0, asked.isShopOpen};
    return effect;
}

const Handler package([](Session& player, const Net::R_INVENTORY_ITEM_USE_PACKAGE& asked,
                         Net::A_INVENTORY_ITEM_USE_PACKAGE& answer) {
    Rewards rewards;
    for (auto& thing : PackContentsTBL::GetDatas(Use(player, asked, answer, ItemEffectType::Package))) {
        int count = thing.itemCount * asked.useCount;
        rewards.Give(player, thing.itemTID, count);
        answer.contents.push_back({thing.itemTID, count});
    }
    rewards.MoveTo(player, answer);
    return S_SUCCESS;
});

const Handler moneyPack([](Session& player, const Net::R_INVENTORY_ITEM_USE_MONEYPACK& asked,
                           Net::A_INVENTORY_ITEM_USE_MONEYPACK& answer) {
    int pack = Use(player, asked, answer, ItemEffectType::RandomMoneyPackage);
    Rewards rewards;
    for (int i = 0; i < asked.useCount; ++i) {
        auto money = Packs::Draw(pack);
        rewards.Give(player, money.itemTID, money.count);
        answer.moneyTID = money.itemTID;
        answer.counts.push_back(money.count);
    }
    rewards.MoveTo(player, answer);
    return S_SUCCESS;
});

const Handler randomPack([](Session& player, const Net::R_INVENTORY_ITEM_USE_RANDOMPACK& asked,
                            Net::A_INVENTORY_ITEM_USE_RANDOMPACK& answer) {
    int pack = Use(player, asked, answer, ItemEffectType::RandomItemPackage);
    std::map<int, int> drawn;
    for (int i = 0; i < asked.useCount; ++i) {
        auto thing = Packs::Draw(pack);
        drawn[thing.itemTID] += thing.count;
    }
    Rewards rewards;
    for (auto& [itemTID, count] : drawn) {
        rewards.Give(player, itemTID, count);
        answer.contents.push_back({itemTID, count});
    }
    rewards.MoveTo(player, answer);
    return S_SUCCESS;
});

const Handler experience([](Session& player, const Net::R_INVENTORY_ITEM_USE_EXP& asked,
                            Net::A_INVENTORY_ITEM_USE_EXP& answer) {
    if (Experience::Level(player) >= UserLevelTBL::maxLevel()) return E_USERLEVEL_ADD_FAIL_IS_OVER;
    answer.gained = int64_t(Use(player, asked, answer, ItemEffectType::AccountExp)) * asked.useCount;
    answer.accountExp = Experience::Add(player, answer.gained);
    return S_SUCCESS;
});

const Handler remove([](Session& player, const Net::R_INVENTORY_ITEM_DELETE& asked,
                        Net::A_INVENTORY_ITEM_DELETE& answer) {
    Items::Use(player, asked.invenUID, Items::Find(player, asked.invenUID).count);
    auto wornAs = TeamWear::Discard(player, asked.invenUID);
    answer = {asked.invenUID, wornAs == MyClub::EquipType::Patch, wornAs == MyClub::EquipType::Uniform};
    return S_SUCCESS;
});

// Only what the pack offers can be chosen, and each choice has its price.
void PayChoices(Session& player, const RuleKindData& rule, const std::vector<Net::CARD_FILTER>& chosen, int packs) {
    for (auto& filter : chosen) {
        auto isOffered = [&](const RuleData& list) {
            return std::ranges::any_of(RuleFilterTBL::GetDatas(list.filterTID), [&](auto& choice) {
                return +choice.type == filter.kind && choice.min == filter.minValue && choice.max == filter.maxValue;
            });
        };
        auto list = std::ranges::find_if(rule.ruleData, isOffered);
        if (list == rule.ruleData.end()) throw Refusal{E_ITEM_WRONG_USE};
        if (list->cost > 0) Wallet::Pay(player, list->moneyType, int64_t(list->cost) * packs);
    }
}

Net::ReturnCode Remaining(const Net::R_INVENTORY_ITEM_USE_CARDPACK& asked, int opened) {
    if (opened == asked.useCount) return S_SUCCESS;
    if (!asked.isShopOpen) return opened ? S_INVEN_CARDPACK_IS_NOT_ALL_OPEN : E_ITEM_NOT_ENOUGH_MYCLUB_PLAYER_INVEN;
    return opened ? S_PLAYER_IS_INVEN_RECV : S_PLAYER_IS_INVEN_RECV_ALL;
}

// Opens as many as the club has room for.
const Handler cardPack([](Session& player, const Net::R_INVENTORY_ITEM_USE_CARDPACK& asked,
                          Net::A_INVENTORY_ITEM_USE_CARDPACK& answer) {
    auto rule = RuleKindTBL::GetData(EffectOf(player, asked, ItemEffectType::CardPack));
    int count = std::min(asked.useCount, Cards::Room(player));
    if (count) Items::Use(player, asked.invenUID, count);
    PayChoices(player, *rule, asked.filters, count);
    std::vector<int> lineup;
    for (auto& card : Cards::In(player, RosterType::Lineup)) lineup.push_back(card.tid);
    for (int cardTID : Packs::DrawCards(*rule, asked.filters, count, lineup)) {
        answer.cards.push_back(Cards::Add(player, cardTID, rule->isTrade));
        AnnounceCard(player, CardNews::OutOfAPack, cardTID);
    }
    answer.invenUID = asked.invenUID;
    answer.usedCount = count;
    answer.wallet = Wallet::All(player);
    Missions::Count(player, MissionType::OpenPack, count, rule->tID);
    return Remaining(asked, count);
});
}  // namespace
}  // namespace Service
