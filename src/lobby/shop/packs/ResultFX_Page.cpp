#include "lobby/shop/packs/ResultFX_Page.h"

#include "cards/PlayerBase.h"
#include "lobby/shop/packs/CardItem.h"
#include "lobby/shop/packs/Director.h"
#include "runtime/object/Reflect.h"

COMPONENT(Shop::ResultFX_Page)

namespace Shop {
// Whom it is worth to wait for; past the last card when there is none.
static size_t BestOf(std::span<const Shared<PlayerBase>> cards) {
    constexpr int plainest = 1;  // of the card kinds
    auto rank = [](auto& card) { return std::pair(card->cardKindTID(), card->overall()); };
    auto best = std::ranges::max_element(cards, {}, rank);
    const bool isSurprise = (*best)->cardKindTID() > plainest && !Director::IsDirectingCard(**best);
    return isSurprise ? size_t(best - cards.begin()) : cards.size();
}

Ref<CardItem> ResultFX_Page::PlaceAt(size_t place) {
    if (place == ui_Cards.size())
        ui_Cards.push_back(MakeUIWithPrefab<CardItem>(rows.at(place / size_t(placesInRow)), cardTemplate));
    return ui_Cards.at(place);
}

void ResultFX_Page::ApplyResultCard(const Cards& newCards, size_t& index) {
    constexpr size_t crowdedFrom = 5;
    constexpr float crowdedScale = 0.76f, firstDeal = 0.12f, betweenDeals = 0.13f, breath = 0.45f;
    if (index >= newCards.size()) return;
    size_t places = rows.size() * size_t(placesInRow), count = std::min(places, newCards.size() - index);
    rt_CardLayout->SetScale(Vec3(count < crowdedFrom ? 1 : crowdedScale));
    for (size_t row = 0; row < rows.size(); ++row) rows[row]->SetActive(row * size_t(placesInRow) < count);
    for (auto& item : ui_Cards) item->SetActive(false);
    const size_t best = BestOf(std::span(newCards).subspan(index, count));
    faceDown = count;
    for (size_t place = 0; place < count; ++place) {
        auto item = PlaceAt(place);
        item->SetActive(true);
        item->onTurned = Bind(this, [this] {
            if (--faceDown == 0) onDealt();
        });
        item->Apply(newCards[index + place], firstDeal + betweenDeals * float(place));
        if (place == best) item->KeepWaiting(betweenDeals * float(count - 1 - place) + breath);
    }
    index += places;
}

void ResultFX_Page::Hurry() {
    for (auto& item : ui_Cards) item->TurnOver();
}
}  // namespace Shop
