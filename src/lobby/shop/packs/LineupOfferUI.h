#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Observer;
class PlayerBase;
class UILabel;

namespace Shop {
// Whom of the lineup a new player would better, and one click that gives him that place. Empty where nobody plays his
// position, and for a card that isn't in the inventory.
class LineupOfferUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& newCard);

protected:
    void OnCreated() override;
    void OnRemoved() override;

private:
    void Refresh();
    void OnClickPutIn();

    Ref<UILabel> text_Gain;
    Ref<SceneObject> button_PutIn;
    Shared<PlayerBase> card, rival;
    std::shared_ptr<Observer> lineupObserver;

    FIELDS(UIBase, text_Gain, button_PutIn)
    METHODS(OnClickPutIn)
};
}  // namespace Shop
