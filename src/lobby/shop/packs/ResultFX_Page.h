#pragma once
#include "lobby/shop/packs/BaseFX.h"
#include "runtime/object/Action.h"

namespace Shop {
class CardItem;

// A table on which new cards are dealt, one after the other, as many as its rows have places for.
class ResultFX_Page : public UIBase {
public:
    // `index` moves on by a whole page, also past the last card.
    void ApplyResultCard(const Cards& newCards, size_t& index);

    Action<> onDealt;  // all of them lie face up

private:
    Ref<CardItem> PlaceAt(size_t place);

    Ref<SceneObject> rt_CardLayout, cardTemplate;
    std::vector<Ref<SceneObject>> rows;
    int placesInRow = 5;
    size_t faceDown = 0;
    std::vector<Ref<CardItem>> ui_Cards;

    FIELDS(UIBase, rt_CardLayout, cardTemplate, rows, placesInRow)
};
}  // namespace Shop
