#pragma once
#include "runtime/base/Enum.h"
#include "runtime/draw/Texture.h"
#include "ui/UIBase.h"

class GridGroup;
class LoginScenePairCardUI;
class PopupFrameUI;
class Slider;
class Text;

// Find the pairs before time runs out. What is left of it is carried into the next board.
class LoginScenePairCardGameUI : public UIBase {
public:
    NESTED_ENUM(State, Touch, Set, Start, Play, Clear, End)

    void Init() override;

protected:
    void OnFrame() override;

private:
    static constexpr float gameTime = 120, pause = 2;  // seconds

    void OnClickClose() { DestroyObject(&object()); }
    void OnClickNext() { Next(); }
    void OnClickRetry() { ChangeState(State::Set); }
    void OnClickCard(LoginScenePairCardUI& card);
    void Next();
    void ChangeState(State next);
    void ShowState();
    void ShowClock(float seconds);
    void Deal();
    void TurnAll(bool up);

    Ref<PopupFrameUI> frameUI;
    Ref<SceneObject> goTouch, goGame, goPlaying, goShow, goEnd, goClear;
    Ref<GridGroup> goRoot;
    Ref<SceneObject> src;  // the card
    std::vector<Shared<Sprite>> fronts;
    Ref<Text> label_Remain;
    Ref<Slider> slider_Remain;

    State currState = State::Touch;
    std::vector<Ref<LoginScenePairCardUI>> uiCards;
    Ref<LoginScenePairCardUI> selected;
    size_t clearCount = 0;  // cards that found their pair
    float remain = gameTime;

    FIELDS(UIBase, frameUI, goTouch, goGame, goPlaying, goShow, goEnd, goClear, goRoot, src, fronts, label_Remain,
           slider_Remain)
    METHODS(OnClickClose, OnClickNext, OnClickRetry)
};
