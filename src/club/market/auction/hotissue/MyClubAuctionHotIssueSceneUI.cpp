#include "club/market/auction/hotissue/MyClubAuctionHotIssueSceneUI.h"

#include "cards/PlayerFactory.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/UnitCardUI.h"
#include "facts/market/auction/HotIssueRules.h"
#include "foundation/timers/DateUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Auction.h"
#include "texts/AuctionNews.h"
#include "ui/UIUtil.h"

COMPONENT(AuctionHotIssueSlotUI)
COMPONENT(MyClubAuctionHotIssueSceneUI)

namespace HotIssue = MyClub::HotIssue;

void AuctionHotIssueSlotUI::Apply(const Ranked& ranked) {
    SetActive(true);
    auto card = PlayerFactory::BuildNewCard(0, ranked.cardTID);
    if (card) card->MyClubInfoInit();
    uiCard->Apply(card);
    if (auto shown = uiCard->detailCard()) shown->onLongPress.Set(onCardLongPress);
    UIUtil::SetActive(go_Empty, !card);

    auto type = MyClubAuctionHotIssueTypeTBL::GetData(ranked.type);
    UIUtil::SetText(text_Title, type ? AppString::GetString(type->titleStringID) : "");
    if (!card || !type)
        UIUtil::SetText(text_Detail, Texts::nobodyStoodOut);
    else if (HotIssue::Type(ranked.type) == HotIssue::Type::HighPrice)
        UIUtil::SetText(text_Detail, type->detailStringID,
                        Manage::Utility::GetMoneyValue(MoneyType::Gold, ranked.value));
    else
        UIUtil::SetText(text_Detail, type->detailStringID, ranked.value);
}

void MyClubAuctionHotIssueSceneUI::Init() {
    for (auto& slot : auctionHotIssueSlotUIs) {
        slot->onCardLongPress = Bind(this, [this](const Shared<PlayerBase>& card) { onCardLongPress(card); });
        slot->SetActive(false);  // until the service has told of a week
    }
    UIUtil::SetButtonEnabled(button_Previous, false);
    UIUtil::SetButtonEnabled(button_Next, false);
}

void MyClubAuctionHotIssueSceneUI::Apply(const Net::A_AUCTION_HOT_ISSUE_PLAYER& page) {
    constexpr int century = 2000;
    const auto week = HotIssue::GetWeek(page.startDate);
    for (size_t i = 0; i < auctionHotIssueSlotUIs.size(); ++i)
        auctionHotIssueSlotUIs[i]->Apply(
            i < page.players.size() ? page.players[i]
                                    : AuctionHotIssueSlotUI::Ranked{.type = uint8_t(week.hotIssueTypeTIDs[i])});

    UIUtil::SetText(text_Period, Texts::monthAndWeek, AppString::GetString(Texts::january + week.month - 1), week.week);
    const auto first = DateUtility::GetDateFromEightDightNumber(week.startDate);
    const auto last = DateUtility::GetDateFromEightDightNumber(week.endDate);
    UIUtil::SetText(text_Desc, Texts::daysOfHeadlines, first.year - century, first.month, first.day,
                    last.year - century, last.month, last.day);
    UIUtil::SetButtonEnabled(button_Previous, page.diffWeek < HotIssue::oldestWeek);
    UIUtil::SetButtonEnabled(button_Next, page.diffWeek > HotIssue::newestWeek);
}

void MyClubAuctionHotIssueSceneUI::OnClickPrevious() {
    if (button_Previous->Interactable()) onPrevPage();
}
void MyClubAuctionHotIssueSceneUI::OnClickNext() {
    if (button_Next->Interactable()) onNextPage();
}
