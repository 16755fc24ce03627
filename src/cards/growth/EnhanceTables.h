#pragma once
#include "cards/MoneyType.h"
#include "cards/StatUnit.h"
#include "cards/growth/KindTable.h"
#include "cards/growth/Odds.h"

struct MyClubEnhanceProbData {
    int cardKindTID = 0;
    int targetEnhance = 0, materialEnhance = 0;  // the levels of the two cards
    int64_t EnhanceProb = 0;

    int prob() const { return MyClub::Odds::WholePercent(EnhanceProb); }

    COLUMNS(cardKindTID, targetEnhance, materialEnhance, EnhanceProb)
};
using MyClubEnhanceBonusProbData = MyClubEnhanceProbData;

template <class Self>
class EnhanceProbTable : public GroupTable<Self, MyClubEnhanceProbData, &MyClubEnhanceProbData::cardKindTID> {
public:
    static Row<MyClubEnhanceProbData> GetData(int cardKindTID, int target, int material) {
        for (auto& row : Self::GetDatas(cardKindTID))
            if (row.targetEnhance == target && row.materialEnhance == material) return &row;
        return {};
    }
};

// The chance of an enhancement, and what a failure adds to the next one.
class MyClubEnhanceProbTBL : public EnhanceProbTable<MyClubEnhanceProbTBL> {};
class MyClubEnhanceBonusProbTBL : public EnhanceProbTable<MyClubEnhanceBonusProbTBL> {};

struct MyClubEnhanceCostData {
    int cardKindTID = 0;
    int enhance = 0;  // the level it has now
    MoneyType costType{};
    int cost = 0;

    COLUMNS(cardKindTID, enhance, costType, cost)
};

// The price of an attempt, and of keeping the level when it fails.
class MyClubEnhanceCostTBL
    : public KindTable<MyClubEnhanceCostTBL, MyClubEnhanceCostData, &MyClubEnhanceCostData::enhance> {};
class MyClubEnhanceShieldCostTBL
    : public KindTable<MyClubEnhanceShieldCostTBL, MyClubEnhanceCostData, &MyClubEnhanceCostData::enhance> {};

struct MyClubEnhanceEffectData {
    int cardKindTID = 0;
    int count = 0;                                      // the level
    std::array<int, +PlayerDetailStat::Max> addStat{};  // by PlayerDetailStat, on top of the levels before

    void AddTo(StatUnit& stat) const {
        for (int i = 0; int added : addStat) stat.Add(PlayerDetailStat(i++), added);
    }

    COLUMNS(cardKindTID, count, addStat)
};

// What each level of enhancement adds to a kind of card.
class MyClubEnhanceEffectTBL
    : public KindTable<MyClubEnhanceEffectTBL, MyClubEnhanceEffectData, &MyClubEnhanceEffectData::count> {};

struct MyClubEnhanceCardResourceData {
    int cardKindTID = 0;
    int enhance = 0;
    std::string nameBG;
    std::string nameSmallCardLine, nameLargeBaseCardLine, nameLargeSECardLine;
    std::string nameSmallCardEffect, nameLargeBaseCardEffect, nameLargeSECardEffect;

    COLUMNS(cardKindTID, enhance, nameBG, nameSmallCardLine, nameLargeBaseCardLine, nameLargeSECardLine,
            nameSmallCardEffect, nameLargeBaseCardEffect, nameLargeSECardEffect)
};

// How a card shows its level.
class MyClubEnhanceCardResourceTBL : public KindTable<MyClubEnhanceCardResourceTBL, MyClubEnhanceCardResourceData,
                                                      &MyClubEnhanceCardResourceData::enhance> {};
