#include "modes/today/pick/lobby/Today1PickLobbySceneUI.h"

#include "facts/today/TodayModeManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/pick/PickTexts.h"
#include "modes/today/pick/lobby/Today1PickRuleUI.h"
#include "modes/today/pick/players/Today1PickPlayerSelectUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "texts/OnePick.h"
#include "texts/TodayPlay.h"
#include "ui/UIUtil.h"

COMPONENT(Today1PickLobbySceneUI)

using Today::LiveMatchStatus;

void Today1PickLobbySceneUI::Init() {
    for (auto& item : items) {
        item->Init();
        item->onOpenSelectUI = Bind(this, &Today1PickLobbySceneUI::OnOpenSelectUI);
    }
}

void Today1PickLobbySceneUI::SetComplete(bool isComplete, bool isLoad) {
    UIUtil::SetActive(goWait, !isComplete);
    UIUtil::SetActive(goInfo, isComplete);
    UIUtil::SetText(txt_Wait, isLoad ? Texts::askingLeague : Texts::leagueSeasonOver);
}

void Today1PickLobbySceneUI::Apply() {
    auto& today = *DataCenter::Inst::todayMgr;
    Today::Pick::SetRank(txt_rank, today.pick.userRank);
    Today::Pick::SetPoints(txt_point, today.pick.userPoint);
    Today::Pick::SetWeek(txt_week, today.state.currentWeekNo);
    Refresh();
}

void Today1PickLobbySceneUI::Refresh() {
    auto& choices = DataCenter::Inst::todayMgr->common.choiceList;
    for (size_t i = 0; i < std::min(items.size(), choices.size()); ++i) items[i]->Apply(choices[i]);
    RefreshState();
}

void Today1PickLobbySceneUI::RefreshState() {
    auto& state = DataCenter::Inst::todayMgr->state;
    const bool isOver = state.seasonStatus == Today::SeasonStatus::End;
    const auto status = isOver ? LiveMatchStatus::RestDay : state.currState;
    const bool isTimed = status != LiveMatchStatus::MatchProgress && status != LiveMatchStatus::RestDay;
    switch (status) {
        case LiveMatchStatus::Predictable: UIUtil::SetText(txt_status, Texts::whomDoYouBelieveIn); break;
        case LiveMatchStatus::MatchProgress: UIUtil::SetText(txt_status, Texts::gamesOnPickAfterMidnight); break;
        case LiveMatchStatus::Settlement: UIUtil::SetText(txt_status, Texts::countingPicksOpenAfter); break;
        case LiveMatchStatus::RestDay: UIUtil::SetText(txt_status, Texts::noGamesToday); break;
        case LiveMatchStatus::None: break;
    }
    UIUtil::SetActive(txt_time, isTimed);
    countdown.Watch(state.remainTimer);
    ShowTimeLeft();
}

void Today1PickLobbySceneUI::ShowTimeLeft() { UIUtil::SetText(txt_time, Texts::timeLeftInRoom, countdown.text()); }

void Today1PickLobbySceneUI::OnFrame() {
    if (countdown.Update() == Countdown::Tick::Changed) ShowTimeLeft();
}

void Today1PickLobbySceneUI::OnOpenSelectUI() { Today1PickPlayerSelectUI::Open(onChoicePlayer); }

void Today1PickLobbySceneUI::OnClickRule() {
    AppSound::PlayUISound(UIEffectSound::Select);
    Today1PickRuleUI::Open();
}

void Today1PickLobbySceneUI::View(int tab) {
    AppSound::PlayUISound(UIEffectSound::Select);
    onViewRankUI(tab);
}
