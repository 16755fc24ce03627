#include "facts/today/TodaySimulations.h"

#include <algorithm>
#include <optional>

#include "foundation/settings/GameSetting.h"
#include "runtime/base/Format.h"
#include "runtime/base/Number.h"

namespace Today {
namespace {
constexpr auto keptSimulations = SettingType::TodayModeMatchSimulationResult;

std::vector<std::string_view> SplitAt(char mark, std::string_view text) {
    std::vector<std::string_view> parts;
    for (;;) {
        const size_t end = text.find(mark);
        parts.push_back(text.substr(0, end));
        if (end == text.npos) return parts;
        text.remove_prefix(end + 1);
    }
}

// "704_G1_3_5": on the 4th of July, game G1 ended 3 to 5.
std::optional<TodayLiveMatchSimulationResult> ReadSimulation(std::string_view entry) {
    const auto fields = SplitAt('_', entry);
    if (fields.size() != 4) return {};
    const auto date = ToInt(fields[0]), away = ToInt(fields[2]), home = ToInt(fields[3]);
    if (!date || !away || !home) return {};
    return TodayLiveMatchSimulationResult{*date, std::string(fields[1]), *away, *home};
}
}  // namespace

void TodayLiveMatchSimulationManager::Initialize(DateTime serverTime) {
    toDayDate = GetDateValue(serverTime);
    lst.clear();
    std::string kept;
    GameSetting::FindSettingStrong(keptSimulations, kept);
    for (auto entry : SplitAt('/', kept))
        if (auto result = ReadSimulation(entry); result && result->date == toDayDate) lst.push_back(*result);
}

void TodayLiveMatchSimulationManager::SetData(const std::string& gameKey, int awayScore, int homeScore) {
    std::erase_if(lst, [&](auto& result) { return result.gameKey == gameKey; });
    lst.push_back({toDayDate, gameKey, awayScore, homeScore});
    GameSetting::UpdateSetting(keptSimulations, ToString());
}

const TodayLiveMatchSimulationResult* TodayLiveMatchSimulationManager::GetData(DateTime serverTime,
                                                                               const std::string& gameKey) const {
    if (toDayDate != GetDateValue(serverTime)) return nullptr;
    auto found = std::ranges::find(lst, gameKey, &TodayLiveMatchSimulationResult::gameKey);
    return found == lst.end() ? nullptr : &*found;
}

std::string TodayLiveMatchSimulationManager::ToString() const {
    std::string text;
    for (auto& each : lst) {
        if (!text.empty()) text += '/';
        text += Format("{0}_{1}_{2}_{3}", each.date, each.gameKey, each.awayScore, each.homeScore);
    }
    return text;
}
}  // namespace Today
