#include "match/presentation/players/PartsLists.h"

#include "cards/PlayerBase.h"
#include "cards/tables/PlayerTBL.h"
#include "facts/match/TeamInfo.h"
#include "match/presentation/players/PartsSource.h"
#include "match/presentation/players/ResourceCaching.h"
#include "runtime/base/Format.h"

namespace ResourceCaching {
namespace {
// Gathers items, and all the columns of a record of items.
struct PartsItemTIDs {
    std::vector<int> list;

    void Add(const auto&... items) { (Take(items), ...); }
    void ReadNamed(std::string_view, auto... columns) { Add(columns...); }

    void AddCommon(const TeamPartsData& kit) {
        for (auto& sleeves : kit.undershirts) Add(sleeves);
        Add(kit.spike);
        for (auto& uniform : kit.uniform) Add(uniform);
    }
    void AddKit(int teamPartsTID) {
        auto kit = TeamPartsTBL::GetData(teamPartsTID);
        if (!kit) return;
        AddCommon(*kit);
        Add(kit->batter, kit->capNormal, kit->capSnapback, kit->defense, kit->catcher);
    }
    void AddCard(int cardTID) {
        if (auto own = PlayerPartsTBL::GetData(cardTID))
            Add(own->common, own->batter, own->runner, own->defense, own->catcher);
    }

private:
    void Take(int tid) {
        if (tid >= 1 && !std::ranges::count(list, tid)) list.push_back(tid);
    }
    void Take(auto record) { record.ReadColumns(*this); }
};

std::vector<int> CardsOf(const Match::TeamInfo& team) {
    std::vector<int> cards;
    for (auto& player : team.players)
        if (player) cards.push_back(player->cardTID());
    return cards;
}

std::vector<std::string> CollectTexts(const std::vector<int>& cards, auto textOf) {
    std::vector<std::string> texts;
    for (int cardTID : cards) {
        auto card = PlayerTBL::GetData(cardTID);
        std::string text = card ? textOf(*card) : "";
        if (!text.empty() && !std::ranges::count(texts, text)) texts.push_back(std::move(text));
    }
    return texts;
}

PartsRTTxSRCs NamesOf(const std::vector<int>& cards, int teamPartsTID) {
    auto kit = TeamPartsTBL::GetData(teamPartsTID);
    return {CollectTexts(cards, [](auto& card) { return card.backName; }), kit ? kit->nameFont : "", BuildNameTexture};
}

PartsRTTxSRCs NumbersOf(const std::vector<int>& cards, int teamPartsTID) {
    auto kit = TeamPartsTBL::GetData(teamPartsTID);
    return {CollectTexts(cards, [](auto& card) { return ToText(card.backNO); }), kit ? kit->numberFont : "",
            BuildNumberTexture};
}
}  // namespace

PartsItemSRCs PartsItemSkinSRCs() { return {PartsSource::GatherSkinParts()}; }

PartsItemSRCs PartsItemTeamSRCs(const Match::TeamInfo& team) {
    PartsItemTIDs ids;
    ids.AddKit(team.uniformTID());
    for (int cardTID : CardsOf(team)) ids.AddCard(cardTID);
    return {ids.list, team.uniformTID()};
}

PartsItemSRCs PartsItemActorSRCs(int cardTID, int teamPartsTID) {
    PartsItemTIDs ids;
    ids.AddKit(teamPartsTID);
    ids.AddCard(cardTID);
    return {ids.list, teamPartsTID};
}

PartsItemSRCs PartsItemBatterSRCs(int cardTID, int teamPartsTID) {
    auto kit = TeamPartsTBL::GetData(teamPartsTID);
    if (!kit) return {{}, teamPartsTID};
    PartsItemTIDs ids;
    ids.AddCommon(*kit);
    ids.Add(kit->batter);
    if (auto own = PlayerPartsTBL::GetData(cardTID)) ids.Add(own->common, own->batter);
    return {ids.list, teamPartsTID};
}

PartsItemSRCs PartsItemPitcherSRCs(int cardTID, int teamPartsTID) {
    auto kit = TeamPartsTBL::GetData(teamPartsTID);
    if (!kit) return {{}, teamPartsTID};
    PartsItemTIDs ids;
    ids.AddCommon(*kit);
    ids.Add(kit->capNormal, kit->capSnapback, kit->defense.pitcherGloveL, kit->defense.pitcherGloveR);
    if (auto own = PlayerPartsTBL::GetData(cardTID))
        ids.Add(own->common, own->defense.pitcherGloveL, own->defense.pitcherGloveR);
    return {ids.list, teamPartsTID};
}

PartsRTTxSRCs PartsRTTxNameSRCs(const Match::TeamInfo& team) { return NamesOf(CardsOf(team), team.uniformTID()); }
PartsRTTxSRCs PartsRTTxNameSRCs(int cardTID, int teamPartsTID) { return NamesOf({cardTID}, teamPartsTID); }
PartsRTTxSRCs PartsRTTxNumberSRCs(const Match::TeamInfo& team) { return NumbersOf(CardsOf(team), team.uniformTID()); }
PartsRTTxSRCs PartsRTTxNumberSRCs(int cardTID, int teamPartsTID) { return NumbersOf({cardTID}, teamPartsTID); }
}  // namespace ResourceCaching
