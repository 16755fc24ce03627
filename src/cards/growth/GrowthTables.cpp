/*
 * Enters the growth tables through TABLE and adds the lookups that need more than one column. A
 * slot is found by type and lowest value; the outcomes of an upgrade by set, type and the card's
 * present kind, and they come back empty where no row matches.
 */
#include "cards/growth/EnhanceTables.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/growth/MyClubTutoringTBL.h"
#include "cards/growth/PointTables.h"
#include "cards/growth/TrainingTables.h"
#include "cards/growth/UpgradeTables.h"
#include "foundation/tables/TableRegister.h"

TABLE(MyClubCardTreeTBL)
TABLE(MyClubEXPIncreaseTBL)
TABLE(MyClubEnhanceBonusProbTBL)
TABLE(MyClubEnhanceCardResourceTBL)
TABLE(MyClubEnhanceCostTBL)
TABLE(MyClubEnhanceEffectTBL)
TABLE(MyClubEnhanceProbTBL)
TABLE(MyClubEnhanceShieldCostTBL)
TABLE(MyClubInjuryRecoveryProbTBL)
TABLE(MyClubMentoringTBL)
TABLE(MyClubPlayerSkillListTBL)
TABLE(MyClubPointChangeTBL)
TABLE(MyClubPromoteTBL)
TABLE(MyClubPromoteTypeTBL)
TABLE(MyClubSkillChangeTBL)
TABLE(MyClubTrainerTBL)
TABLE(MyClubTrainingTBL)
TABLE(MyClubTrainingStatTBL)
TABLE(MyClubTutoringTBL)

Row<MyClubPointChangeData> MyClubPointChangeTBL::GetData(Data::Type type, int valueMin) {
    return FirstThat([&](auto& slot) { return slot.type == type && slot.valueMin == valueMin; });
}

std::vector<Row<MyClubPromoteData>> MyClubPromoteTBL::GetList(int tid, int type, int cardKindTID) {
    std::vector<Row<Data>> outcomes;
    for (auto& row : GetDatas(tid))
        if (row.type == type && row.cardKindTID == cardKindTID) outcomes.push_back(&row);
    return outcomes;
}

std::vector<int> MyClubPromoteTBL::GetKindList(int tid) {
    std::vector<int> kinds;
    // Type and present kind aren't looked at, so normal and unique rows are merged. Rows growing
    // into 3, 5 and 3 with chances 10, 0 and 20 give just 3.
    for (auto& row : GetDatas(tid))
        if (row.getProb > 0 && !std::ranges::count(kinds, row.growCardKindTID)) kinds.push_back(row.growCardKindTID);
    return kinds;
}
