#include "cards/PlayerFactory.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/packs/CardPackOpenUI.h"
#include "lobby/shop/packs/Director.h"
#include "lobby/shop/packs/NormalCardFX.h"
#include "ui/gallery/ClubGallery.h"

namespace {
constexpr int starPack = 34;

// A good left-handed pitcher and a good right-handed batter, or neither; then plain cards.
Shop::Cards SamplePack(bool isGood, size_t plain) {
    constexpr int everyNthDesign = 37;
    Shop::Cards good(2), cards;
    for (int count = 0; const PlayerData& design : PlayerTBL::GetDatas()) {
        auto card = PlayerFactory::BuildNewCard(design.cardTID);
        if (!Shop::Director::IsDirectingCard(*card)) {
            if (count++ % everyNthDesign == 0 && cards.size() < plain) cards.push_back(card);
        } else if (card->isPitcher() ? card->isLeftThrowHand() : !card->isLeftHit()) {
            good[card->isPitcher()] = card;
        }
    }
    if (isGood) cards.insert(cards.begin(), good.begin(), good.end());
    return cards;
}

void ShowPanel(const Ref<SceneObject>& stage, const std::string& name, bool isGood) {
    auto panel = UIBase::MakeUI<NormalCardFX>(stage, UIResc("Shop", name));
    panel->onClose = [panel] { panel->SetActive(false); };
    panel->Apply(SamplePack(isGood, 2));
}

const bool packsAreShown =
    ClubGallery::Add("Plain pack", [](auto&) { CardOpenFX_N::Open(SamplePack(false, 13)); }) &&
    ClubGallery::Add("Pack with stars", [](auto&) { CardOpenFX_N::Open(SamplePack(true, 3), starPack); }) &&
    ClubGallery::Add("Pack without a show", [](auto&) { CardPackOpenUI::Open(SamplePack(true, 5)); }) &&
    ClubGallery::Add("Plain pack panel", [](auto& stage) { ShowPanel(stage, "NormalCardFX", false); }) &&
    ClubGallery::Add("Good pack panel", [](auto& stage) { ShowPanel(stage, "GoodCardFX", true); });
}  // namespace
