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
    auto deal = object().Get<ClipAnimation>();
    deal->SetTime(-delay);
    deal->Play();
    deal->Sample();
}

void CardItem::OnCardFrontSound() { AppSound::PlayUISound(UIEffectSound::CardEffect); }
}  // namespace Shop
