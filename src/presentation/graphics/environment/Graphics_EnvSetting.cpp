#include "presentation/graphics/environment/Graphics_EnvSetting.h"

#include "presentation/graphics/Graphics.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"

COMPONENT(Graphics_EnvSetting)

void Graphics_EnvSetting::OnCreated() { Graphics::Register(setting); }
void Graphics_EnvSetting::OnFrame() { setting.Update(Clock::Delta()); }
void Graphics_EnvSetting::OnRemoved() { Graphics::Remove(setting); }

void Graphics_EnvSetting::Apply(int step, bool force) {
    stepIndex_ = step >= setting.stepCount() ? 0 : step;
    setting.Search();
    setting.Apply(stepIndex_, changeTime_, force);
}

void Graphics_EnvSetting::Apply(int step, float nxtTime, float chgTime, bool force) {
    changeTime_ = chgTime;
    nextTime_ = nxtTime;
    playTime_ = 0;
}

void Graphics_EnvSetting::Break() { nextTime_ = playTime_ = 0; }
