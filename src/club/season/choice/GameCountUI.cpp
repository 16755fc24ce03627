#include "club/season/choice/GameCountUI.h"

#include <cmath>

#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "facts/season/tables/SeasonDefineTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AutoPlay.h"
#include "ui/UIUtil.h"

COMPONENT(GameCountUI)

int GameCountUI::count() const { return int(std::lround(slider_Count->Value())); }

void GameCountUI::Reset(int wished) {
    const int most = SeasonDefineTBL::GetData(SeasonDefineData::SeasonHighlightStreakPlayMax);
    UIUtil::SetSlider(slider_Count, float(std::clamp(wished, 1, most)), 1, float(most));
    UIUtil::SetText(text_Most, ToText(most));
    OnChangeCount();
    SetActive(false);
}

void GameCountUI::Show() {
    auto& schedule = MyClub::Utility::scheduleMgr();
    auto* series = schedule.postSeason.FindScheduleByUserMatch(schedule.seriesType());
    int last = series ? series->matchSchedule.maxRoundNo : schedule.pennantRace.maxRoundNumber();
    UIUtil::SetText(text_RoundNo, Texts::seriesAndGame, MyClub::Utility::GetSeriesName(+schedule.seriesType()),
                    schedule.roundNumber(), last);
    SetActive(true);
}

void GameCountUI::OnChangeCount() { UIUtil::SetText(text_Count, ToText(count())); }
