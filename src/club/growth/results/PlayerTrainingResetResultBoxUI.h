#pragma once
#include "club/growth/results/GrowthShowUI.h"

class PlayerBase;

// A card as it was trained turns over, and is as it was born.
class PlayerTrainingResetResultBoxUI : public GrowthShowUI {
public:
    static Ref<PlayerTrainingResetResultBoxUI> Open(const Shared<PlayerBase>& before, const Shared<PlayerBase>& after);

private:
    void OnCardChange();

    Shared<PlayerBase> curCard;

    FIELDS(GrowthShowUI)
    METHODS(OnCardChange)
};
