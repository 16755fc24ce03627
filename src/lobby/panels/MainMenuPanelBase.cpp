#include "lobby/panels/MainMenuPanelBase.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/RollingScrollTrigger.h"

COMPONENT(MainMenuPanelBase)

void MainMenuPanelBase::Apply() {
    if (rollingPageUI) rollingPageUI->Apply();
}

void MainMenuPanelBase::OnOKSound() { AppSound::PlayUISound(UIEffectSound::Ok); }
