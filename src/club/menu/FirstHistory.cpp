#include "club/menu/FirstHistory.h"

#include "cards/utility/TextUtility.h"
#include "cardviews/card/CardPlace.h"
#include "runtime/object/Reflect.h"
#include "texts/AuctionPages.h"
#include "texts/Club.h"
#include "texts/String.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"

COMPONENT(MyClub::FirstHistory)

namespace MyClub {
void FirstHistory::Set(const AuctionList& dealings) {
    goods = dealings.isEmpty() ? AuctionGoods() : dealings.lst.front();
    UIUtil::SetActive(cardRoot, goods.isValid());
    UIUtil::SetActive(image_EmptyProfile, !goods.isValid());
    if (goods.isValid()) cardRoot->SetPlayer(goods.pBase);
    SetTimer();
}

void FirstHistory::OnFrame() {
    const auto seconds = int64_t(std::ceil(goods.remainTimer.totalSeconds()));  // 0 as soon as it is over
    if (goods.isValid() && seconds >= 0 && shownSeconds != seconds) {
        shownSeconds = seconds;
        SetTimer();
    }
}

void FirstHistory::SetTimer() {
    const bool isWaiting = goods.isValid() && type == Type::Regist && goods.sellState() == SellState::Waiting;
    const auto color = goods.isValid() && !isWaiting ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0;
    UIUtil::SetText(text_Title, isWaiting              ? Texts::opensInShort
                                : type == Type::Regist ? Texts::panelMyOffers
                                                       : Texts::panelMyBids);
    UIUtil::SetText(text_Timer, TimerText(goods.sellState()));
    text_Timer->SetColorOption(color);
    image_Timer->SetColorOption(color);
}

std::string FirstHistory::TimerText(SellState state) const {
    using Manage::Utility::ToExpireTimerDigitalString;
    if (!goods.isValid()) return Manage::Utility::GetStringFormat(Texts::hoursMinutesSeconds, 0, 0, 0);
    if (state == SellState::Success || state == SellState::Fail)
        return AppString::GetString(state == SellState::Success ? Texts::historyDealMade : Texts::historyNoDeal);
    return ToExpireTimerDigitalString(state == SellState::Waiting && type == Type::Regist ? goods.waitingTimer
                                                                                          : goods.remainTimer);
}
}  // namespace MyClub
