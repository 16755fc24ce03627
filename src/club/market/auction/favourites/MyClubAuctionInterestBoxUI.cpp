#include "club/market/auction/favourites/MyClubAuctionInterestBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "club/market/auction/favourites/MyClubAuctionInterestSlotUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/AuctionBoxes.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/frames/RightSlideFrameUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(MyClubAuctionInterestBoxUI)
POPUP(MyClubAuctionInterestBoxUI, 112, Popup::Page, 920, UIResc("MyClub", "Auction/MyClubAuctionInterestBoxUI"))

void MyClubAuctionInterestBoxUI::Open(int selectedTID, Action<int> onSearch) {
    auto box = MainUI::Open<MyClubAuctionInterestBoxUI>(UI::MyClubAuctionInterestBoxUI);
    box->onClickSell = std::move(onSearch);
    box->Apply(selectedTID);
    box->uiFrame->Open();
}

void MyClubAuctionInterestBoxUI::Close() {
    if (MainUI::IsActiveUI(UI::MyClubAuctionInterestBoxUI))
        MainUI::GetUI<MyClubAuctionInterestBoxUI>(UI::MyClubAuctionInterestBoxUI)->OnClose();
}

void MyClubAuctionInterestBoxUI::Init() {
    uiFrame->Init();
    uiFrame->onClose.Add(Bind(this, &MyClubAuctionInterestBoxUI::OnClose));
    uiFrame->onCloseComplete.Add(Bind(this, [this] { SetActive(false); }));
    uiScrollRect->Init();
    uiAll->onClickSelect = Bind(this, &MyClubAuctionInterestBoxUI::OnClickSlot);
}

void MyClubAuctionInterestBoxUI::Apply(int selected) {
    auto& favourites = DataCenter::Inst::myClubMgr->auctionMgr.interest;
    const bool hasSome = !favourites.isEmptyInterest();
    selectedTID = selected;
    UIUtil::SetButtonEnabled(button_Search, hasSome);
    uiAll->Apply(all, selected, hasSome);
    uiScrollRect->RemoveAll();
    lstItem.clear();
    for (int cardTID : favourites.lstInterest) {
        auto slot = uiScrollRect->AddItem<MyClubAuctionInterestSlotUI>();
        slot->onClickSelect = Bind(this, &MyClubAuctionInterestBoxUI::OnClickSlot);
        slot->Apply(cardTID, selected, true);
        lstItem.push_back(slot);
    }
    uiScrollRect->ResetPosition();
}

void MyClubAuctionInterestBoxUI::OnClickSlot(int cardTID) {
    selectedTID = cardTID;
    uiAll->Adjust(cardTID, true);
    for (auto& slot : lstItem) slot->Adjust(cardTID, true);
    const auto who = MyClubAuctionInterestSlotUI::Describe(cardTID);
    if (who.empty()) return;
    MessageBoxUI::Ask(Manage::Utility::GetStringFormat(Texts::askToLookOnMarket, who),
                      Bind(this, &MyClubAuctionInterestBoxUI::OnClickSearch));
}

void MyClubAuctionInterestBoxUI::OnClickSearch() {
    onClickSell(selectedTID);
    OnClose();
}

void MyClubAuctionInterestBoxUI::OnClose() { uiFrame->Close(); }
