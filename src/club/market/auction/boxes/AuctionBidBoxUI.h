#pragma once
#include "facts/market/auction/AuctionGoods.h"
#include "ui/UIBase.h"

class AuctionBidGraphUI;
class AuctionKeypadUI;
class AuctionPopupCardUI;
class Button;
class Image;
class Text;
class UILabel;

namespace Net {
struct A_AUCTION_GOODS_INFO;
}

namespace Auction::Bid {
// A listing that the player may have.
struct SetInfo {
    MyClub::SellType sellType = MyClub::SellType::None;
    Shared<PlayerBase> playerBase;
    int64_t maxPrice = 0, minPrice = 0, avgPrice = 0;  // what such cards brought lately
    int64_t tradeNum = 0;
    int64_t inputPrice = 0;
    int64_t defaultPrice = 0;                  // a bid must reach it; who buys at once pays it
    Action<int64_t, int64_t> onBid, onBuyout;  // with the trade number and the price
};
}  // namespace Auction::Bid

// Where the player bids for a card, or buys it at once.
class AuctionBidBoxUI : public UIBase {
public:
    static void Open(Auction::Bid::SetInfo setInfo);
    static void OpenFor(int64_t tradeNo);  // once the service has told all of that listing
    static void OpenFor(const Net::A_AUCTION_GOODS_INFO& told);

    void OnBackKey() override { SetActive(false); }

private:
    bool isBuyout() const { return setInfo.sellType == MyClub::SellType::BuyOut; }
    void Apply(Auction::Bid::SetInfo newInfo);
    void ShowGain();
    void RefreshPriceViewer();
    void RefreshFromKeypadAction(int64_t value);
    void OnClose();
    void OnClickBid();
    void OnConfirmed();

    Ref<AuctionPopupCardUI> cardUI;
    Ref<AuctionBidGraphUI> graphUI;
    Ref<AuctionKeypadUI> keypadUI;
    Ref<SceneObject> go_DefaultPriceGroup, go_Cost;
    Ref<Text> text_DefaultPrice, text_InputPrice, text_InputPriceTitle, text_PriceViewerTitle, text_Cost;
    Ref<UILabel> text_Gain;
    Ref<Image> Image_Cost;
    Ref<Button> button_Bid;
    Auction::Bid::SetInfo setInfo;

    FIELDS(UIBase, cardUI, graphUI, keypadUI, go_DefaultPriceGroup, go_Cost, text_DefaultPrice, text_InputPrice,
           text_InputPriceTitle, text_PriceViewerTitle, text_Cost, text_Gain, Image_Cost, button_Bid)
    METHODS(OnClose, OnClickBid)
};
