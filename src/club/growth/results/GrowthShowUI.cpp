#include "club/growth/results/GrowthShowUI.h"

#include "cardviews/card/PlayerCard.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"

COMPONENT(GrowthShowUI)

void GrowthShowUI::Begin(const Shared<AnimationClip>& show) {
    isSkippable = false;
    auto anim = object().Get<ClipAnimation>();
    if (show) anim->SetClip(show);
    anim->Rewind();
    anim->Sample();
    anim->Play();
}

bool GrowthShowUI::isResultThere() const { return isSkippable || !object().Get<ClipAnimation>()->isPlaying(); }

void GrowthShowUI::OnClose() {
    if (isResultThere()) SetActive(false);
}

void GrowthShowUI::OnCardSound() { AppSound::PlayUISound(UIEffectSound::CardEffect); }

void GrowthShowUI::OnClickOk() {
    OnClose();
    if (!isActive()) AppSound::PlayUISound(UIEffectSound::Ok);
}
