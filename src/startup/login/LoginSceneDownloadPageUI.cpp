#include "startup/login/LoginSceneDownloadPageUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "startup/minigames/LoginSceneMiniGameUI.h"
#include "startup/minigames/LoginScenePairCardGameUI.h"
#include "ui/UIUtil.h"

COMPONENT(LoginSceneDownloadPageUI)

void LoginSceneDownloadPageUI::SetExitPatchBtn(bool value) {
    UIUtil::SetText(txtTip, value ? 999085 : 999206);
    UIUtil::SetActive(btnExitPatch, value);
}

bool LoginSceneDownloadPageUI::Shuts() {
    if (!uiGame) return false;
    DestroyObject(uiGame);
    return true;
}

void LoginSceneDownloadPageUI::OnClickGuide() {
    uiGame = MakeUI<LoginSceneMiniGameUI>(&object(), UIResc("Login", "LoginSceneMiniGameUI"));
}

void LoginSceneDownloadPageUI::OnClickMiniGame() {
    uiGame = MakeUI<LoginScenePairCardGameUI>(&object(), UIResc("Login", "LoginScenePairCardGameUI"));
}
