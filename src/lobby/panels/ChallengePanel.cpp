#include "lobby/panels/ChallengePanel.h"

#include "facts/challenge/ChallengeManager.h"
#include "facts/challenge/RankBreakerUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

using ChallengePanel = MainMenuPanelUI::ChallengePanel;

COMPONENT(MainMenuPanelUI::ChallengePanel)

void ChallengePanel::Apply() {
    constexpr int week = 960010, ranker = 960012, soon = 960013, whatItIs = 960014;
    auto& main = ChallengeManager::Inst().rankBreaker.mainRanker;
    bool isEmpty = main.rankerAccountName.empty();
    UIUtil::SetActive(group_Empty, isEmpty);
    UIUtil::SetActive(group_Day, !isEmpty);
    if (isEmpty) {
        UIUtil::SetText(label_Day, soon);
        UIUtil::SetText(label_DayDefault, whatItIs);
        return;
    }
    UIUtil::SetText(label_Week, week, main.seasonNo);
    UIUtil::SetText(label_WeekRank, Challenge::GetRankerRankSubString(main.rankerType, main.rankerValue));
    UIUtil::SetText(label_DayRanker, ranker, main.rankerAccountName);
}
