#include "lobby/shop/offers/ShopConditionBoxUI.h"
#include "ui/gallery/ClubGallery.h"

// The service makes only offers that run for some days.
static const bool showsSingleOffer = ClubGallery::Add("SingleOffer", [](const Ref<SceneObject>&) {
    ShopConditionBoxUI::Open({.tID = 108, .shopLinkTID = 9001, .imageName = "weekend"});
});
