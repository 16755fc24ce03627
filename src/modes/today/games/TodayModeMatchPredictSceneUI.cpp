#include "modes/today/games/TodayModeMatchPredictSceneUI.h"

#include <ranges>

#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeTables.h"
#include "facts/today/TodayModeUtility.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/games/TodayMatchPredictItemUI.h"
#include "modes/today/games/TodayMatchRewardListPopupUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TodayGames.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(TodayModeMatchPredictSceneUI)

namespace {
Today::LivePredictionData& Live() { return DataCenter::Inst::todayMgr->live; }
Today::StateData& DayState() { return DataCenter::Inst::todayMgr->state; }
bool MayPredict() { return DayState().currState == Today::LiveMatchStatus::Predictable; }
}  // namespace

void TodayModeMatchPredictSceneUI::Apply() {
    const DateTime today =
        Live().matchMgr.isEmpty() ? DayState().serverTime : Live().matchMgr.dic.begin()->second.matchDate;
    tempPredicts = {};
    UIUtil::SetText(label_TodayDate, "{0:00}.{1:00}.{2:00}", today.year() % 100, today.month(), today.day());
    ApplyTimeState();
    UIUtil::SetActive(activePage, !Live().matchMgr.isEmpty());
    UIUtil::SetActive(inActiveGroup, Live().matchMgr.isEmpty());
    ApplyMatchInfoList();
    ApplyPredictCount();
    UIUtil::SetButtonEnabled(button_Submit, false);
}

// Only where something is about to begin he is told how long it takes.
void TodayModeMatchPredictSceneUI::ApplyTimeState() {
    using enum Today::LiveMatchStatus;
    const auto state = DayState().currState;
    const bool isTimed = state == Predictable || state == Settlement;
    TodayModeUtility::SetTimeStatus(label_State, state);
    UIUtil::SetActive(label_RemainTime, isTimed);
    remainTime.Stop();
    if (isTimed) remainTime.Watch(DayState().remainTimer);
    ShowRemainTime();
}

void TodayModeMatchPredictSceneUI::ShowRemainTime() {
    TodayModeUtility::SetRemainTime(label_RemainTime, DayState().remainTimer);
}

void TodayModeMatchPredictSceneUI::OnFrame() {
    if (remainTime.Update() == Countdown::Tick::Changed) ShowRemainTime();
}

void TodayModeMatchPredictSceneUI::ApplyMatchInfoList() {
    items->ClearItem();
    for (auto& [gameKey, match] : Live().matchMgr.dic) {
        auto* called = Live().matchPredictMgr.Get(gameKey);
        auto item = items->AddItem<TodayMatchPredictItemUI>();
        item->onPredict = Bind(this, &TodayModeMatchPredictSceneUI::SetPredict);
        item->onDetailInfo = onMatchDetailInfo;
        item->Apply(match, called ? called->predictTeamID : 0, MayPredict());
    }
}

void TodayModeMatchPredictSceneUI::ApplyPredictCount() {
    const int count = Live().matchPredictMgr.predictCount();
    auto reward = TodayModeLivePredictRewardTBL::GetData(count);
    UIUtil::SetText(label_PredictCount, Texts::gamesCalled, count);
    UIUtil::SetActive(itemUI, bool(reward));
    UIUtil::SetActive(label_RewardEmpty, !reward);
    if (reward) itemUI->Apply(reward->rewardItemTID, reward->rewardCount, UnitItemUI::NameType::NAMEXCOUNTITARICFORCED);
}

void TodayModeMatchPredictSceneUI::SetPredict(const std::string& gameKey, int teamTID) {
    auto* match = Live().matchMgr.Get(gameKey);
    if (!match) return;
    tempPredicts.dic[gameKey] = {gameKey, match->matchNumber, teamTID};
    UIUtil::SetButtonEnabled(button_Submit, isModified() && MayPredict());
}

std::vector<Today::LiveMatchPredictData> TodayModeMatchPredictSceneUI::predictions() const {
    auto picked = std::views::values(tempPredicts.dic);
    return {picked.begin(), picked.end()};
}

bool TodayModeMatchPredictSceneUI::isModified() const {
    return std::ranges::any_of(tempPredicts.dic, [](auto& temp) {
        auto* sent = Live().matchPredictMgr.Get(temp.first);
        return !sent || sent->predictTeamID != temp.second.predictTeamID;
    });
}

void TodayModeMatchPredictSceneUI::OnOpenRewardPopup() { TodayMatchRewardListPopupUI::Open(); }
