#include "club/market/auction/history/MyClubAuctionHistoryBoxUI.h"

#include "cards/PlayerFactory.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/utility/TextUtility.h"
#include "net/Request.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/Auction.h"
#include "runtime/object/Reflect.h"
#include "texts/AuctionNews.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(MyClubAuctionHistorySlotUI)
COMPONENT(MyClubAuctionHistoryBoxUI)
POPUP(MyClubAuctionHistoryBoxUI, 113, Popup::Page, 920, UIResc(10010))

using MyClub::AuctionHistory;
using Place = MyClubSubScene::Type;

void MyClubAuctionHistorySlotUI::Apply(Place kind, const AuctionHistory& deal) {
    constexpr int sold = Texts::wasSold, won = Texts::isYours;  // and the next one each when not
    const bool isSale = kind == Place::AuctionRegist, isSuccess = deal.state == AuctionHistory::State::Success;

    auto card = PlayerFactory::BuildNewCard(0, deal.cardTID);
    auto cardKind = card ? PlayerDefineKindTBL::GetData(card->cardKindTID()) : nullptr;
    UIUtil::SetText(text_Kind, cardKind ? cardKind->name : "");
    UIUtil::SetText(text_Name, card ? Format("'{0} {1}", card->ToYearString(), card->name()) : "");
    UIUtil::SetText(text_Date, "{0}.{1:00}.{2}", deal.date.year(), deal.date.month(), deal.date.day());
    UIUtil::SetText(text_Price,
                    Manage::Utility::GetMoneyText(isSale && isSuccess && deal.highPrice ? deal.highPrice : deal.price));
    UIUtil::SetText(text_State, (isSale ? sold : won) + !isSuccess);
    text_State->SetColorOption(isSuccess ? ColorUnit::State::Custom0 : ColorUnit::State::Custom1);
}

Ref<MyClubAuctionHistoryBoxUI> MyClubAuctionHistoryBoxUI::Open(Place kind, std::vector<AuctionHistory> deals,
                                                               Action<> onClickBid, Action<> onClickRegist) {
    auto box = MainUI::Open<MyClubAuctionHistoryBoxUI>(UI::MyClubAuctionHistoryBoxUI);
    box->deals = std::move(deals);
    box->onClickBid = std::move(onClickBid);
    box->onClickRegist = std::move(onClickRegist);
    box->Apply(kind);
    return box;
}

void MyClubAuctionHistoryBoxUI::OpenOwn(Place kind) {
    const auto open = [kind](auto& answer) {
        Open(
            kind, Net::GProtocol::ToHistory(answer.deals), [] { OpenOwn(Place::AuctionBid); },
            [] { OpenOwn(Place::AuctionRegist); });
    };
    if (kind == Place::AuctionRegist)
        Net::Ask<Net::A_AUCTION_HISTORY_REGIST>(Net::R_AUCTION_HISTORY_REGIST(), open);
    else
        Net::Ask<Net::A_AUCTION_HISTORY_BUY>(Net::R_AUCTION_HISTORY_BUY(), open);
}

void MyClubAuctionHistoryBoxUI::Close() {
    if (auto box = MainUI::GetUI<MyClubAuctionHistoryBoxUI>(UI::MyClubAuctionHistoryBoxUI)) box->OnClickClose();
}

void MyClubAuctionHistoryBoxUI::Init() { uiScrollRect->Init(); }

void MyClubAuctionHistoryBoxUI::Apply(Place shown) {
    kind = shown;
    ShowTab();
    for (int head = kind == Place::AuctionRegist ? Texts::saleEnded : Texts::purchaseEnded; auto& text : text_Heads)
        UIUtil::SetText(text, head++);
    uiScrollRect->ShowList<MyClubAuctionHistorySlotUI>(
        int(deals.size()),
        Bind(this, [this](MyClubAuctionHistorySlotUI& slot, int index) { slot.Apply(kind, deals[size_t(index)]); }));
    uiScrollRect->ResetPosition();
    UIUtil::SetActive(go_Empty, deals.empty());
}

void MyClubAuctionHistoryBoxUI::ShowTab() { (kind == Place::AuctionRegist ? button_Regist : button_Bid)->SetOn(true); }

// The tab changes with the answer.
void MyClubAuctionHistoryBoxUI::Ask(Place other, const Action<>& ask) {
    if (kind == other) return;
    ShowTab();
    ask();
    AppSound::PlayUISound(UIEffectSound::Select);
}

void MyClubAuctionHistoryBoxUI::OnClickBid(bool on) {
    if (on) Ask(Place::AuctionBid, onClickBid);
}
void MyClubAuctionHistoryBoxUI::OnClickRegist(bool on) {
    if (on) Ask(Place::AuctionRegist, onClickRegist);
}

void MyClubAuctionHistoryBoxUI::OnClickClose() {
    SetActive(false);
    AppSound::PlayUISound(UIEffectSound::Ok);
}
