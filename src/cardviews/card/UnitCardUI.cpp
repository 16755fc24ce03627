#include "cardviews/card/UnitCardUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(UnitCardUI)

Ref<PlayerCard_Mini> UnitCardUI::MakeCard(const Shared<PlayerBase>& playerBase) {
    Ref<SceneObject> root = cardRoot ? cardRoot : &object();
    if (cardType == CardType::Small) return Card::Utility::CreatePlayerCard_Normal(playerBase, root);
    return Card::Utility::CreatePlayerCard_Detail(playerBase, root);
}

void UnitCardUI::Apply(const Shared<PlayerBase>& playerBase, bool interactable) {
    if (!playerBase && !nullIsEmpty) return;
    if (!uiCard) uiCard = MakeCard(playerBase);
    if (!uiCard) return;
    uiCard->SetPlayer(playerBase);
    if (interactable)
        uiCard->onClickCard.Set(Bind(this, [this](const Shared<PlayerBase>& card) { onClickCard(card); }));
}

void UnitCardUI::SetRaycastTarget(bool active) {
    if (uiCard) uiCard->SetRaycastTarget(active);
}
