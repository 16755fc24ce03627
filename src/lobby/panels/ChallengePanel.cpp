#include "lobby/panels/ChallengePanel.h"

#include "facts/challenge/ChallengeManager.h"
#include "facts/challenge/ChallengeUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/LobbyPanels.h"
#include "ui/UIUtil.h"

using ChallengePanel = MainMenuPanelUI::ChallengePanel;

COMPONENT(MainMenuPanelUI::ChallengePanel)

void ChallengePanel::Apply() {
    auto& main = ChallengeManager::Inst().weeks.mainRanker;
    bool isEmpty = main.rankerAccountName.empty();
    UIUtil::SetActive(group_Empty, isEmpty);
    UIUtil::SetActive(group_Day, !isEmpty);
    if (isEmpty) {
        UIUtil::SetText(label_Day, Texts::whoIsBest);
        UIUtil::SetText(label_DayDefault, Texts::newRankerEachDay);
        return;
    }
    UIUtil::SetText(label_Week, Texts::weekOfChallenge, main.seasonNo);
    UIUtil::SetText(label_WeekRank, Challenge::GetRankerRankSubString(main.rankerType, main.rankerValue));
    UIUtil::SetText(label_DayRanker, Texts::waitsForYou, main.rankerAccountName);
}
