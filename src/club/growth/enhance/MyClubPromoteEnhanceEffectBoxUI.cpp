#include "club/growth/enhance/MyClubPromoteEnhanceEffectBoxUI.h"

#include "cardviews/card/PlayerCard.h"
#include "club/growth/enhance/MyClubPromoteEnhanceEffectCardUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubPromoteEnhanceEffectBoxUI)

void MyClubPromoteEnhanceEffectBoxUI::Open(const Shared<PlayerBase>& card, int oldLevel, bool isSuccess,
                                           bool isRecovery) {
    constexpr int depth = 990;
    Destroy();
    if (!card || !card->myClubInfo) return;
    instance = MakeUI<MyClubPromoteEnhanceEffectBoxUI>(&MainUI::Layer(depth),
                                                       UIResc("MyClub", "MyClubPromoteEnhanceEffectBoxUI"));
    if (!instance) return;
    instance->pBase = card;
    instance->oldLevel = oldLevel;
    instance->isSuccess = isSuccess;
    instance->isRecovery = isRecovery;
    // As it was printed: its new level would give the result away.
    for (auto& shown : instance->introCards) shown->SetPlayer(card->cardTID());
    AppSound::PlayUISound(isSuccess ? UIEffectSound::Enhance : UIEffectSound::Enhance_Fail);
}

void MyClubPromoteEnhanceEffectBoxUI::Destroy() { DestroyObject(std::exchange(instance, {})); }

void MyClubPromoteEnhanceEffectBoxUI::OnNext() {
    if (resultStepUI->isActive()) return;
    UIUtil::SetActive(introStepUI, false);
    resultStepUI->SetActive(true);
    resultStepUI->Apply(pBase, oldLevel, isSuccess, isRecovery);
}
