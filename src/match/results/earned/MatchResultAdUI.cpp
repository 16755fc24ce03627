#include "match/results/earned/MatchResultAdUI.h"

#include "facts/lobby/AdvertisingManager.h"
#include "facts/lobby/AdvertisingTables.h"
#include "foundation/app/DataCenter.h"
#include "platform/ads/AdButton.h"
#include "platform/ads/AdManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"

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
    constexpr AdButton texts{
        .viewsLeft = Texts::adVideosWatched, .nextIn = Texts::adVideoInMinutes, .usedUpFor = Texts::adVideoInHours};
    if (auto offer = OfferOfLadder()) texts.Show(*offer, button_Ad, text_Ad);
}

void MatchResultAdUI::OnClickAd() {
    auto offer = OfferOfLadder();
    if (offer && offer->adState() == AdvertisingState::Default) AdManager::Show(+PlaceOfLadder());
}
