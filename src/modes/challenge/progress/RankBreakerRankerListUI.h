#pragma once
#include "facts/challenge/Weeks.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class InfinityScrollTrigger;
class LayoutRect;
class RankBreakerDayRankerUI;
class UnitPoolUI;

// The rankers of the week in a ring. The one in the middle is in front.
class RankBreakerRankerListUI : public UIBase {
public:
    void Init() override;
    void Apply(const Challenge::Weeks& weeks, int rankerInFront);  // nobody: today's
    void SetCount(const Challenge::Weeks& weeks);

    Action<int> onStartChallenge, onViewRankerLineup;  // get the ranker
    Action<int> onChangeMission;                       // gets the place of the one in front

private:
    void ApplyList(const Challenge::Weeks& weeks);
    void ApplyScroll(int inFront);
    void OnChangeMission(int first);

    Ref<InfinityScrollTrigger> infinityScrollTrigger;
    Ref<UnitPoolUI> unit_Pools;
    Ref<LayoutRect> ring;  // where the pool's cards stand
    std::vector<Ref<RankBreakerDayRankerUI>> lstRanker;
    int todayIndex = 0;

    FIELDS(UIBase, infinityScrollTrigger, unit_Pools, ring)
};
