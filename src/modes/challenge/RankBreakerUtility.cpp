#include "modes/challenge/RankBreakerUtility.h"

#include "cards/utility/TextUtility.h"
#include "foundation/tables/TableRegister.h"
#include "modes/challenge/RankBreakerStandardTBL.h"

TABLE(RankBreakerStandardTBL)

std::string Challenge::GetRankerRankSubString(int rankType, int rankValue) {
    auto standard = RankBreakerStandardTBL::GetData(rankType);
    return standard ? Manage::Utility::GetStringFormat(standard->stringMainMenu, rankValue)
                    : Format("{0}, {1}", rankType, rankValue);
}
