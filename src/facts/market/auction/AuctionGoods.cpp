#include "facts/market/auction/AuctionGoods.h"

#include "account/UserInfo.h"
#include "cards/PlayerFactory.h"
#include "foundation/app/DataCenter.h"

namespace MyClub {
void AuctionGoods::ActiveTimer(int waitingSeconds, int remainSeconds) {
    remainTime = remainSeconds;
    waitingTimer.Active(waitingSeconds);
    remainTimer.Active(remainSeconds);
}

void AuctionGoods::Build(int cardTID, int conditionTID, const Development& made) {
    pBase = PlayerFactory::BuildNewCard(0, cardTID);
    if (!pBase) return;
    Develop(*pBase, made);
    pBase->ApplyCondition(conditionTID, 0, DataCenter::GlobalData::dayOfWeek);
}

bool AuctionGoods::isMyGoods() const { return userKey_Regist == UserInfo::Inst().accountID(); }

SellState AuctionGoods::sellState() const {
    if (!waitingTimer.isExpire()) return SellState::Waiting;
    if (!remainTimer.isExpire()) return SellState::Ing;
    const bool isSuccess = isMyGoods() ? highPrice > 0 : userKey_Buy == UserInfo::Inst().accountID();
    return isSuccess ? SellState::Success : SellState::Fail;
}
}  // namespace MyClub
