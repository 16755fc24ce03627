#include "club/menu/FirstHistory.h"

#include "cards/utility/TextUtility.h"
#include "cardviews/card/CardPlace.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"

COMPONENT(MyClub::FirstHistory)

namespace MyClub {
void FirstHistory::Set(const AuctionList& dealings) {
    goods = dealings.isEmpty() ? AuctionGoods() : dealings.lst.front();
    UIUtil::SetActive(cardRoot, goods.isVaild());
    UIUtil::SetActive(image_EmptyProfile, !goods.isVaild());
    if (goods.isVaild()) cardRoot->SetPlayer(goods.pBase);
    SetTimer();
}

void FirstHistory::OnFrame() {
    const auto seconds = int64_t(std::ceil(goods.remainTimer.totalSeconds()));  // 0 as soon as it is over
    if (goods.isVaild() && seconds >= 0 && std::exchange(shownSeconds, seconds) != seconds) SetTimer();
}

void FirstHistory::SetTimer() {
    constexpr int opensIn = 930506, ownOffer = 930404, ownBid = 930403;
    const bool isWaiting = goods.isVaild() && type == Type::Regist && goods.sellState() == SellState::Wating;
    const auto color = goods.isVaild() && !isWaiting ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0;
    UIUtil::SetText(text_Title, isWaiting ? opensIn : type == Type::Regist ? ownOffer : ownBid);
    UIUtil::SetText(text_Timer, TimerText(goods.sellState()));
    text_Timer->SetColorOption(color);
    image_Timer->SetColorOption(color);
    UIUtil::SetActive(image_Timer, goods.isVaild());
}

std::string FirstHistory::TimerText(SellState state) const {
    constexpr int success = 930955, fail = 930956, none = 839210;
    using Manage::Utility::ToExpireTimerDigitalString;
    if (!goods.isVaild()) return AppString::GetString(none);
    if (state == SellState::Success || state == SellState::Fail)
        return AppString::GetString(state == SellState::Success ? success : fail);
    return ToExpireTimerDigitalString(state == SellState::Wating && type == Type::Regist ? goods.waitingTimer
                                                                                         : goods.remainTimer);
}
}  // namespace MyClub
