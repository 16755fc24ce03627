#include "lobby/shop/packs/ResultFX_Page.h"

#include "lobby/shop/packs/CardItem.h"
#include "runtime/object/Reflect.h"

COMPONENT(Shop::ResultFX_Page)

namespace Shop {
Ref<CardItem> ResultFX_Page::PlaceAt(size_t place) {
    if (place == ui_Cards.size())
        ui_Cards.push_back(MakeUIWithPrefab<CardItem>(rows.at(place / size_t(placesInRow)), cardTemplate));
    return ui_Cards.at(place);
}

void ResultFX_Page::ApplyResultCard(const Cards& newCards, size_t& index) {
    constexpr size_t crowdedFrom = 5;
    constexpr float crowdedScale = 0.8f, twoRowsScale = 0.74f, firstDeal = 0.12f, betweenDeals = 0.13f;
    if (index >= newCards.size()) return;
    size_t places = rows.size() * size_t(placesInRow), count = std::min(places, newCards.size() - index);
    const bool isOneRow = count <= size_t(placesInRow);
    rt_CardLayout->SetScale(Vec3(count < crowdedFrom ? 1 : isOneRow ? crowdedScale : twoRowsScale));
    for (size_t row = 0; row < rows.size(); ++row) rows[row]->SetActive(row * size_t(placesInRow) < count);
    for (auto& item : ui_Cards) item->SetActive(false);
    faceDown = count;
    for (size_t place = 0; place < count; ++place) {
        auto item = PlaceAt(place);
        item->SetActive(true);
        item->onTurned = Bind(this, [this] {
            if (--faceDown == 0) onDealt();
        });
        item->Apply(newCards[index + place], firstDeal + betweenDeals * float(place));
    }
    index += places;
}
}  // namespace Shop
