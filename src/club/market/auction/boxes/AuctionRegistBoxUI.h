#pragma once
#include "facts/market/auction/AuctionGoods.h"
#include "ui/UIBase.h"

class AuctionBidGraphUI;
class AuctionKeypadUI;
class AuctionPopupCardUI;
class Text;
class UnitButton;
class UnitChoiceUI;

namespace Auction::Regist {
// A card that the player may offer, and how.
struct SetInfo {
    int registTimeID = 0;  // MyClubAuctionRegisterCommissionTBL
    MyClub::SellType saleType = MyClub::SellType::None;
    Shared<PlayerBase> playerBase;
    int64_t maxPrice = 0, minPrice = 0, avgPrice = 0;  // what such cards brought lately
    int64_t inputPrice = 0;
    int64_t defaultPrice = 0;                              // he can't ask less
    Action<int, int64_t, int, MyClub::SellType> onRegist;  // with the card's UID, the price, the time and the way
};
}  // namespace Auction::Regist

// Where the player puts a card up for sale.
class AuctionRegistBoxUI : public UIBase {
public:
    static void Open(Auction::Regist::SetInfo setInfo);
    static void OpenFor(const PlayerBase& card);  // once the service has told its prices

    void Init() override;
    void OnBackKey() override { ClosePopup(); }

private:
    void Apply(Auction::Regist::SetInfo newInfo);
    void SetSaleType(MyClub::SellType type);
    void SetRegistTime(int index);
    void RefreshFromKeypadAction(int64_t value);
    void RefreshRegistButton();
    void ClosePopup();
    void OnClickRegist();
    void OnConfirmed();

    Ref<AuctionPopupCardUI> cardUI;
    Ref<AuctionBidGraphUI> graphUI;
    Ref<AuctionKeypadUI> keypadUI;
    Ref<Text> text_DefaultPrice, text_InputPrice, text_InputPriceTitle, text_PriceViewerTitle, text_Commission;
    Ref<SceneObject> go_SaleTypeCheckboxGroup;
    std::vector<Ref<UnitChoiceUI>> toggles_SaleType;    // by SellType
    std::vector<Ref<UnitChoiceUI>> toggles_RegistTime;  // as the table lists them
    Ref<UnitButton> button_Regist;
    Auction::Regist::SetInfo setInfo;

    FIELDS(UIBase, cardUI, graphUI, keypadUI, text_DefaultPrice, text_InputPrice, text_InputPriceTitle,
           text_PriceViewerTitle, text_Commission, go_SaleTypeCheckboxGroup, toggles_SaleType, toggles_RegistTime,
           button_Regist)
    METHODS(ClosePopup)
};
