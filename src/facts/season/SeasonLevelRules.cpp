#include "facts/season/SeasonLevelRules.h"

#include <numeric>

#include "facts/season/tables/SeasonSettingDifficultTBL.h"

bool SeasonLevels::IsOpen(int level) const {
    using enum SeasonSettingDifficult::Terms;
    if (level <= 1) return true;
    auto setting = SeasonSettingDifficultTBL::GetData(level);
    if (!setting || setting->openTermsType == Always) return bool(setting);
    if (!dicDatas.contains(setting->openTerms)) return false;
    Data before = GetData(setting->openTerms);
    return (setting->openTermsType == Won ? before.winCount : before.playCount) >= setting->openTermsValue;
}

int SeasonLevels::seasons() const {
    auto add = [](int sum, auto& level) { return sum + level.second.playCount; };
    return std::accumulate(dicDatas.begin(), dicDatas.end(), 0, add);
}
