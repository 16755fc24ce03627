#pragma once
#include "cardviews/detail/GrowthBoxUI.h"

class AnimationClip;
class PlayerCard_Large;

// The show of a card that has changed. It can be closed once its clip has come to the result.
class GrowthShowUI : public GrowthBoxUI {
protected:
    void Begin(const Shared<AnimationClip>& show = {});  // none: the one of its template
    void OnClose() override;
    void OnCardSound();
    void OnClickOk();
    bool isResultThere() const;

    Ref<PlayerCard_Large> uiCard;

private:
    void OnSkipable() { isSkippable = true; }

    bool isSkippable = false;

    FIELDS(GrowthBoxUI, uiCard)
    METHODS(OnSkipable, OnCardSound, OnClickOk)
};
