#include "club/market/auction/page/MyClubAuctionGoodsUI.h"

#include "cards/utility/TextUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "cardviews/lineup/LineupSwap.h"
#include "club/market/auction/AuctionUtility.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/AuctionPages.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"

COMPONENT(MyClubAuctionGoodsUI)

using MyClub::SellState, MyClub::SellType;
using ColorState = ColorUnit::State;

void MyClubAuctionGoodsUI::OnCreated() {
    auto showGain = [this] {
        if (goods.isValid()) ShowGain();
    };
    Follow(this, showGain, MyClubManager::cardsChanged, MyClubManager::cardsGrown);
}

void MyClubAuctionGoodsUI::Apply(const Goods& listing, Type list) {
    if (!listing.isValid()) return SetEmpty();  // a design that this game doesn't know
    goods = listing;
    type = list;
    Show(go_Goods);
    ShowCard();
    ShowGain();
    UIUtil::SetActive(go_My, goods.isMyGoods() && type != Type::Regist);
    SetSellType();
    Adjust_Interest();
    Refresh();
}

void MyClubAuctionGoodsUI::SetRegist() { Show(go_Regist); }
void MyClubAuctionGoodsUI::SetEmpty() { Show(go_Empty); }

void MyClubAuctionGoodsUI::Show(const Ref<SceneObject>& layout) {
    countdown.Stop();
    for (auto& part : {go_Goods, go_Regist, go_Empty}) UIUtil::SetActive(part, part == layout);
}

void MyClubAuctionGoodsUI::ShowCard() {
    if (!uiCard) {
        uiCard = Card::Utility::CreatePlayerCard_Detail(goods.pBase, go_CardRoot);
        uiCard->onLongPress.Set(Bind(this, [this](const Shared<PlayerBase>& card) { onCardLongPress(card); }));
    }
    uiCard->SetPlayer(goods.pBase);
}

// Whether he would better the lineup.
void MyClubAuctionGoodsUI::ShowGain() {
    const bool isOffered = !goods.isMyGoods() && (type == Type::Recruit || type == Type::Interest);
    const auto swap =
        isOffered ? LineupUI::SwapFor(goods.pBase, *DataCenter::Inst::myClubMgr->roster) : LineupUI::Swap();
    UIUtil::SetActive(text_Gain, bool(swap.rival));
    if (swap.rival) LineupUI::ShowSwap(text_Gain, swap, LineupUI::Names::Short);
}

// A sale waits, runs and ends by the clock.
void MyClubAuctionGoodsUI::OnFrame() {
    switch (countdown.Update()) {
        case Countdown::Tick::None: return;
        case Countdown::Tick::Changed: return ShowTime();
        case Countdown::Tick::Over: break;
    }
    Refresh();
    if (!goods.remainTimer.isExpire()) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    onGoodsExpire(goods);
}

void MyClubAuctionGoodsUI::Refresh() {
    countdown.Watch(goods.sellState() == SellState::Waiting ? goods.waitingTimer : goods.remainTimer);
    SetSellState();
    auto words = MyClub::WordsOf(goods, type);
    SetLines(words);
    SetButton(words);
}

void MyClubAuctionGoodsUI::SetSellType() {
    const bool isAuction = goods.sellType == SellType::Bid;
    UIUtil::SetText(text_SellType, isAuction ? Texts::highestBid : Texts::buyNowFor);
    UIUtil::SetImage(image_SellType, "Icons", isAuction ? "timer" : "price");
}

void MyClubAuctionGoodsUI::SetSellState() {
    const auto state = goods.sellState();
    const bool isFail = state == SellState::Fail, isSuccess = state == SellState::Success;
    const auto color = isFail ? ColorState::Custom1 : isSuccess ? ColorState::Custom2 : ColorState::Custom0;
    text_SellState->SetColorOption(color);
    image_SellState->SetColorOption(color);
    UIUtil::SetImage(image_SellState, "Icons", isFail ? "close" : isSuccess ? "check" : "clock");
    if (isFail || isSuccess)
        UIUtil::SetText(text_SellState, isFail ? Texts::noDeal : Texts::dealMade);
    else
        ShowTime();
}

void MyClubAuctionGoodsUI::ShowTime() {
    using Manage::Utility::ToTimerString;
    if (goods.sellState() == SellState::Waiting)
        UIUtil::SetText(text_SellState, Texts::opensIn, ToTimerString(goods.waitingTimer));
    else
        UIUtil::SetText(text_SellState, ToTimerString(goods.remainTimer));
}

void MyClubAuctionGoodsUI::SetLines(const MyClub::AuctionWords& words) {
    using Manage::Utility::GetMoneyText;
    UIUtil::SetActive(text_Note, words.note != 0);
    UIUtil::SetActive(text_Count, words.isCounted);
    UIUtil::SetText(text_Note, words.note);
    UIUtil::SetText(text_Count, Texts::numberOfBids, GetMoneyText(goods.bidCount));
    UIUtil::SetActive(text_Desc_Price, words.priceLabel != 0);
    UIUtil::SetActive(text_Price, words.priceLabel != 0);
    UIUtil::SetActive(image_Price, words.priceLabel != 0);
    UIUtil::SetText(text_Desc_Price, words.priceLabel);
    UIUtil::SetText(text_Price, GetMoneyText(words.price));
}

// What waits to be collected has the button that calls.
void MyClubAuctionGoodsUI::SetButton(const MyClub::AuctionWords& words) {
    const bool isCollected = words.isAble && goods.remainTimer.isExpire();
    UIUtil::SetActive(button_Collect, isCollected);
    UIUtil::SetActive(button_Action, words.button != 0 && !isCollected);
    UIUtil::SetButtonEnabled(button_Action, words.isAble);
    UIUtil::SetButtonName(isCollected ? button_Collect : button_Action, words.button);
}

void MyClubAuctionGoodsUI::Adjust_Interest() {
    if (!goods.pBase) return;
    const bool isInterest = MyClub::Utility::IsInterest(goods.pBase->cardTID());
    image_Favorite->SetColorOption(isInterest ? ColorState::Custom1 : ColorState::Custom0);
}

void MyClubAuctionGoodsUI::OnRegist() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onRegist();
}
void MyClubAuctionGoodsUI::OnAction() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onGoodsAction(goods);
}
void MyClubAuctionGoodsUI::OnClickInterest() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onClickInterest(goods.pBase);
}
