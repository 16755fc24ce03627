// What the ball game reads of its players, its balls and its grounds.
#include "engine/tables/AddBatterTBL.h"
#include "engine/tables/AddDefenderTBL.h"
#include "engine/tables/AddPitcherTBL.h"
#include "engine/tables/AddRunnerConstTBL.h"
#include "engine/tables/BallDataTBL.h"
#include "engine/tables/BatterConstTBL.h"
#include "engine/tables/DefaultBatterTBL.h"
#include "engine/tables/DefaultCommonTBL.h"
#include "engine/tables/DefaultDefenderTBL.h"
#include "engine/tables/DefaultPitcherTBL.h"
#include "engine/tables/DefaultRunnerConstTBL.h"
#include "engine/tables/GameConfigTBL.h"
#include "engine/tables/StadiumTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(DefaultCommonTBL)
TABLE(DefaultBatterTBL)
TABLE(DefaultPitcherTBL)
TABLE(DefaultDefenderTBL)
TABLE(DefaultRunnerConstTBL)
TABLE(BatterConstTBL)
TABLE(AddBatterTBL)
TABLE(AddPitcherTBL)
TABLE(AddDefenderTBL)
TABLE(AddRunnerConstTBL)
TABLE(GameConfigTBL)
TABLE(BallDataTBL)
TABLE(BallDataZeroTBL)
TABLE(StadiumTBL)

float GameConfigTBL::GetData(GameConfigType type) {
    auto row = KeyedTable::GetData(+type);
    if (!row) return 0;
    return level == Match::GameLevel::VeryEasy ? row->veryEasy
           : level == Match::GameLevel::Easy   ? row->easy
                                               : row->normal;
}

std::string StadiumInfoData::Key() const {
    std::string key = szInitial;
    for (char& letter : key) letter = char(std::toupper(uint8_t(letter)));
    return key;
}

std::vector<int> StadiumTBL::GetUsableStadiumTIDs() {
    std::vector<int> usable;
    for (const StadiumData& stadium : GetDatas())
        if (stadium.isUsed) usable.push_back(stadium.TID);
    return usable;
}

Row<StadiumData> StadiumTBL::GetFirstUsedData() {
    for (const StadiumData& stadium : GetDatas())
        if (stadium.isUsed) return &stadium;
    return nullptr;
}
