#include "match/screens/dev/InGameReplayClipUI.h"

#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/replay/ReplayManager.h"
#include "match/screens/dev/InGameReplayClipItemUI.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(InGameReplayClipUI)

void InGameReplayClipUI::Open() {
    SetActive(true);
    ApplyScroll();
    RefreshScroll();
}

void InGameReplayClipUI::OnEnter(Match::GameStateType state) {
    using enum Match::GameStateType;
    if (!isActive()) return;
    if (state == ReplayInning) ApplyScroll();
    if (Match::IsAnyOf(state, ReplayInning, Ready2Hit, ThrowStart)) RefreshScroll();
}

void InGameReplayClipUI::ApplyScroll() {
    if (!unit_Scroll) return;
    unit_Scroll->RemoveAll();
    const DataCenter::ReplayManager& replays = *DataCenter::Inst::replayMgr;
    const Replay::Common now = replays.keepData.isSaved()  // while a replay shows other innings
                                   ? replays.keepData.common()
                                   : Replay::Common{Match::Instance::gameInfo().gameScore};
    std::vector<int> orders = replays.GetClipIndex_Replay(now.inningtype(), now.inning(), true);
    std::ranges::sort(orders);
    for (int order : orders) unit_Scroll->AddItem<InGameReplayClipItemUI>()->Apply(replays.currRec->GetClip(order));
}

void InGameReplayClipUI::RefreshScroll() {
    if (!unit_Scroll || !Match::Instance::gameMgr->isReplayGame()) return;
    const auto& playing = DataCenter::Inst::replayMgr->replayPlayer.playClip;
    for (int index = 0; index < unit_Scroll->count(); ++index) {
        auto row = unit_Scroll->FindItem<InGameReplayClipItemUI>(index);
        row->SetCurrent(playing && row->clip && row->clip->order == playing->order);
    }
}
