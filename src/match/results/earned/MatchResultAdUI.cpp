#include "match/results/earned/MatchResultAdUI.h"

#include "foundation/app/DataCenter.h"
#include "platform/ads/AdManager.h"
#include "platform/ads/AdvertisingManager.h"
#include "platform/ads/AdvertisingTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(MatchResultAdUI)

using Advertising::AdvertisingState;
using Advertising::AdvertisingType;

static AdvertisingType PlaceOfLadder() {
    constexpr int highlightLadder = 21;
    bool isHighlight = DataCenter::Inst::advertisingMgr->matchType == highlightLadder;
    return isHighlight ? AdvertisingType::HighlightPlay : AdvertisingType::ActionPlay;
}

static const AdvertisingBase* OfferOfLadder() { return DataCenter::Inst::advertisingMgr->Find(PlaceOfLadder()); }

bool MatchResultAdUI::HasOffer() {
    auto place = AdvertisingContentsTBL::GetData(+PlaceOfLadder());
    return place && place->onOff && OfferOfLadder();
}

void MatchResultAdUI::RefreshAdUI() {
    constexpr int viewsLeft = 994006, nextIn = 994004, usedUpFor = 994020;
    auto offer = OfferOfLadder();
    if (!offer) return;
    auto& wait = offer->flowTimer;
    UIUtil::SetButtonEnabled(button_Ad, offer->adState() == AdvertisingState::Default);
    switch (offer->adState()) {
        case AdvertisingState::Default:
            return UIUtil::SetText(text_Ad, viewsLeft, offer->viewCountMax - offer->viewCount, offer->viewCountMax);
        case AdvertisingState::Waiting: return UIUtil::SetText(text_Ad, nextIn, wait.minutes(), wait.seconds());
        case AdvertisingState::None:
            return UIUtil::SetText(text_Ad, usedUpFor, wait.hours(), wait.minutes(), wait.seconds());
    }
}

void MatchResultAdUI::OnClickAd() {
    auto offer = OfferOfLadder();
    if (offer && offer->adState() == AdvertisingState::Default) AdManager::Show(+PlaceOfLadder());
}
