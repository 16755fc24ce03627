#include "club/market/auction/boxes/AuctionBidGraphUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

RECORD(AuctionBidGraphUI::GraphUI)
COMPONENT(AuctionBidGraphUI)

void AuctionBidGraphUI::Apply(int64_t maxPrice, int64_t avgPrice, int64_t minPrice) {
    uiGraphMax.Apply(maxPrice, maxPrice);
    uiGraphAvg.Apply(avgPrice, maxPrice);
    uiGraphMin.Apply(minPrice, maxPrice);
}

void AuctionBidGraphUI::GraphUI::Apply(int64_t price, int64_t scale) const {
    const bool isKnown = price > 0 && scale > 0;
    UIUtil::SetActive(slider_Graph, isKnown);
    if (isKnown) UIUtil::SetSlider(slider_Graph, float(double(price) / double(scale)));
    UIUtil::SetText(text_Value, "{0:n0}", price);
}
