#pragma once
#include "facts/match/FieldType.h"
#include "facts/match/PlayTypeSettingTBL.h"

namespace Today {
struct MatchDetailInfo;
}

// A game of the day, played here by the clubs as they line up today. It counts for nobody. Both leave its description
// in the mode's live.matchDataMgr; they answer false, and change nothing, when a lineup isn't complete.
namespace TodayModeUtility {
bool OnReadyGame(const Today::MatchDetailInfo& detail, FieldType userSide, PlayRuleType length);
bool OnStartSimulation(const Today::MatchDetailInfo& detail);  // to its end, and keeps the score for the day
}  // namespace TodayModeUtility
