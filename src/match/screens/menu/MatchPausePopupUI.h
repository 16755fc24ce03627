#pragma once
#include "match/screens/GameStateUI.h"

class LayoutRect;
class PopupFrameUI;
class Text;

// Go on, change the options, or leave the match. Against the computer he may also see only the best of what is left, or
// have the computer finish it. A match between two people goes on behind it.
class MatchPausePopupUI : public StatePanel {
public:
    void OnEnter(State state) override;
    bool Shuts() override;

protected:
    void OnShown() override;

private:
    static bool OffersHighlights();
    static bool OffersToFinish();
    void Offer(bool highlights, bool toTheEnd);
    void ShowPay();
    static bool AwaitsHighlights();
    void ShowHighlights();
    void OnClickHighlights();
    void OnClickToTheEnd();
    void Close();
    void OnClickConfig();
    void OnClickExit();

    Ref<LayoutRect> rt_Popup;
    Ref<PopupFrameUI> ui_Frame;
    Ref<SceneObject> go_Highlights, go_ToTheEnd;  // the popup is that much lower without one
    Ref<SceneObject> go_HighlightsOn;
    Ref<Text> txt_Highlights, txt_ToTheEnd;

    FIELDS(StatePanel, rt_Popup, ui_Frame, go_Highlights, go_ToTheEnd, go_HighlightsOn, txt_Highlights, txt_ToTheEnd)
    METHODS(Close, OnClickHighlights, OnClickToTheEnd, OnClickConfig, OnClickExit)
};
