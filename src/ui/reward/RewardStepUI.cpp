#include "ui/reward/RewardStepUI.h"

#include "foundation/AppString.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"

COMPONENT(RewardStepUI)

std::string RewardStepUI::Words::GetTitle() const { return titleID > 0 ? AppString::GetString(titleID) : title; }

std::string RewardStepUI::Words::GetDesc() const { return descID > 0 ? AppString::GetString(descID) : desc; }

void RewardStepUI::OnClickTouch() {
    if (!isPlayEnd()) return;
    AppSound::PlayUISound(UIEffectSound::SceneTouch);
    onClickTouch();
}
