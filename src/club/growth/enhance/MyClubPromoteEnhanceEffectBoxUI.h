#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class MyClubPromoteEnhanceEffectCardUI;
class PlayerBase;
class PlayerCard_Large;

// The show of an enhancement, over the whole game: two cards become one, then it is told what came of it.
class MyClubPromoteEnhanceEffectBoxUI : public UIBase {
public:
    static void Open(const Shared<PlayerBase>& card, int oldLevel, bool isSuccess, bool isRecovery);
    static bool IsActive() { return bool(instance); }
    static void Destroy();

private:
    void OnNext();  // the intro has ended, or was tapped away
    void OnClickClose() { Destroy(); }

    static inline Ref<MyClubPromoteEnhanceEffectBoxUI> instance;

    Shared<PlayerBase> pBase;
    int oldLevel = 0;
    bool isSuccess = false, isRecovery = false;
    Ref<SceneObject> introStepUI;
    std::vector<Ref<PlayerCard_Large>> introCards;
    Ref<MyClubPromoteEnhanceEffectCardUI> resultStepUI;

    FIELDS(UIBase, introStepUI, introCards, resultStepUI)
    METHODS(OnNext, OnClickClose)
};
