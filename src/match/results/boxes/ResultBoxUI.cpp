#include "match/results/boxes/ResultBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"

COMPONENT(ResultBoxUI)

bool ResultBoxUI::Shuts() {
    SetActive(false);
    onClose();
    return true;
}

void ResultBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    Shuts();
}

void ResultBoxUI::OnClickOk() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Shuts();
}
