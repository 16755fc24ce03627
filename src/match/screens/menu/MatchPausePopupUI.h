#pragma once
#include "match/screens/GameStateUI.h"

class LayoutRect;
class PopupFrameUI;
class Text;

// Go on, change the options, or leave the match. Against the computer he may also see only the best of what is left. A
// match between two people goes on behind it.
class MatchPausePopupUI : public StatePanel {
public:
    void OnEnter(State state) override;
    void OnBackKey() override { Close(); }

protected:
    void OnShown() override;

private:
    void TellOfLeaving();
    static bool MayShowHighlights();
    void OfferHighlights();
    static bool AwaitsHighlights();
    void ShowHighlights();
    void OnClickHighlights();
    void Close();
    void OnClickConfig();
    void OnClickExit();

    Ref<LayoutRect> rt_Popup;
    Ref<PopupFrameUI> ui_Frame;
    Ref<SceneObject> go_Highlights;  // the popup is that much lower without it
    Ref<SceneObject> go_HighlightsOn;
    Ref<Text> txt_Highlights, txt_Leave;

    FIELDS(StatePanel, rt_Popup, ui_Frame, go_Highlights, go_HighlightsOn, txt_Highlights, txt_Leave)
    METHODS(Close, OnClickHighlights, OnClickConfig, OnClickExit)
};
