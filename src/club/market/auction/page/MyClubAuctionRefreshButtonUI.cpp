#include "club/market/auction/page/MyClubAuctionRefreshButtonUI.h"

#include "facts/club/MyClubCommonDefineTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AuctionPages.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubAuctionRefreshButtonUI)

void MyClubAuctionRefreshButtonUI::Apply() {
    isResting = false;
    countdown.Stop();
    UIUtil::SetButtonEnabled(button_Refresh, true);
    UIUtil::SetButtonName(button_Refresh, Texts::refreshMarket);
}

void MyClubAuctionRefreshButtonUI::OnClickRefresh() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    isResting = true;
    remainTimer.Active(MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionRefreshTime) + 1);
    countdown.Watch(remainTimer);
    UIUtil::SetButtonEnabled(button_Refresh, false);
    SetTime();
    onClickRefresh();
}

void MyClubAuctionRefreshButtonUI::OnFrame() {
    switch (countdown.Update()) {
        case Countdown::Tick::None: return;
        case Countdown::Tick::Changed: return SetTime();
        case Countdown::Tick::Over: return Apply();
    }
}

void MyClubAuctionRefreshButtonUI::SetTime() {
    const int seconds = int(std::ceil(remainTimer.totalSeconds())) - 1;  // it ends with a whole one at 0
    UIUtil::SetButtonName(button_Refresh, "{0} ({1})", AppString::GetString(Texts::refreshMarket), seconds);
}
