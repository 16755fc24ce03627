#pragma once
#include "ui/UIBase.h"

class LoginSceneMiniGameUI;
class LoginScenePairCardGameUI;
class LoginSceneTutorialUI;

// What there is to do while the game downloads: a guide, a game of pairs, the tutorial.
class LoginSceneContentUI : public UIBase {
public:
    void Apply();
    void SetTutorialSliderValue(float value);
    bool isCompleteTutorial() const;
    bool Shuts() override;  // back to the choice

private:
    void Open(const Ref<SceneObject>& page);
    void OnClickMain() { Open(uiContensMain); }
    void OnClickGuide();
    void OnClickMiniGame();

    Ref<SceneObject> uiContensMain;
    Ref<LoginSceneMiniGameUI> uiMiniGame;
    Ref<LoginScenePairCardGameUI> uiPairCard;
    Ref<LoginSceneTutorialUI> uiTutorial;

    FIELDS(UIBase, uiContensMain, uiMiniGame, uiPairCard, uiTutorial)
    METHODS(OnClickMain, OnClickGuide, OnClickMiniGame)
};
