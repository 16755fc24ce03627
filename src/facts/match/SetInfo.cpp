/*
 * Puts the rules of a match back to an ordinary game: fields not set here fall back to their
 * defaults, except roundNo.
 */
#include "facts/match/SetInfo.h"

#include "engine/tables/DefaultCommonTBL.h"
#include "foundation/config/Config.h"

void Match::SetInfo::Reset() {
    *this = {.roundNo = roundNo};
    gameLevel = GameLevel(int(DefaultCommonTBL::GetData(DefaultCommonData::Vs_User_Difficulty)));
    weatherTID = timeTID = 1;
    startInning = 1;
    endInning = Config::gameMaxInning();
    isWithDH = true;
}
