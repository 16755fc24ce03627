#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(PlayRuleType, Inning1, Inning4, Inning9, TieBreaking, Max)

struct PlayTypeSettingData {
    int TID = 0;
    int innings = 0;  // as packets name the rule: 0 is the tie-break
    int startInning = 0, endInning = 0;
    int minPitchCount = 0, maxPitchCount = 0;  // that the starters have thrown by then

    PlayRuleType playRuleType() const;

    COLUMNS(TID, innings, startInning, endInning, minPitchCount, maxPitchCount)
};

// How long a match is. It can only end from the ninth on, so the short ones begin late.
class PlayTypeSettingTBL : public KeyedTable<PlayTypeSettingTBL, PlayTypeSettingData, &PlayTypeSettingData::TID> {
public:
    using KeyedTable::GetData;
    static Row<Data> GetData(PlayRuleType playRuleType);
    static Row<Data> GetDataByStartInning(int startInning);

    static PlayRuleType ConvertPlayType(int innings);  // Max for a length that isn't played
    static int ConvertInning(PlayRuleType playRuleType);
};
