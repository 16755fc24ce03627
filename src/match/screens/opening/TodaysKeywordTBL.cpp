#include "match/screens/opening/TodaysKeywordTBL.h"

#include "engine/core/Chance.h"
#include "foundation/tables/TableRegister.h"

TABLE(TodaysKeywordTBL)

int TodaysKeywordTBL::GetKeywordListTID_Random(int condition, int value) {
    const int row = Match::Chance::look().Pick(
        GetDatas(), [&](const Data& data) { return data.condition == condition && data.conditionValue == value; });
    return row < 0 ? 0 : GetDatas()[size_t(row)].keywordListTID;
}
