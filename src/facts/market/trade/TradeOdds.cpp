#include "facts/market/trade/TradeOdds.h"

#include "cards/club/MyClubInfo.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/market/trade/TradeTables.h"

namespace MyClub {
namespace {
void AddChance(TradeOdds& odds, int TID, int prob) {
    if (prob < 1) return;
    auto known = std::ranges::find(odds, TID, &TradeChance::TID);
    if (known == odds.end())
        odds.push_back({TID, prob});
    else
        known->prob += prob;
}

int TradePointOf(const PlayerBase& card) {
    constexpr auto counted = Bit32Flag::Of({CardStatus::Table, +PlayerStatus::Attribute});
    auto kind = MyClubPlayerKindCombinatePointTBL::GetData(card.cardKindTID());
    int point = kind ? kind->point : 0;
    for (int stat = 0; stat < +PlayerDetailStat::R_Speed; ++stat)
        point += card.GetStat(PlayerDetailStat(stat), counted);
    if (!card.myClubInfo) return point;
    const int trainings = card.myClubInfo->training.count;
    auto training = MyClubTrainingCombinatePointTBL::GetData(trainings);
    return point + trainings + (training ? training->point : 0);
}

// The chance of a kind that the player never had goes to the kind that its row names.
TradeOdds OptimizeSpecialProbs(RowList<MyClubSpecialCombinateProbData> rows, int playerTID, int year) {
    auto designs = PlayerTBL::FindPlayerTIDAndYear(playerTID, year);
    auto isThere = [&](int kind) {
        return std::ranges::any_of(designs, [&](auto& design) { return design->cardKindTID == kind; });
    };
    TradeOdds odds;
    for (auto& row : rows) {
        int kind = row.destKindTID;
        for (auto at = &row; !isThere(kind) && at->noneKindTID != kind;) {
            kind = at->noneKindTID;
            at = &*std::ranges::find(rows, kind, &MyClubSpecialCombinateProbData::destKindTID);
        }
        if (isThere(kind)) AddChance(odds, kind, row.prob);
    }
    return odds;
}

TradeOdds SpecialKinds(const PlayerList& cards) {
    if (cards.empty()) return {};
    auto& first = *cards[0];
    if (!std::ranges::all_of(cards, [&](auto& card) { return card->cardTID() == first.cardTID(); })) return {};
    auto odds = OptimizeSpecialProbs(MyClubSpecialCombinateProbTBL::GetProbList(first.cardKindTID()), first.playerTID(),
                                     first.year());
    const bool onlyHimself = odds.size() == 1 && odds[0].TID == first.cardKindTID();
    return onlyHimself ? TradeOdds() : odds;
}

int ClassOf(int sourceKindTID, int kindTID) {
    for (auto& row : MyClubSpecialCombinateProbTBL::GetProbList(sourceKindTID))
        if (row.destKindTID == kindTID) return row.destClassTID;
    return 0;
}
}  // namespace

int Utility::CalcTradePoint(const PlayerList& cards) {
    int sum = 0;
    for (auto& card : cards) sum += TradePointOf(*card);
    return sum;
}

TradeOdds Utility::GetNormalTradeClassProb(int tradePoint) {
    TradeOdds odds;
    for (auto& row : MyClubCombinatePlayerKindProbTBL::GetProbList(tradePoint))
        AddChance(odds, row.cardClassTID, row.prob);
    return odds;
}

TradeOdds Utility::GetNormalTradeKindProb(int tradePoint, int cardClassTID) {
    TradeOdds odds;
    for (auto& row : MyClubCombinatePlayerKindProbTBL::GetProbList(tradePoint))
        if (row.cardClassTID == cardClassTID) AddChance(odds, row.cardKindTID, row.prob);
    return odds;
}

TradeOdds Utility::GetSpecialTradeClassProb(const PlayerList& cards) {
    TradeOdds odds;
    for (auto& kind : SpecialKinds(cards)) AddChance(odds, ClassOf(cards[0]->cardKindTID(), kind.TID), kind.prob);
    return odds;
}

TradeOdds Utility::GetSpecialTradeKindProb(const PlayerList& cards, int cardClassTID) {
    auto odds = SpecialKinds(cards);
    std::erase_if(odds, [&](auto& kind) { return ClassOf(cards[0]->cardKindTID(), kind.TID) != cardClassTID; });
    return odds;
}

int64_t Utility::GetTradePrice(int optionTID) {
    auto option = MyClubCombinationOptionTBL::GetData(optionTID);
    return MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::TradeValue) + (option ? option->moneyValue : 0);
}

MoneyType Utility::GetTradeMoneyType() {
    return MoneyType(MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::TradeCost));
}
}  // namespace MyClub
