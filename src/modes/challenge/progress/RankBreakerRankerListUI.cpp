#include "modes/challenge/progress/RankBreakerRankerListUI.h"

#include "modes/challenge/progress/RankBreakerDayRankerUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Layout.h"
#include "runtime/ui/LayoutRect.h"
#include "ui/widgets/InfinityScrollTrigger.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(RankBreakerRankerListUI)

void RankBreakerRankerListUI::Init() {
    infinityScrollTrigger->Init();
    infinityScrollTrigger->onChangeItem = Bind(this, &RankBreakerRankerListUI::OnChangeMission);
    unit_Pools->content = ring;
}

void RankBreakerRankerListUI::Apply(const Challenge::Weeks& weeks, int rankerInFront) {
    SetActive(true);
    ApplyList(weeks);
    const auto& rankers = weeks.season.lstRanker;
    const auto chosen = std::ranges::find(rankers, rankerInFront, &Challenge::Ranker::uID);
    ApplyScroll(chosen == rankers.end() ? todayIndex : int(chosen - rankers.begin()));
}

void RankBreakerRankerListUI::ApplyList(const Challenge::Weeks& weeks) {
    unit_Pools->ClearItem();
    lstRanker.clear();
    const auto& rankers = weeks.season.lstRanker;
    for (int index = 0; index < int(rankers.size()); ++index) {
        auto card = lstRanker.emplace_back(unit_Pools->AddItem<RankBreakerDayRankerUI>());
        card->onStartChallenge = onStartChallenge;
        card->onViewRankerLineup = onViewRankerLineup;
        card->Apply(weeks, index);
        if (rankers[size_t(index)]->weekDay == weeks.todayWeekDay) todayIndex = index;
    }
    Layout::UpdateNow(*ring);
    infinityScrollTrigger->RefreshChild();
}

// The ring tells which card comes first. The one in front stands after it.
void RankBreakerRankerListUI::ApplyScroll(int inFront) {
    const int count = int(lstRanker.size());
    if (count == 0) return;
    const int first = (count + inFront - 1) % count;
    infinityScrollTrigger->ChangeIndex(first);
    OnChangeMission(first);
}

void RankBreakerRankerListUI::SetCount(const Challenge::Weeks& weeks) {
    for (auto& card : lstRanker) card->SetCount(weeks);
}

void RankBreakerRankerListUI::OnChangeMission(int first) {
    if (first < 0 || lstRanker.empty()) return;
    const int inFront = (first + 1) % int(lstRanker.size());
    for (auto& card : lstRanker) card->SetFocus(card->scrollIndex == inFront);
    onChangeMission(inFront);
}
