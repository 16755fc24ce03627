#include "club/market/auction/favourites/MyClubAuctionInterestSlotUI.h"

#include "cards/PlayerFactory.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/CardUtility.h"
#include "club/market/auction/AuctionUtility.h"
#include "club/market/auction/favourites/MyClubAuctionInterestBoxUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AuctionBoxes.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubAuctionInterestSlotUI)

std::string MyClubAuctionInterestSlotUI::Describe(int cardTID) {
    if (cardTID == MyClubAuctionInterestBoxUI::all) return Manage::Utility::GetString(Texts::allOfThem);
    auto card = PlayerFactory::BuildNewCard(cardTID);
    if (!card) return {};
    return Format("{0}\n'{1} {2}", Card::Utility::GetCardKindName(card->cardKindTID()), card->ToYearString(),
                  card->name());
}

void MyClubAuctionInterestSlotUI::Apply(int newTID, int selectedTID, bool isEnabled) {
    cardTID = newTID;
    UIUtil::SetText(text_Player, Describe(cardTID));
    UIUtil::SetButtonEnabled(button, isEnabled);
    Adjust(selectedTID, isEnabled);
}

void MyClubAuctionInterestSlotUI::Adjust(int selectedTID, bool isEnabled) {
    UIUtil::SetActive(go_Selected, isEnabled && cardTID == selectedTID);
}

void MyClubAuctionInterestSlotUI::OnClickCancel() {
    if (auto card = PlayerFactory::BuildNewCard(cardTID)) MyClub::Utility::OnInterestCheck(card);
}
