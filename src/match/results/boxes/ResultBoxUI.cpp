/*
 * Closes a result popup by button or back key, each way ending in Dismiss.
 */
#include "match/results/boxes/ResultBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"

COMPONENT(ResultBoxUI)

void ResultBoxUI::Dismiss() {
    // Hidden before the action runs, so an action that shows this box again is not undone.
    SetActive(false);
    onClose();
}

void ResultBoxUI::OnBackKey() {
    if (isBackKeyHeard()) AppSound::PlayUISound(UIEffectSound::Cancel);
    Dismiss();
}

void ResultBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    Dismiss();
}

void ResultBoxUI::OnClickOk() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Dismiss();
}
