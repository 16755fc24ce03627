#include "club/season/finale/MyClubSeasonResultBoxUI.h"

#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubSeasonResultBoxUI)

void MyClubSeasonResultBoxUI::Apply(MyClub::ResultBoxInfo info) {
    using MyClub::Season::SeriesType;
    setInfo = std::move(info);
    const SeriesType stage = MyClub::Utility::scheduleMgr().seriesType();
    if (stage != SeriesType::PennantResult && stage != SeriesType::SeriesResult) return;
    UIUtil::SetActive(pennantUI, stage == SeriesType::PennantResult);
    UIUtil::SetActive(postSeasonUI, stage == SeriesType::SeriesResult);
}
