#include "startup/login/LoginSceneContentUI.h"

#include "runtime/object/Reflect.h"
#include "startup/login/LoginSceneTutorialUI.h"
#include "startup/minigames/LoginSceneMiniGameUI.h"
#include "startup/minigames/LoginScenePairCardGameUI.h"

COMPONENT(LoginSceneContentUI)

void LoginSceneContentUI::Apply() {
    uiTutorial->Refresh();
    OnClickMain();
}

void LoginSceneContentUI::SetTutorialSliderValue(float value) { uiTutorial->SetSliderValue(value); }
bool LoginSceneContentUI::isCompleteTutorial() const { return uiTutorial->isActive() && uiTutorial->IsComplete; }

bool LoginSceneContentUI::Shuts() {
    if (uiContensMain->Active()) return false;
    OnClickMain();
    return true;
}

void LoginSceneContentUI::Open(const Ref<SceneObject>& page) {
    for (SceneObject* each : {uiContensMain.get(), &uiMiniGame->object(), &uiPairCard->object()})
        each->SetActive(each == page.get());
}

void LoginSceneContentUI::OnClickGuide() {
    Open(&uiMiniGame->object());
    uiMiniGame->Apply();
}

void LoginSceneContentUI::OnClickMiniGame() {
    Open(&uiPairCard->object());
    uiPairCard->Init();
}
