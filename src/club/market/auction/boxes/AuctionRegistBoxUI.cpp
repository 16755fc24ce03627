#include "club/market/auction/boxes/AuctionRegistBoxUI.h"

#include "account/UserInfo.h"
#include "cards/PlayerFactory.h"
#include "cards/utility/TextUtility.h"
#include "club/market/auction/boxes/AuctionBidGraphUI.h"
#include "club/market/auction/boxes/AuctionKeypadUI.h"
#include "club/market/auction/boxes/AuctionPopupCardUI.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/market/auction/AuctionRules.h"
#include "facts/market/auction/AuctionTables.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/club/Auction.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AuctionBoxes.h"
#include "texts/AuctionPages.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitButton.h"
#include "ui/widgets/UnitChoiceUI.h"

COMPONENT(AuctionRegistBoxUI)
POPUP(AuctionRegistBoxUI, 83, Popup::Page, 920, UIResc("MyClub", "Auction/AuctionRegistBoxUI"))

using Manage::Utility::GetString, Manage::Utility::GetStringFormat;
using MyClub::SellType;

namespace {
using CommissionTBL = MyClubAuctionRegisterCommissionTBL;

std::string DurationName(int seconds) {
    constexpr int minute = 60, hour = 60 * minute;
    return seconds >= hour ? GetStringFormat(Texts::hoursOfSale, seconds / hour)
                           : GetStringFormat(Texts::minutesOfSale, seconds / minute);
}

void Choose(const std::vector<Ref<UnitChoiceUI>>& choices, int chosen) {
    for (size_t i = 0; i < choices.size(); ++i) choices[i]->Set(int(i) == chosen);
}
}  // namespace

static void OpenAt(const Net::A_AUCTION_REGIST_INFO& prices) {
    auto own = DataCenter::Inst::myClubMgr->roster->FindCard(prices.cardUID);
    Auction::Regist::SetInfo offer;
    offer.playerBase = own ? own : PlayerFactory::BuildNewCard(prices.cardTID);
    offer.minPrice = prices.minPrice;
    offer.maxPrice = prices.maxPrice;
    offer.avgPrice = prices.avgPrice;
    offer.defaultPrice = offer.inputPrice = prices.basePrice;
    if (own) offer.onRegist = Net::GProtocol::OnSend_R_AUCTION_REGIST;
    AuctionRegistBoxUI::Open(std::move(offer));
}

void AuctionRegistBoxUI::OpenFor(const PlayerBase& card) {
    Net::Ask<Net::A_AUCTION_REGIST_INFO>(Net::R_AUCTION_REGIST_INFO{card.cardTID(), card.cardUID}, OpenAt);
}

void AuctionRegistBoxUI::Open(Auction::Regist::SetInfo setInfo) {
    MainUI::Open<AuctionRegistBoxUI>(UI::AuctionRegistBoxUI)->Apply(std::move(setInfo));
}

void AuctionRegistBoxUI::Init() {
    using enum MyClubCommonDefineData;
    UIUtil::SetText(text_Commission, Texts::marketKeepsAtMost,
                    MyClubCommonDefineTBL::GetData(AuictionSalesCommissionRate));
    UIUtil::SetActive(go_SaleTypeCheckboxGroup, MyClubCommonDefineTBL::GetData(AuctionImmediatelyRecruitOnOff) == 1);
    button_Regist->Init();
    for (SellType type : {SellType::Bid, SellType::BuyOut})
        toggles_SaleType[size_t(+type)]->onChosen = Bind(this, [this, type] { SetSaleType(type); });
    for (size_t i = 0; i < CommissionTBL::GetDatas().size(); ++i) {
        toggles_RegistTime.at(i)->SetName(DurationName(CommissionTBL::GetDatas()[i].time));
        toggles_RegistTime[i]->onChosen = Bind(this, [this, i] { SetRegistTime(int(i)); });
    }
}

void AuctionRegistBoxUI::Apply(Auction::Regist::SetInfo newInfo) {
    setInfo = std::move(newInfo);
    cardUI->Apply(setInfo.playerBase);
    graphUI->Apply(setInfo.maxPrice, setInfo.avgPrice, setInfo.minPrice);
    keypadUI->Apply({.startValue = setInfo.defaultPrice,
                     .lowestPrice = setInfo.minPrice,
                     .highestPrice = setInfo.maxPrice,
                     .onChange = Bind(this, &AuctionRegistBoxUI::RefreshFromKeypadAction)});
    UIUtil::SetText(text_DefaultPrice, "{0:n0}", setInfo.defaultPrice);
    SetSaleType(SellType::Bid);
    SetRegistTime(0);
}

// Another way to sell begins at the lowest price again.
void AuctionRegistBoxUI::SetSaleType(SellType type) {
    setInfo.saleType = type;
    Choose(toggles_SaleType, +type);
    UIUtil::SetText(text_PriceViewerTitle, type == SellType::BuyOut ? Texts::offerAtFixedPrice : Texts::byBids);
    UIUtil::SetText(text_InputPriceTitle, type == SellType::BuyOut ? Texts::fixedPrice : Texts::priceOfBid);
    keypadUI->SetNumbersAndRefresh(setInfo.defaultPrice);
}

void AuctionRegistBoxUI::SetRegistTime(int index) {
    setInfo.registTimeID = CommissionTBL::GetDatas()[size_t(index)].tID;
    Choose(toggles_RegistTime, index);
    RefreshRegistButton();
}

void AuctionRegistBoxUI::RefreshFromKeypadAction(int64_t value) {
    setInfo.inputPrice = value;
    UIUtil::SetText(text_InputPrice, "{0:n0}", value);
    RefreshRegistButton();
}

// It tells the fee as long as the price will do.
void AuctionRegistBoxUI::RefreshRegistButton() {
    const bool isEnough = setInfo.inputPrice >= setInfo.defaultPrice;
    auto click = Bind(this, &AuctionRegistBoxUI::OnClickRegist);
    if (isEnough)
        button_Regist->Apply(GetString(Texts::offerForFee), MoneyType::Gold,
                             MyClub::Utility::GetAuctionRegistCommission(setInfo.registTimeID, setInfo.inputPrice),
                             click, UIEffectSound::Ok);
    else
        button_Regist->Apply(GetString(Texts::offer), click, UIEffectSound::Ok);
    button_Regist->SetEnable(isEnough);
}

void AuctionRegistBoxUI::OnClickRegist() {
    if (UserInfo::Inst().gold() <
        MyClub::Utility::GetAuctionRegistCommission(setInfo.registTimeID, setInfo.inputPrice)) {
        MessageBoxUI::Open(MsgType::Ok, Texts::noGoldForFee);
        return;
    }
    auto& card = *setInfo.playerBase;
    MessageBoxUI::Ask(GetStringFormat(Texts::askToOfferPlayer, card.ToYearString(), card.name()),
                      Bind(this, &AuctionRegistBoxUI::OnConfirmed), GetString(Texts::offerACard));
}

void AuctionRegistBoxUI::OnConfirmed() {
    setInfo.onRegist(setInfo.playerBase->cardUID, setInfo.inputPrice, setInfo.registTimeID, setInfo.saleType);
    ClosePopup();
}

void AuctionRegistBoxUI::ClosePopup() { SetActive(false); }
