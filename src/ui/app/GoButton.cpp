#include "ui/app/GoButton.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/app/AppMove.h"

COMPONENT(GoButton)

void GoButton::Go() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    AppMove::Action(to);
}
