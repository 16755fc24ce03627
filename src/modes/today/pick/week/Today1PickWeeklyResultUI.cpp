/*
 * Shows the weeks that are over, one by one, from a queue kept in the today manager. Open displays
 * the front week but leaves it queued; closing the page removes it and calls Open again, which
 * goes on until the queue is empty. The total, rank and reward come from the week itself, and its
 * picks are spread over the day items by weekday.
 */
#include "modes/today/pick/week/Today1PickWeeklyResultUI.h"

#include "cardviews/card/PlayerCard.h"
#include "facts/today/TodayModeManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/pick/PickTexts.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(Today1PickWeeklyResultItemUI)
COMPONENT(Today1PickWeeklyResultUI)
POPUP(Today1PickWeeklyResult, 53, Popup::Page, 950, UIResc(14009))

static std::deque<Today::PickWeeklyResultInfo>& UnseenWeeks() { return DataCenter::Inst::todayMgr->pick.weeklyResults; }

void Today1PickWeeklyResultItemUI::Apply(const Today::PickPlayerData& pick) {
    // One of three states holds: no match shows goRest, a match without a card shows
    // notChoiceGroup, and a match with a card shows the card and its points.
    const bool isPicked = pick.isMatchProgress && pick.cardTID > 0;
    UIUtil::SetText(txt_date, NameOf(Today::ConvertDayofWeek(pick.pickDate.dayOfWeek())));
    UIUtil::SetActive(goRest, !pick.isMatchProgress);
    UIUtil::SetActive(notChoiceGroup, pick.isMatchProgress && !isPicked);
    UIUtil::SetActive(cardRoot, isPicked);
    UIUtil::SetActive(txt_point, isPicked);
    if (!isPicked) return;
    card_pick->SetPlayer(pick.cardTID);
    Today::Pick::SetGain(txt_point, pick.point);
}

void Today1PickWeeklyResultUI::Open() {
    if (UnseenWeeks().empty() || MainUI::IsActiveUI(UI::Today1PickWeeklyResult)) return;
    MainUI::Open<Today1PickWeeklyResultUI>(UI::Today1PickWeeklyResult)->Apply(UnseenWeeks().front());
}

void Today1PickWeeklyResultUI::Apply(const Today::PickWeeklyResultInfo& week) {
    constexpr size_t sunday = 6;
    Today::Pick::SetWeek(txt_week, week.playWeek);
    Today::Pick::SetPoints(txt_point, week.point());
    Today::Pick::SetRank(txt_rank, week.rank);
    for (auto& pick : week.playerList) {
        // Sunday is 0 in dayOfWeek() but last in the row: Monday 1 goes to 0, Saturday 6 to 5,
        // Sunday 0 to 6.
        const size_t day = pick.pickDate.dayOfWeek() ? size_t(pick.pickDate.dayOfWeek()) - 1 : sunday;
        if (day < itemUI.size()) itemUI[day]->Apply(pick);
    }
    ApplyReward(week);
}

void Today1PickWeeklyResultUI::ApplyReward(const Today::PickWeeklyResultInfo& week) {
    const bool isPaid = week.rewardTID > 0;
    UIUtil::SetActive(go_Reward, isPaid);
    UIUtil::SetActive(go_NoReward, !isPaid);
    if (isPaid) itemUnit->Apply(week.rewardTID, week.rewardCount, UnitItemUI::NameType::NAMExCOUNT);
}

void Today1PickWeeklyResultUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    // Hiding and popping both come before Open, which does nothing while the page is active and
    // would otherwise show the same week again.
    SetActive(false);
    UnseenWeeks().pop_front();
    Open();
}
