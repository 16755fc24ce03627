#pragma once
#include "foundation/timers/CustomTimer.h"
#include "runtime/base/Enum.h"
#include "runtime/draw/Texture.h"
#include "ui/UIBase.h"

class GridGroup;
class LoginScenePairCardUI;
class Slider;
class Text;

// Find the pairs before time runs out. What is left of it is carried into the next board.
class LoginScenePairCardGameUI : public UIBase {
public:
    NESTED_ENUM(State, Touch, Set, Start, Play, Clear, End)

    void Init() override;  // each time it is opened: a new game

protected:
    void OnFrame() override;

private:
    static constexpr float gameTime = 120, stateTime = 2;  // seconds for a first board; of a pause

    void OnClickTouch() { Next(); }
    void OnClickPreview() { Next(); }
    void OnClickRetry() { ChangeState(State::Set); }
    void OnClickCard(LoginScenePairCardUI& card);
    void Next();
    void ChangeState(State next);
    void ShowState();
    void ShowClock();
    void ClearBoard();
    void Deal();
    void TurnAll(bool up);

    Ref<SceneObject> goTouch, goGame, goPlaying, goShow, goEnd, goClear;
    Ref<GridGroup> goRoot;
    Ref<SceneObject> src;                // the card
    std::vector<Shared<Sprite>> fronts;  // one for each pair
    Ref<Text> label_Remain;
    Ref<Slider> slider_Remain;

    State currState = State::Touch;
    std::vector<Ref<LoginScenePairCardUI>> uiCards;
    Ref<LoginScenePairCardUI> selected;  // the first of two
    size_t clearCount = 0;               // pairs found
    CustomTimer statetimer;
    float streakTime = gameTime;  // seconds left
    int shownSeconds = -1;

    FIELDS(UIBase, goTouch, goGame, goPlaying, goShow, goEnd, goClear, goRoot, src, fronts, label_Remain, slider_Remain)
    METHODS(OnClickTouch, OnClickPreview, OnClickRetry)
};
