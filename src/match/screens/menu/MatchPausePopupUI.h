#pragma once
#include "match/screens/GameStateUI.h"

class LayoutRect;
class PopupFrameUI;
class Text;

// Go on, see only the best of what is left, change the options, or leave the match. Who plays only a part of it may
// have the computer finish it. One between two people goes on behind it.
class MatchPausePopupUI : public StatePanel {
public:
    void OnEnter(State state) override;
    bool Shuts() override;

protected:
    void OnShown() override;

private:
    static bool OffersHighlights();
    static bool OffersToFinish();
    void MakeRoom(bool isRowShown);
    static bool AwaitsHighlights();
    void ShowHighlights();
    void OnClickHighlights();
    void OnClickToTheEnd();
    void Close();
    void OnClickConfig();
    void OnClickExit();

    Ref<LayoutRect> rt_Popup;
    Ref<PopupFrameUI> ui_Frame;
    Ref<SceneObject> go_Highlights, go_ToTheEnd;  // without either the popup is that much lower
    Ref<SceneObject> go_HighlightsOn;
    Ref<Text> txt_Highlights;

    FIELDS(StatePanel, rt_Popup, ui_Frame, go_Highlights, go_ToTheEnd, go_HighlightsOn, txt_Highlights)
    METHODS(Close, OnClickHighlights, OnClickToTheEnd, OnClickConfig, OnClickExit)
};
