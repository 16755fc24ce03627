// What the lobby offers beside its modes: unlocked goods, the platform's boards, a reward for a video.
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "lobby/panels/MainMenuPanelUI.h"
#include "lobby/shop/ShopManager.h"
#include "platform/TPSDK.h"
#include "platform/ads/AdManager.h"
#include "platform/ads/AdvertisingManager.h"
#include "platform/ads/AdvertisingTables.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

RECORD(MainMenuPanelUI::ShopConditionUI)
RECORD(MainMenuPanelUI::PlatformAchievement)

using namespace Advertising;

void MainMenuPanelUI::ShopConditionUI::Apply() {
    auto& changed = ShopManager::Inst().conditionMgr.onRefresh;
    changed.RemoveAll();
    changed.Add(Bind(this, &ShopConditionUI::OnRefresh));
    OnRefresh();
}

void MainMenuPanelUI::ShopConditionUI::OnRefresh() {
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

Routine MainMenuPanelUI::UpdateAd() {
    constexpr float second = 1;
    while (true) {
        uiAdvertising.UpdateAd();
        co_await Seconds(second);
    }
}

void MainMenuPanelUI::OnClickAd() {
    constexpr int viewsLeft = 994001, title = 994003;
    auto* offer = DataCenter::Inst::advertisingMgr->Find(AdvertisingType::Reward);
    if (!offer || offer->adState() != AdvertisingState::Default) return;
    auto reward = AdvertisingEffectRewardTBL::GetData(offer->contentsTID, offer->effectTID);
    if (!reward) return;
    MessageBoxData question{
        .msgType = MsgType::OkCancel,
        .msg = Format(AppString::GetString(viewsLeft), offer->viewCountMax - offer->viewCount, offer->viewCountMax),
        .onMessage =
            [](MsgID answer) {
                if (answer == MsgID::Ok) AdManager::Show(+AdvertisingType::Reward);
            },
        .title = AppString::GetString(title)};
    question.itemUnits = {{reward->rewardID, reward->rewardValue}};
    MessageBoxUI::Open(std::move(question));
}
