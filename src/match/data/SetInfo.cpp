/*
 * Gives a match its default rules: difficulty from a table, innings from the first to the
 * configured maximum, and a designated hitter.
 */
#include "match/data/SetInfo.h"

#include "foundation/config/Config.h"
#include "match/rules/tables/DefaultCommonTBL.h"

void Match::SetInfo::Reset() {
    *this = {.roundNo = roundNo};
    gameLevel = GameLevel(int(DefaultCommonTBL::GetData(DefaultCommonData::Vs_User_Difficulty)));
    weatherTID = timeTID = 1;
    startInning = 1;
    endInning = Config::gameMaxInning();
    isWithDH = true;
}
