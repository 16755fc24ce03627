#pragma once
#include "ui/UIBase.h"

class Button;
class Text;

// Shown while packages arrive, with something to pass the time; then the start button.
class LoginSceneDownloadPageUI : public UIBase {
public:
    void SetExitPatchBtn(bool value);

protected:
    void OnCreated() override { SetExitPatchBtn(false); }

private:
    Ref<Text> txtTip;
    Ref<Button> btnExitPatch;

    FIELDS(UIBase, txtTip, btnExitPatch)
};
