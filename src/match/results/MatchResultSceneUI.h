#pragma once

#include "runtime/object/Action.h"
#include "ui/UIManager.h"
#include "ui/boxes/MessageBoxData.h"

class Button;
class MatchResultAdUI;
class MatchResultExpModeUI;
class MatchResultExpUI;
class MatchResultUI;
class Text;
namespace Match {
class DataManager;
}

// What a mode shows after a match, on two pages: how it went, and what it earned. The mode sets onPageEnd and calls
// Apply once the service has answered. Its template is the widget <ResultPages/>; a mode with more to offer writes
// that into it, where it joins the buttons at the foot.
class MatchResultSceneUI : public UIManager {
public:
    NESTED_ENUM(UIs, MatchResult, ExpPage, ExpMode, Max)
    NESTED_ENUM(Page, ResultView, ExpView, Max)

    void Init() override;  // may be called again
    void Clear() override;
    bool Shuts() override;

    void Apply(const Shared<Match::DataManager>& matchMgr);
    void Refresh(Page page);
    bool isEndPage() const;
    const Ref<MatchResultUI>& resultPage() const { return uiMatchResult; }

    Action<> onPageEnd;
    Action<> onPageShown;  // for what a mode shows on one page only
    Page currPage = Page::ResultView;

protected:
    void OnCreated() override;

private:
    void SettingAd();
    void ShowGainedExp();
    void ActiveResult();
    void ActiveExp();
    void RefreshButton();
    void OnNothingToShow(MsgID) { onPageEnd(); }
    void OnClickNext();
    void OnClickPrev();
    void OnOpenAccountExpBox();
    void OnOpenPlayerExpBox();
    void OnOpenVersusDetailBox();

    Ref<SceneObject> go_UIRoot;
    Ref<Button> button_Prev, button_Next;
    Ref<Text> text_Next;
    Ref<MatchResultAdUI> ui_Ad;
    Ref<MatchResultUI> uiMatchResult;
    Ref<MatchResultExpUI> uiExpPage;
    Ref<MatchResultExpModeUI> uiExpMode;
    Shared<Match::DataManager> mMatchMgr;

    FIELDS(UIManager, go_UIRoot, button_Prev, button_Next, text_Next, ui_Ad)
    METHODS(OnClickNext, OnClickPrev)
};
