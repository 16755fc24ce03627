#include "modes/challenge/progress/RankBreakerProgressSceneUI.h"

#include "modes/challenge/progress/RankBreakerProgressMissionUI.h"
#include "modes/challenge/progress/RankBreakerRankerListUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(RankBreakerProgressSceneUI)

void RankBreakerProgressSceneUI::Init() {
    uiRankerList->Init();
    uiRankerList->onStartChallenge = Bind(this, [this](int rankerUID) { onStartChallenge(rankerUID); });
    uiRankerList->onViewRankerLineup = Bind(this, [this](int rankerUID) { onViewRankerLineup(rankerUID); });
    uiRankerList->onChangeMission = Bind(this, [this](int index) { onChangeMission(index); });
    uiMission->onDayOver = Bind(this, [this] { onDayOver(); });
}

void RankBreakerProgressSceneUI::Apply(const Challenge::Weeks& weeks, int rankerInFront) {
    const auto& season = weeks.season;
    const bool isOn = !season.isStandBy() && !season.isOverTime();
    StopRoutines();
    UIUtil::SetActive(go_empty, !isOn);
    UIUtil::SetActive(uiMission, isOn);
    UIUtil::SetActive(uiRankerList, isOn);
    if (!isOn) return Rest(season);
    selRankerUID = weeks.todayRankerUID();
    UIUtil::SetActive(go_playToday, !weeks.isOwnDay());
    UIUtil::SetActive(go_ownDay, weeks.isOwnDay());
    uiMission->Apply(weeks);
    uiRankerList->Apply(weeks, rankerInFront);
}

void RankBreakerProgressSceneUI::Rest(const Challenge::Season& season) {
    constexpr int week = 7 * 24;  // hours
    StartRoutine(AwaitSeason(season.isStandBy() ? season.start : season.start + TimeSpan::Of(week, 0, 0)));
}

Routine RankBreakerProgressSceneUI::AwaitSeason(DateTime start) {
    co_await Until([start] { return Clock::Now() >= start; });
    onDayOver();
}

void RankBreakerProgressSceneUI::SetCount(const Challenge::Weeks& weeks) { uiRankerList->SetCount(weeks); }

void RankBreakerProgressSceneUI::RefreshMission(const Challenge::Weeks& weeks, const Challenge::Ranker& ranker) {
    auto mission = weeks.season.GetMission(ranker.uID);
    UIUtil::SetActive(uiMission, bool(mission));
    if (mission) uiMission->Refresh(*mission, ranker.weekDay);
}

void RankBreakerProgressSceneUI::OnClickChallenge() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onStartChallenge(selRankerUID);
}

void RankBreakerProgressSceneUI::OnClickRankerReward() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onViewRankerReward();
}

void RankBreakerProgressSceneUI::OnClikcBreakerReward() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onViewBreakerReward();
}
