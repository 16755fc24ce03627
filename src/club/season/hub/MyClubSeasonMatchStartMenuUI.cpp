#include "club/season/hub/MyClubSeasonMatchStartMenuUI.h"

#include "facts/lobby/AdvertisingManager.h"
#include "facts/lobby/AdvertisingTables.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "foundation/app/DataCenter.h"
#include "platform/ads/AdButton.h"
#include "platform/ads/AdManager.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonHub.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubSeasonMatchStartMenuUI)

using Advertising::AdvertisingState;
using MyClub::Utility::seasonMgr;

namespace {
constexpr auto adPlace = Advertising::AdvertisingType::Season;

const AdvertisingBase* Offer() {
    auto place = AdvertisingContentsTBL::GetData(+adPlace);
    return place && place->onOff ? DataCenter::Inst::advertisingMgr->Find(adPlace) : nullptr;
}

std::pair<int, int> Counts() { return {seasonMgr().gameCount, seasonMgr().addGameCount}; }
}  // namespace

void MyClubSeasonMatchStartMenuUI::Apply() {
    shownCounts = Counts();
    const bool pays = seasonMgr().scheduleMgr.isGameReward();
    const int max = seasonMgr().maxGameCount(), left = max - std::clamp(seasonMgr().gameCount, 0, max);
    const bool offersVideo = pays && left == 0 && Offer();
    label_Empty->SetActive(!pays);
    go_Count->SetActive(pays);
    go_Slider->SetActive(!offersVideo);
    UIUtil::SetActive(button_Ad, offersVideo);
    UIUtil::SetText(text_GameCount, "{0}/{1}", left, max);
    UIUtil::SetSlider(slider_GameCount, float(left), 0, float(max));
    RefreshAd();
}

void MyClubSeasonMatchStartMenuUI::OnFrame() {
    if (shownCounts != Counts()) Apply();
    if (!button_Ad->object().Active()) return;
    deltaTime += Clock::UnscaledDelta();
    if (deltaTime >= DataCenter::Inst::advertisingMgr->updateTime) RefreshAd();
}

void MyClubSeasonMatchStartMenuUI::RefreshAd() {
    constexpr AdButton texts{.viewsLeft = Texts::moreGamesByVideo,
                             .nextIn = Texts::videoAgainInMinutes,
                             .usedUpFor = Texts::videoAgainInHours};
    deltaTime = 0;
    if (auto offer = Offer()) texts.Show(*offer, button_Ad, text_Ad);
}

void MyClubSeasonMatchStartMenuUI::OnClickAd() {
    if (auto offer = Offer(); offer && offer->adState() == AdvertisingState::Default) AdManager::Show(+adPlace);
}
