#pragma once
#include "cardviews/card/PlayerCard.h"
#include "runtime/base/Enum.h"

// A place for a card. The card comes into being when there is first one to show.
class UnitCardUI : public UIBase {
public:
    NESTED_ENUM(CardType, Small, Detail)

    Action<Shared<PlayerBase>> onClickCard;

    void Apply(const Shared<PlayerBase>& playerBase, bool interactable = false);
    void SetRaycastTarget(bool active);
    Ref<PlayerCard_Normal> normalCard() const { return dynamic_cast<PlayerCard_Normal*>(uiCard.get()); }
    Ref<PlayerCard_Large> detailCard() const { return dynamic_cast<PlayerCard_Large*>(uiCard.get()); }

private:
    Ref<PlayerCard_Mini> MakeCard(const Shared<PlayerBase>& playerBase);

    Ref<SceneObject> cardRoot;
    CardType cardType = CardType::Small;
    bool nullIsEmpty = true;  // none hides the card; else the last one stays
    Ref<PlayerCard_Mini> uiCard;

    FIELDS(UIBase, cardRoot, cardType, nullIsEmpty)
};
