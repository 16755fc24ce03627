#include "modes/quickmatch/records/QuickMatchStatisticsItemUI.h"

#include "facts/quickmatch/QuickMatchStatisticsTBL.h"
#include "foundation/AppString.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(QuickMatchStatisticsItemUI)

static bool IsRecord(QuickMatch::StatisticType type, const QuickMatch::Statistic::Best& best) {
    constexpr float noOutsYet = 999;
    using enum QuickMatch::StatisticType;
    if (best.teamTID == 0) return false;
    if (type == Most_Win_Rate) return best.value > 0;
    if (type == Least_ERA) return best.value >= 0 && best.value < noOutsYet;
    return !QuickMatch::Statistic::IsFloat(type);
}

void QuickMatchStatisticsItemUI::Apply(QuickMatch::StatisticType type, const QuickMatch::Statistic& statistic) {
    constexpr float valueSize = 30, noteSize = 20;
    auto row = QuickMatchStatisticsTBL::GetData(+type);
    if (!row) return;
    const auto best = statistic.GetBest(type);
    bool isRecord = IsRecord(type, best);
    UIUtil::SetText(text_Title, row->title);
    UIUtil::SetActive(unit_Team, isRecord);
    text_Value->SetFontSize(isRecord ? valueSize : noteSize);
    if (!isRecord) return UIUtil::SetText(text_Value, Texts::noRecordYet);

    unit_Team->Apply(best.teamTID);
    UIUtil::SetText(text_Value, QuickMatch::Statistic::IsFloat(type) ? "{0:F2} {1}" : "{0:n0} {1}", best.value,
                    AppString::GetString(row->valueUnit));
}
