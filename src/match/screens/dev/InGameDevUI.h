#pragma once
#include "match/screens/GameStateUI.h"
#include "match/screens/dev/InGameLogViewUI.h"

class InGameReplayClipUI;

// For developers: the log, the clips of the half inning, and a pause without a popup. No way of playing opens it.
class InGameDevUI : public StateScreen {
public:
    NESTED_ENUM(UI, Logging, ReplayClip, Max)

    void Init() override;
    void OnClickShowLog();
    void OnClickShowClipView();
    void OnClickPause();

private:
    Ref<InGameLogViewUI> logViewUI;
    Ref<InGameReplayClipUI> clipViewUI;

    FIELDS(StateScreen)
    METHODS(OnClickShowLog, OnClickShowClipView, OnClickPause)
};
