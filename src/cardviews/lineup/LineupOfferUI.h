#pragma once
#include <vector>

#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Observer;
class PlayerBase;
class Roster;
class UILabel;

// Whom of the lineup a player of the inventory would better, and one click that gives him that place. Empty where
// nobody plays his position, and for a card that isn't in the inventory. Of several players it offers him who betters
// it most, then the next; it is empty if none does.
class LineupOfferUI : public UIBase {
public:
    void Apply(std::vector<Shared<PlayerBase>> cards);
    bool isOffering() const;

    Action<const PlayerBase&> onPutIn;

protected:
    void OnCreated() override;
    void OnRemoved() override;

private:
    void Refresh();
    void ChooseBest(const Roster& roster);
    void OnClickPutIn();

    Ref<UILabel> text_Name, text_Gain;
    Ref<SceneObject> button_PutIn;
    std::vector<Shared<PlayerBase>> newCards;
    Shared<PlayerBase> card, rival;
    std::shared_ptr<Observer> lineupObserver;

    FIELDS(UIBase, text_Name, text_Gain, button_PutIn)
    METHODS(OnClickPutIn)
};
