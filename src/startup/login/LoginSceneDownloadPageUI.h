#pragma once
#include "ui/UIBase.h"

class Button;
class Text;

// Shown while packages arrive, with something to pass the time; then the start button.
class LoginSceneDownloadPageUI : public UIBase {
public:
    void SetExitPatchBtn(bool value);
    bool Shuts() override;  // a game that is open

protected:
    void OnCreated() override { SetExitPatchBtn(false); }

private:
    void OnClickGuide();
    void OnClickMiniGame();

    Ref<Text> txtTip;
    Ref<Button> btnExitPatch;
    Ref<UIBase> uiGame;

    FIELDS(UIBase, txtTip, btnExitPatch)
    METHODS(OnClickGuide, OnClickMiniGame)
};
