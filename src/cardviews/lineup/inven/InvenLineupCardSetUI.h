#pragma once
#include "cardviews/lineup/list/BaseLineupCardUI.h"

// One of the club's own cards in a grid, or a free place there.
class InvenLineupCardUI : public BaseLineupCardUI {
public:
    void Apply(const Shared<PlayerBase>& card, bool canBeFilled);  // a free place shows a plus where a tap fills it
    void SetCard() override;

private:
    Ref<SceneObject> goFree;

    FIELDS(BaseLineupCardUI, goFree)
};

// A row of such a grid, as long as its template makes it.
class InvenLineupCardSetUI : public UIBase {
public:
    // Cards from that index on, then free places up to the capacity, then nothing.
    void Apply(const PlayerList& cards, const PlayerList& selected, int capacity, int firstIndex);
    void SetSelect(const PlayerList& selected);
    int childCount() const { return int(lstCards.size()); }
    Ref<InvenLineupCardUI> GetCardItem(int index) const;

    Action<Shared<PlayerBase>> onSelectPlayer, onLongPress;
    Action<> onSelectEmpty;

protected:
    void OnCreated() override;

private:
    std::vector<Ref<InvenLineupCardUI>> lstCards;

    FIELDS(UIBase, lstCards)
};
