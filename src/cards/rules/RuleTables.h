#pragma once
#include "cards/MoneyType.h"
#include "foundation/tables/Table.h"

ENUM(FilterKind, None, Year, CardKind, Team, OVR)
ENUM(FilterType, None, Filter, Direct)
ENUM(RuleKind, None, PlayerKind, Gacha)

// A list of choices, and what it costs to choose. Without a list there is nothing to choose.
struct RuleData {
    int filterTID = 0;
    MoneyType moneyType = MoneyType::NoCost;
    int cost = 0;

    COLUMNS(filterTID, moneyType, cost)
};

struct RuleKindData {
    int tID = 0;
    std::string name;
    RuleKind kind{};
    bool isTrade = false;
    FilterType filterType{};
    std::array<RuleData, 3> ruleData;

    int GetMoney() const { return ruleData[0].cost + ruleData[1].cost + ruleData[2].cost; }

    COLUMNS(tID, name, kind, isTrade, filterType, ruleData)
};

// What the cards of a pack are drawn from, and what its owner may choose of them.
class RuleKindTBL : public KeyedTable<RuleKindTBL, RuleKindData, &RuleKindData::tID, Repeats::Allowed> {};

struct RuleFilterData {
    int tID = 0;  // the list it belongs to
    FilterKind type{};
    int min = 0, max = 0;
    int ruleOVRTID = 0;
    int nameStringNo = 0;

    COLUMNS(tID, type, min, max, ruleOVRTID, nameStringNo)
};

// The choices.
class RuleFilterTBL : public GroupTable<RuleFilterTBL, RuleFilterData, &RuleFilterData::tID> {
public:
    static FilterKind GetKindValue(int TID) {
        auto choices = GetDatas(TID);
        return choices.empty() ? FilterKind::None : choices[0].type;
    }
};
