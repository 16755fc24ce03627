#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "facts/quickmatch/QuickMatchOptionTables.h"
#include "facts/quickmatch/QuickMatchStatisticsTBL.h"
#include "facts/quickmatch/QuickMatchTeamTBL.h"
#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"

TABLE(QuickMatchTeamLineupTBL)
TABLE(QuickMatchPlayerinfoTBL)
TABLE(QuickMatchTeamDeckTBL)
TABLE(QuickMatchTeamTBL)
TABLE(QuickMatchTeamUniformListTBL)
TABLE(QuickMatchCommonDefineTBL)
TABLE(QuickMatchDefaultOptionTBL)
TABLE(QuickMatchPlayTypeOptionTBL)
TABLE(QuickMatchWeatherOptionTBL)
TABLE(QuickMatchTimeOptionTBL)
TABLE(QuickMatchStadiumOptionTBL)
TABLE(QuickMatchStatisticsTBL)

static Row<QuickMatchSkyOptionData> AnyOf(std::span<const Row<QuickMatchSkyOptionData>> options) {
    if (options.empty()) return {};
    return options[size_t(Random::Stream("setup").Int(0, int(options.size())))];
}

Row<QuickMatchSkyOptionData> QuickMatchWeatherOptionTBL::GetRandom() {
    auto weathers = GetListData();
    std::erase_if(weathers, [](auto& row) { return row->settingTID < 1; });
    return AnyOf(weathers);
}

Row<QuickMatchSkyOptionData> QuickMatchTimeOptionTBL::GetRandom() {
    std::span times = GetListData();
    return AnyOf(times.size() > 1 ? times.first(times.size() - 1) : times);
}

int QuickMatchStatisticsTBL::GetMaxIndex() {
    int last = 0;
    for (auto& row : GetDatas()) last = std::max(last, row.order);
    return last;
}

bool QuickMatchStatisticsTBL::Load(TableReader& reader) {
    if (!KeyedTable::Load(reader)) return false;
    for (auto& row : GetDatas()) {
        if (row.index < GetMaxIndex()) continue;
        Destroy();
        throw Error(Format("{0}.csv: statistic {1} lies beyond the last order", file(), row.index));
    }
    return true;
}
