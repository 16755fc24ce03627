#pragma once
#include <vector>

#include "cardviews/lineup/LineupSwap.h"
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PlayerBase;
class Roster;
class UILabel;

// Whom of the lineup a player of the inventory would better, and one click that gives him that place. Empty where
// nobody plays his position, and for a card that isn't in the inventory. Of several players it offers him who betters
// it most, then the next; it is empty if none does. No team deck suffers by it, except for a single player: then the
// text names the deck, and warns if the team is the weaker for it.
class LineupOfferUI : public UIBase {
public:
    void Apply(std::vector<Shared<PlayerBase>> cards);
    bool isOffering() const;

    Action<const PlayerBase&> onPutIn;

protected:
    void OnCreated() override;

private:
    void Refresh();
    LineupUI::Swap SwapOf(const Shared<PlayerBase>& newCard, const Roster& roster) const;
    void ChooseBest(const Roster& roster);
    void PutIntoRotation() const;
    void OnClickPutIn();

    Ref<UILabel> text_Name, text_Gain;
    Ref<SceneObject> button_PutIn;
    std::vector<Shared<PlayerBase>> newCards;
    Shared<PlayerBase> card;
    LineupUI::Swap swap;
    bool keepsRoles = false;  // closers only take the place of closers, as the automatic lineup has it

    FIELDS(UIBase, text_Name, text_Gain, button_PutIn, keepsRoles)
    METHODS(OnClickPutIn)
};
