#include "lobby/panels/MainMenuPanelBase.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"

COMPONENT(MainMenuPanelBase)

void MainMenuPanelBase::OnOKSound() { AppSound::PlayUISound(UIEffectSound::Ok); }
