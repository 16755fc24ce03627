/*
 * Names the awards in an order that code relies on, and ties the titles to the records they are
 * given for.
 */
#pragma once
#include "cards/records/PlayerRecord.h"
#include "runtime/base/Enum.h"

ENUM(PlayerAwardType, None, Golden_P, Golden_C, Golden_1B, Golden_2B, Golden_3B, Golden_SS, Golden_LF, Golden_CF,
     Golden_RF, Golden_DH, Batter_AVG, Batter_Hits, Batter_Homerun, Batter_Steal, Batter_RBI, Batter_Runs, Batter_OBP,
     Batter_SLG, Pitcher_Win, Pitcher_Save, Pitcher_WHIP, Pitcher_Innings, Pitcher_SO, Pitcher_ERA, Pitcher_Hold,
     Best_Pitcher, Best_Batter, Season_MVP, Series_MVP, MaxType)

namespace MyClub::Utility {
// What a title is given for; None for the other awards.
constexpr UnitEnum::PlayerRecord ConvertToRecord(PlayerAwardType type) {
    using enum UnitEnum::PlayerRecord;
    constexpr UnitEnum::PlayerRecord kinds[] = {B_AVG, B_HIT,  B_Homerun, B_SB,     B_RBI,        B_Runs, B_OBP, B_SLG,
                                                P_Win, P_Save, P_WHIP,    P_Inning, P_PStrikeOut, P_ERA,  P_Hold};
    // The table follows the enum from Batter_AVG on: Pitcher_Win is 8 further, and kinds[8] is
    // P_Win. An earlier type gives a negative difference, which becomes a huge size_t and fails
    // the check below.
    size_t index = size_t(+type - +PlayerAwardType::Batter_AVG);
    return index < std::size(kinds) ? kinds[index] : None;
}
}  // namespace MyClub::Utility
