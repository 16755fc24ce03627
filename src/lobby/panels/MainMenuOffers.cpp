// What the lobby offers beside its modes: unlocked goods, the platform's boards, a film that pays.
#include "cards/PlayerBase.h"
#include "cards/items/ItemRules.h"
#include "facts/lobby/AdvertisingManager.h"
#include "facts/lobby/AdvertisingTables.h"
#include "facts/shop/ShopManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "lobby/panels/MainMenuPanelUI.h"
#include "lobby/shop/offers/ShopConditionListBoxUI.h"
#include "lobby/spotlight/SpotlightUI.h"
#include "platform/ads/AdManager.h"
#include "platform/sdk/TPSDK.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/LobbyPanels.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/pictures/IconUtility.h"

RECORD(MainMenuPanelUI::ShopConditionUI)
RECORD(MainMenuPanelUI::PlatformAchievement)

using namespace Advertising;

namespace {
// What the next film brings; none while nothing is offered.
Row<AdvertisingEffectRewardData> RewardOf(const AdvertisingBase* offer) {
    if (!offer) return {};
    return AdvertisingEffectRewardTBL::GetData(offer->contentsTID, offer->effectTID);
}
std::string StarsName() {
    const auto star = SpotlightUI::NextStar();
    return star ? star->name() : AppString::GetString(Texts::theBallpark);
}
}  // namespace

void MainMenuPanelUI::ShopConditionUI::Init() {
    UIUtil::SetButtonAction(btn_EventShop, {[] { ShopConditionListBoxUI::Open(); }});
}

void MainMenuPanelUI::ShopConditionUI::Apply() {
    UIUtil::SetActive(btn_EventShop, ShopManager::Inst().conditionMgr.isRemain());
}

void MainMenuPanelUI::PlatformAchievement::Apply() {
    UIUtil::SetButtonAction(button_Achievement, {[] {
                                if (TPSDK::IsLoginedForGameService())
                                    TPSDK::ShowAchievementBoard();
                                else
                                    TPSDK::LoginForGameService();
                            }});
    UIUtil::SetButtonAction(button_LeaderBoard, {TPSDK::ShowLeaderBoard});
    UIUtil::SetActive(go_This, TPSDK::isGooglePlayBuild);
}

void MainMenuPanelUI::RefreshAd() {
    uiAdvertising.SettingAd();
    auto* offer = uiAdvertising.baseData();
    shownAdEffect = offer ? offer->effectTID : 0;
    auto reward = RewardOf(offer);
    if (!reward) return;
    UIUtil::SetImage(image_AdReward, Manage::Utility::GetItemIcon(reward->rewardID));
    UIUtil::SetText(text_AdReward, Items::Utility::GetItemNameWithCount(reward->rewardID, reward->rewardValue));
}

// It waits for the offers too: the panels are there first. At midnight another reward comes.
Routine MainMenuPanelUI::UpdateAd() {
    while (true) {
        if (auto* offer = uiAdvertising.baseData(); offer && offer->effectTID != shownAdEffect) RefreshAd();
        if (auto contents = uiAdvertising.contentsData(); contents && contents->onOff) uiAdvertising.UpdateAd();
        co_await Seconds(DataCenter::Inst::advertisingMgr->updateTime);
    }
}

void MainMenuPanelUI::OnClickAd() {
    auto* offer = uiAdvertising.baseData();
    auto reward = RewardOf(offer);
    if (!reward || offer->adState() != AdvertisingState::Default) return;
    auto question = MessageBoxData::Ask(
        Format(AppString::GetString(Texts::askToSeeFilm), offer->viewCountMax - offer->viewCount, offer->viewCountMax,
               StarsName()),
        [] { AdManager::Show(+AdvertisingType::Reward); }, AppString::GetString(Texts::filmRoom));
    question.itemUnits = {{reward->rewardID, reward->rewardValue}};
    MessageBoxUI::Open(std::move(question));
}
