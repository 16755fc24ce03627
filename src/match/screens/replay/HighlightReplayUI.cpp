#include "match/screens/replay/HighlightReplayUI.h"

#include "foundation/tables/StringTBL.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/replay/ReplayManager.h"
#include "match/screens/board/GameHighlightInningUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/Replay.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(HighlightReplayUI)

void HighlightReplayUI::Init() {
    NewBases(+ReplayUI::Max);
    inningUI = LoadUI<GameHighlightInningUI>(ReplayUI::Inning, "GameHighlightInningUI");
    LoadUI(ReplayUI::Skip, "ReplaySkipUI");
    Match::Instance::gameInterface().OnSkip.Add(Bind(this, &HighlightReplayUI::OnSkip));
}

void HighlightReplayUI::OnEnter(State state) {
    const auto& clip = DataCenter::Inst::replayMgr->replayPlayer.playClip;
    if (state == State::ReplayInning && clip)
        inningUI->SetClip(clip->common.inning(), clip->common.inningtype(), clip->common.count_O,
                          Match::BaseRunnerState(clip->common.runnerState));
    StateScreen::OnEnter(state);
}

// The replay stands still until he has answered.
void HighlightReplayUI::OnSkip() {
    Match::Instance::gameInterface().OnPause(true);
    MessageBoxUI::Open({.msgType = MsgType::OkCancel,
                        .msg = StringTBL::GetString(Texts::askToSkipHighlights),
                        .onMessage = Bind(this, &HighlightReplayUI::OnSkipAnswer)});
}

void HighlightReplayUI::OnSkipAnswer(MsgID answer) {
    Match::Instance::gameInterface().OnPause(false);
    if (answer == MsgID::Ok) Match::Instance::gameMgr->SetGameState(State::ReplaySkipEnd, true);
}
