#pragma once
#include "foundation/tables/Table.h"

// The rules of the home run derby; docs/season.md says what each of them means.
enum class SeasonHomerunDefine {
    PlayTime,
    PlayTime_Rematch,
    BonusTime_Distance,
    BonusTime,
    Focus_Max,
    Focus_Swing,
    Focus_Looking,
    Focus_Stat_100_91,  // by the batter's power, down to Focus_Stat_20_0
    Focus_Stat_90_81,
    Focus_Stat_80_71,
    Focus_Stat_70_61,
    Focus_Stat_60_51,
    Focus_Stat_50_41,
    Focus_Stat_40_31,
    Focus_Stat_30_21,
    Focus_Stat_20_0,
    AI_HitChance,
    AI_HitChance_Rematch,
    RoundMax,
    PitcherUID,
    BallSpeed,
    Max
};

struct SeasonHomerunDefineData {
    std::array<int, +SeasonHomerunDefine::Max> values{};

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(values);
    }
};

// One row holds them all.
class SeasonHomerunDefineTBL : public ListTable<SeasonHomerunDefineTBL, SeasonHomerunDefineData> {
public:
    // 0 where the table has none.
    static int GetData(SeasonHomerunDefine define) {
        auto rows = GetDatas();
        return rows.empty() || define >= SeasonHomerunDefine::Max ? 0 : rows.front().values[size_t(define)];
    }
};
