/*
 * Sets a video button's label and whether it can be pressed from the state of its offer: only
 * Default enables it, and the other states show the time left on flowTimer.
 */
#include "platform/ads/AdButton.h"

#include "facts/lobby/AdvertisingManager.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

void AdButton::Show(const AdvertisingBase& offer, const Ref<Button>& button, const Ref<Text>& label) const {
    using Advertising::AdvertisingState;
    const auto& wait = offer.flowTimer;
    UIUtil::SetButtonEnabled(button, offer.adState() == AdvertisingState::Default);
    switch (offer.adState()) {
        case AdvertisingState::Default:
            // With viewCountMax 5 and viewCount 2, the text gets 3 and 5.
            return UIUtil::SetText(label, viewsLeft, offer.viewCountMax - offer.viewCount, offer.viewCountMax);
        case AdvertisingState::Waiting: return UIUtil::SetText(label, nextIn, wait.minutes(), wait.seconds());
        case AdvertisingState::None:
            return UIUtil::SetText(label, usedUpFor, wait.hours(), wait.minutes(), wait.seconds());
    }
}
