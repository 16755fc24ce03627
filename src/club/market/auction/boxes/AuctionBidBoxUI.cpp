#include "club/market/auction/boxes/AuctionBidBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/lineup/LineupSwap.h"
#include "club/market/auction/boxes/AuctionBidGraphUI.h"
#include "club/market/auction/boxes/AuctionKeypadUI.h"
#include "club/market/auction/boxes/AuctionPopupCardUI.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/Auction.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/AuctionBoxes.h"
#include "texts/AuctionPages.h"
#include "texts/Profile.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/UILabel.h"

COMPONENT(AuctionBidBoxUI)
POPUP(AuctionBidBoxUI, 85, Popup::Page, 920, UIResc("MyClub", "Auction/AuctionBidBoxUI"))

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
    if (UserInfo::Inst().accountMoney.GetValue(money) >= price) return true;
    MessageBoxUI::Open(MsgType::Ok, GetStringFormat(Texts::notEnoughOf, Manage::Utility::GetMoneyString(money)));
    return false;
}
}  // namespace

void AuctionBidBoxUI::Open(Auction::Bid::SetInfo setInfo) {
    MainUI::Open<AuctionBidBoxUI>(UI::AuctionBidBoxUI)->Apply(std::move(setInfo));
}

void AuctionBidBoxUI::OpenFor(int64_t tradeNo) {
    Net::Ask<Net::A_AUCTION_GOODS_INFO>(Net::R_AUCTION_GOODS_INFO{tradeNo}, [](auto& told) { OpenFor(told); });
}

void AuctionBidBoxUI::OpenFor(const Net::A_AUCTION_GOODS_INFO& told) {
    const auto goods = Net::GProtocol::ToGoodsInfo(told);
    const bool isAuction = goods.sellType == MyClub::SellType::Bid;
    if (isAuction && !DataCenter::Inst::myClubMgr->auctionMgr.recruit.isUseBid()) {
        MessageBoxUI::Open(MsgType::Ok, Texts::noBidsLeft);
        return;
    }
    Open({.sellType = goods.sellType,
          .playerBase = goods.playerBase,
          .maxPrice = goods.maxPrice,
          .minPrice = goods.minPrice,
          .avgPrice = goods.avgPrice,
          .tradeNum = goods.tradeNo,
          .inputPrice = isAuction ? 0 : goods.startPrice,
          .defaultPrice = goods.startPrice,
          .onBid = Net::GProtocol::OnSend_R_AUCTION_BID,
          .onBuyout = Net::GProtocol::OnSend_R_AUCTION_BUYOUT});
}

void AuctionBidBoxUI::Apply(Auction::Bid::SetInfo newInfo) {
    setInfo = std::move(newInfo);
    cardUI->Apply(setInfo.playerBase);
    ShowGain();
    graphUI->Apply(setInfo.maxPrice, setInfo.avgPrice, setInfo.minPrice);
    keypadUI->Apply({.startValue = setInfo.inputPrice,
                     .lowestPrice = setInfo.minPrice,
                     .highestPrice = setInfo.maxPrice,
                     .isEnabled = !isBuyout(),
                     .onChange = Bind(this, &AuctionBidBoxUI::RefreshFromKeypadAction)});
    UIUtil::SetText(text_DefaultPrice, "{0:n0}", setInfo.defaultPrice);
    UIUtil::SetButtonName(button_Bid, isBuyout() ? Texts::buyNow : Texts::bid);
    RefreshPriceViewer();
}

// As he will read it once the player is his.
void AuctionBidBoxUI::ShowGain() {
    const auto swap = LineupUI::SwapFor(setInfo.playerBase, *DataCenter::Inst::myClubMgr->roster);
    UIUtil::SetActive(text_Gain, bool(swap.rival));
    if (swap.rival) LineupUI::ShowSwap(text_Gain, swap);
}

void AuctionBidBoxUI::RefreshPriceViewer() {
    const BuyoutFee fee;
    UIUtil::SetActive(go_DefaultPriceGroup, !isBuyout());
    UIUtil::SetText(text_PriceViewerTitle, isBuyout() ? Texts::saleAtFixedPrice : Texts::byBids);
    UIUtil::SetText(text_InputPriceTitle, isBuyout() ? Texts::fixedPrice : Texts::priceOfBid);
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
    AppSound::PlayUISound(UIEffectSound::Ok);
    const BuyoutFee fee;
    if (isBuyout() && !fee.isFree() && !CanPay(MoneyType(fee.money), fee.value)) return;
    if (!CanPay(MoneyType::Gold, setInfo.inputPrice)) return;
    auto& card = *setInfo.playerBase;
    auto question = MessageBoxData::Ask(
        GetStringFormat(isBuyout() ? Texts::askToBuyNow : Texts::askToBid, card.ToYearString(), card.name()),
        Bind(this, &AuctionBidBoxUI::OnConfirmed), GetString(isBuyout() ? Texts::buyHimNow : Texts::placeThisBid));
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
