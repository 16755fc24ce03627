#pragma once
#include "facts/challenge/Weeks.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class RankBreakerProgressMissionUI;
class RankBreakerRankerListUI;

// The week's rankers, and the mission of the one in front. Between two weeks there is nobody to play.
class RankBreakerProgressSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(const Challenge::Weeks& weeks, int rankerInFront = 0);  // nobody: today's
    void SetCount(const Challenge::Weeks& weeks);                      // what a match costs has changed
    void RefreshMission(const Challenge::Weeks& weeks, const Challenge::Ranker& ranker);

    Action<int> onStartChallenge, onViewRankerLineup;  // get the ranker
    Action<int> onChangeMission;                       // gets the place of the ranker who came to the front
    Action<> onViewRankerReward, onViewBreakerReward;
    Action<> onDayOver;  // what is shown is out of date

private:
    void Rest(const Challenge::Season& season);
    Routine AwaitSeason(DateTime start);
    void OnClickChallenge();
    void OnClickRankerReward();
    void OnClikcBreakerReward();

    Ref<RankBreakerProgressMissionUI> uiMission;
    Ref<RankBreakerRankerListUI> uiRankerList;
    Ref<SceneObject> go_empty, go_playToday, go_ownDay;
    int selRankerUID = 0;  // today's

    FIELDS(UIBase, uiMission, uiRankerList, go_empty, go_playToday, go_ownDay)
    METHODS(OnClickChallenge, OnClickRankerReward, OnClikcBreakerReward)
};
