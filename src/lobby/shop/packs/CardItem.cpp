#include "lobby/shop/packs/CardItem.h"

#include "cards/tables/PlayerCardEffectTBL.h"
#include "cardviews/card/UnitCardUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"

COMPONENT(Shop::CardItem)

namespace Shop {
void CardItem::Apply(const Shared<PlayerBase>& card, float delay) {
    constexpr int normalEffect = 0, goodEffect = 1;
    auto effect = PlayerCardEffectTBL::GetData(card->cardKindTID());
    for (auto& part : go_NormalFX) part->SetActive(effect && effect->effectType == normalEffect);
    for (auto& part : go_GoodFX) part->SetActive(effect && effect->effectType == goodEffect);
    unit_Card->Apply(card);
    unit_Card->SetRaycastTarget(false);  // a tap anywhere goes on
    CancelCalls();
    isWaiting = isOnTable = false;
    for (auto& part : {go_Waiting, go_Burst}) part->SetActive(false);
    auto anim = object().Get<ClipAnimation>();
    anim->SetClip(dealClip);
    anim->SetTime(-delay);
    anim->Play();
    anim->Sample();
}

void CardItem::KeepWaiting(float quiet) {
    isWaiting = true;
    quietSeconds = quiet;
    go_Waiting->SetActive(true);
}

void CardItem::OnLanded() {
    if (!isWaiting) return;
    isOnTable = true;
    object().Get<ClipAnimation>()->Stop();
    CallLater(&CardItem::OnGathering, quietSeconds);
}

void CardItem::OnGathering() {
    auto anim = object().Get<ClipAnimation>();
    anim->SetClip(waitClip);
    anim->Play();
    AppSound::PlayUISound(UIEffectSound::CardSEShow);
}

void CardItem::TurnOver() {
    constexpr float landed = 0.36f;  // in the clip of the deal
    if (!std::exchange(isWaiting, false) || !isOnTable) return;
    CancelCalls();
    AppSound::StopUISound(UIEffectSound::CardSEShow);
    AppSound::PlayUISound(UIEffectSound::CardSE);
    go_Burst->SetActive(true);
    auto anim = object().Get<ClipAnimation>();
    anim->SetClip(dealClip);
    anim->SetTime(landed);
    anim->Play();
}

void CardItem::OnCardFrontSound() { AppSound::PlayUISound(UIEffectSound::CardEffect); }
}  // namespace Shop
