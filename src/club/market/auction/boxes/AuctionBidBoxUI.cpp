#include "club/market/auction/boxes/AuctionBidBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "club/market/auction/boxes/AuctionBidGraphUI.h"
#include "club/market/auction/boxes/AuctionKeypadUI.h"
#include "club/market/auction/boxes/AuctionPopupCardUI.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/pictures/CardImages.h"

COMPONENT(AuctionBidBoxUI)

using Manage::Utility::GetString, Manage::Utility::GetStringFormat;

namespace {
// What buying at once costs besides the price.
struct BuyoutFee {
    static constexpr int FREE_COST_TYPE = 10;

    int money = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionImmediatelyRecruitCost);
    int value = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionImmediatelyRecruitValue);

    bool isFree() const { return money == FREE_COST_TYPE; }
};

bool CanPay(MoneyType money, int64_t price) {
    constexpr int notEnough = 930919;
    if (UserInfo::Inst().accountMoney.GetValue(money) >= price) return true;
    MessageBoxUI::Open(MsgType::Ok, GetStringFormat(notEnough, Manage::Utility::GetMoneyString(money)));
    return false;
}
}  // namespace

void AuctionBidBoxUI::Open(Auction::Bid::SetInfo setInfo) {
    constexpr int depth = 920;
    MainUI::ActiveUI<AuctionBidBoxUI>(UI::AuctionBidBoxUI, UIResc("MyClub", "Auction/AuctionBidBoxUI"), depth)
        ->Apply(std::move(setInfo));
}

void AuctionBidBoxUI::Apply(Auction::Bid::SetInfo newInfo) {
    constexpr int bid = 930429, buyNow = 930430;
    setInfo = std::move(newInfo);
    cardUI->Apply(setInfo.playerBase);
    graphUI->Apply(setInfo.maxPrice, setInfo.avgPrice, setInfo.minPrice);
    keypadUI->Apply({.startValue = setInfo.inputPrice,
                     .lowestPrice = setInfo.minPrice,
                     .highestPrice = setInfo.maxPrice,
                     .isEnabled = !isBuyout(),
                     .onChange = Bind(this, &AuctionBidBoxUI::RefreshFromKeypadAction)});
    UIUtil::SetText(text_DefaultPrice, "{0:n0}", setInfo.defaultPrice);
    UIUtil::SetButtonName(button_Bid, isBuyout() ? buyNow : bid);
    RefreshPriceViewer();
}

void AuctionBidBoxUI::RefreshPriceViewer() {
    constexpr int bidding = 930504, buying = 930549, bidPrice = 930552, fixedPrice = 930553;
    const BuyoutFee fee;
    UIUtil::SetActive(go_DefaultPriceGroup, !isBuyout());
    UIUtil::SetText(text_PriceViewerTitle, isBuyout() ? buying : bidding);
    UIUtil::SetText(text_InputPriceTitle, isBuyout() ? fixedPrice : bidPrice);
    UIUtil::SetActive(go_Cost, isBuyout() && !fee.isFree());
    UIUtil::SetText(text_Cost, "{0:n0}", fee.value);
    Manage::Utility::SetMoneyIcon(Image_Cost, fee.money);
}

void AuctionBidBoxUI::RefreshFromKeypadAction(int64_t value) {
    setInfo.inputPrice = value;
    UIUtil::SetText(text_InputPrice, "{0:n0}", value);
    UIUtil::SetButtonEnabled(button_Bid, value >= setInfo.defaultPrice);
}

void AuctionBidBoxUI::OnClickBid() {
    constexpr int askBid = 930917, askBuyout = 930918, titleBid = 930913, titleBuyout = 930920;
    AppSound::PlayUISound(UIEffectSound::Ok);
    const BuyoutFee fee;
    if (isBuyout() && !fee.isFree() && !CanPay(MoneyType(fee.money), fee.value)) return;
    if (!CanPay(MoneyType::Gold, setInfo.inputPrice)) return;
    auto& card = *setInfo.playerBase;
    auto question =
        MessageBoxData::Ask(GetStringFormat(isBuyout() ? askBuyout : askBid, card.ToYearString(), card.name()),
                            Bind(this, &AuctionBidBoxUI::OnConfirmed), GetString(isBuyout() ? titleBuyout : titleBid));
    question.AddMoney(setInfo.inputPrice, -1, -1);
    MessageBoxUI::Open(std::move(question));
}

void AuctionBidBoxUI::OnConfirmed() {
    if (isBuyout())
        setInfo.onBuyout(setInfo.tradeNum, setInfo.defaultPrice);
    else
        setInfo.onBid(setInfo.tradeNum, setInfo.inputPrice);
    OnClose();
}

void AuctionBidBoxUI::OnClose() {
    SetActive(false);
    AppSound::PlayUISound(UIEffectSound::Cancel);
}

bool AuctionBidBoxUI::Shuts() {
    SetActive(false);
    return true;
}
