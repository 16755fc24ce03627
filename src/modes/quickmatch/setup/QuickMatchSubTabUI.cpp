#include "modes/quickmatch/setup/QuickMatchSubTabUI.h"

#include "modes/quickmatch/QuickMatchManagerX.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(QuickMatchSubTabUI)

void QuickMatchSubTabUI::Apply(QuickMatchSubSceneX::Type curScene) {
    for (int mode = 0; auto& button : button_SubScenes) {
        const auto scene = QuickMatchSubSceneX::SetUpOf(QuickMatch::Mode(mode++));
        button->Set(scene == curScene, scene != curScene);
        button->onChosen = Bind(this, [this, scene] { onClickSubScene(scene); });
    }
}

void QuickMatchSubTabUI::OnClickMatchRecord() {
    AppSound::PlayUISound(UIEffectSound::Select);
}

void QuickMatchSubTabUI::OnClickStatistic() {
    AppSound::PlayUISound(UIEffectSound::Select);
}

void QuickMatchSubTabUI::OnClickUniform() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onClickUniform();
}
