#include "match/screens/dev/InGameDevUI.h"

#include "engine/core/GameGlobal.h"
#include "match/replay/ReplayManager.h"
#include "match/screens/dev/InGameReplayClipUI.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"

COMPONENT(InGameDevUI)

void InGameDevUI::Init() {
    NewBases(+UI::Max);
    logViewUI = LoadUI<InGameLogViewUI>(UI::Logging, "InGameLogViewUI");
    clipViewUI = LoadUI<InGameReplayClipUI>(UI::ReplayClip, "InGameReplayClipUI");
    SetActiveAll(false);
}

void InGameDevUI::OnClickShowLog() {
    clipViewUI->OnClose();
    logViewUI->SetActive(true);
}

void InGameDevUI::OnClickShowClipView() {
    logViewUI->OnClose();
    clipViewUI->Open();
}

void InGameDevUI::OnClickPause() {
    if (Clock::TimeScale() > 0) GameGlobal::timeScale = Clock::TimeScale();
    bool& isPaused = DataCenter::Inst::replayMgr->isDevPause;
    isPaused = !isPaused;
    Clock::SetTimeScale(isPaused ? 0 : GameGlobal::timeScale);
}
