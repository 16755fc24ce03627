#include "service/shop/Packs.h"

#include "cards/items/ItemRules.h"
#include "cards/rules/CardChoice.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "runtime/base/Random.h"
#include "service/server/Handler.h"
#include "service/shop/PackTables.h"

namespace Service::Packs {
namespace {
// Some packs hold only cards that are on their lists, even when nothing is chosen.
bool isOnLists(const PlayerData& card, const RuleKindData& rule) {
    if (rule.kind != RuleKind::PlayerKind) return true;
    return std::ranges::all_of(rule.ruleData, [&](const RuleData& list) {
        auto choices = RuleFilterTBL::GetDatas(list.filterTID);
        return choices.empty() || std::ranges::any_of(choices, [&](const RuleFilterData& choice) {
                   return CardChoice{choice.type, choice.min, choice.max}.Holds(card);
               });
    });
}

bool isChosen(const PlayerData& card, const std::vector<Net::CARD_FILTER>& chosen) {
    return std::ranges::all_of(chosen, [&](const Net::CARD_FILTER& filter) {
        return CardChoice{FilterKind(filter.kind), filter.minValue, filter.maxValue}.Holds(card);
    });
}

std::string Line(const std::string& name, int chance) { return Format("\n{0}: {1}%", name, chance); }
}  // namespace

std::string Odds(const ItemData& pack) {
    std::string text;
    if (pack.itemEffectType == ItemEffectType::CardPack)
        for (auto& kind : CardPackChanceTBL::GetDatas(pack.itemEffectValue))
            text += Line(PlayerDefineKindTBL::GetData(kind.cardKindTID)->name, kind.chance);
    if (pack.itemEffectType == ItemEffectType::RandomItemPackage ||
        pack.itemEffectType == ItemEffectType::RandomMoneyPackage)
        for (auto& thing : PackContentsTBL::GetDatas(pack.itemEffectValue))
            text += Line(::Items::Utility::GetItemNameWithCount(thing.itemTID, thing.itemCount), thing.chance);
    return text;
}

std::string Contents(const ItemData& bundle) {
    std::string text;
    if (bundle.itemEffectType == ItemEffectType::Package)
        for (auto& thing : PackContentsTBL::GetDatas(bundle.itemEffectValue))
            text += "\n+ " + ::Items::Utility::GetItemNameWithCount(thing.itemTID, thing.itemCount);
    return text;
}

Net::ITEM_COUNT Draw(int packTID) {
    auto contents = PackContentsTBL::GetDatas(packTID);
    int drawn = Random::Stream("packs").Pick(contents, &PackContentsData::chance);
    if (drawn < 0) throw Error(Format("pack {0} is empty", packTID));
    return {contents[size_t(drawn)].itemTID, contents[size_t(drawn)].itemCount};
}

std::vector<int> DrawCards(const RuleKindData& rule, const std::vector<Net::CARD_FILTER>& chosen, int count,
                           const std::vector<int>& lineup) {
    constexpr float isCopy = 0.25f;
    std::map<int, std::vector<int>> ofKind, copies;
    for (auto& card : PlayerTBL::GetDatas()) {
        if (!isChosen(card, chosen) || !isOnLists(card, rule)) continue;
        ofKind[card.cardKindTID].push_back(card.cardTID);
        if (std::ranges::count(lineup, card.cardTID)) copies[card.cardKindTID].push_back(card.cardTID);
    }
    auto kinds = CardPackChanceTBL::GetDatas(rule.tID);
    auto& chance = Random::Stream("packs");
    std::vector<int> drawn;
    while (int(drawn.size()) < count) {
        int kind = chance.Pick(kinds, [&](auto& each) { return ofKind.contains(each.cardKindTID) ? each.chance : 0; });
        if (kind < 0) throw Refusal{E_PLAYER_IS_UNABLE};
        const int cardKindTID = kinds[size_t(kind)].cardKindTID;
        auto& cards = (copies.contains(cardKindTID) && chance.Chance(isCopy) ? copies : ofKind)[cardKindTID];
        drawn.push_back(cards[size_t(chance.Int(0, int(cards.size())))]);
    }
    return drawn;
}
}  // namespace Service::Packs
