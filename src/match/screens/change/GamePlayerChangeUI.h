#pragma once
#include "match/screens/GameStateUI.h"
#include "match/screens/change/ChangeCache.h"

class Button;
class GamePlayerChangeBodyUI;
class PopupFrameUI;
class Text;
class Toggle;

// The user's substitutions: he arranges as many as he likes and then has them made together. In a duel it also
// shows that the other side is at it.
class GamePlayerChangeUI : public StatePanel {
public:
    void Init() override;
    void OnUpdate(State state) override;
    void OnExit(State state) override;
    void OnBackKey() override { OnCancel(); }

protected:
    bool IsShownIn(State state) const override { return state == State::Pause; }
    void Apply(State state) override;

private:
    NESTED_ENUM(View, None, Wait, Change)
    void Show(View newView);
    void ApplyWait();
    void ApplyChange();
    void ApplyTime() const;
    void Refresh();
    void OnSelected(bool isChosen);
    void Change();
    void OnCancel();
    void AskToLeave(int stringID);

    void OnClickTap(bool isOn);
    void OnClickChange();
    void OnClickComplete();
    void OnClickReset();
    void OnClickClose();
    void OnClickOpenChange();

    Ref<SceneObject> goWaitGroup, goChangeGroup, Eff_CardAdd;
    Ref<PopupFrameUI> frameUI;
    std::vector<Ref<Toggle>> toggle_Tabs;
    Ref<GamePlayerChangeBodyUI> bodyUI;
    Ref<Button> button_Complete, button_Change, btnChange;
    Ref<Text> txtTimer, txtHint;
    Match::ChangeCache changeCache;
    View view = View::None;
    bool isFirstTab = true;
    bool isAlreadyChange = false;  // he has had his turn in this pause

    FIELDS(StatePanel, goWaitGroup, goChangeGroup, Eff_CardAdd, frameUI, toggle_Tabs, bodyUI, button_Complete,
           button_Change, btnChange, txtTimer, txtHint)
    METHODS(OnClickTap, OnClickChange, OnClickComplete, OnClickReset, OnClickClose, OnClickOpenChange)
};
