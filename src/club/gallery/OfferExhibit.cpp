#include "ui/gallery/ClubGallery.h"
#include "ui/offers/ShopConditionBoxUI.h"

// The service makes only offers that run for some days.
static const bool showsSingleOffer = ClubGallery::Add("SingleOffer", [](const Ref<SceneObject>&) {
    ShopConditionBoxUI::Open({.tID = 108, .shopLinkTID = 9001, .imageName = "weekend"});
});
