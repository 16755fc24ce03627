#pragma once
#include "club/market/auction/page/MyClubAuctionGoodsUI.h"

class Button;
class MyClubAuctionRefreshButtonUI;
class Text;
class UILabel;

// The frame of the auction's screens: five cards, the pages they stand on, and a button that asks for them anew.
class MyClubAuctionPageUI : public UIBase {
public:
    using Goods = MyClub::AuctionGoods;
    using Type = MyClub::AuctionListType;
    static constexpr int goodsOnPage = 5;
    static int PagesFor(int count) { return std::max(1, (count + goodsOnPage - 1) / goodsOnPage); }

    void Init() override;
    void SetRecord(int stringID, std::string_view icon);     // the button beside the refresh button
    void SetCount(int titleStringID, int remain, int most);  // of bids, of places; without it nothing is counted
    // Why there is nothing, or 0. It comes first: what is hidden takes no colours.
    void SetEmpty(int stringID);
    void SetPage(int page, int pages);
    void SetGoodsList(std::span<const Goods> page, Type type);  // the player's offers leave places for more

    Action<> onRefresh, onClickRecord, onRegist;
    Action<int> onTurnPage;  // to that one
    Action<const Goods&> onGoodsAction, onGoodsExpire;
    Action<Shared<PlayerBase>> onClickInterest, onCardLongPress;

private:
    void OnClickPrev() { onTurnPage(currPage - 1); }
    void OnClickNext() { onTurnPage(currPage + 1); }
    void OnClickRecord();
    void OnClickToMarket();

    int currPage = 1;
    std::array<Ref<MyClubAuctionGoodsUI>, goodsOnPage> uiGoodsList;
    Ref<MyClubAuctionRefreshButtonUI> uiRefresh;
    Ref<Button> button_Prev, button_Next, button_Record, button_ToMarket;
    Ref<Text> text_Page, text_Title, text_Empty;
    Ref<UILabel> text_Count;
    Ref<Image> image_Record;
    Ref<SceneObject> go_Empty, go_Count;

    FIELDS(UIBase, uiGoodsList, uiRefresh, button_Prev, button_Next, button_Record, button_ToMarket, text_Page,
           text_Title, text_Empty, text_Count, image_Record, go_Empty, go_Count)
    METHODS(OnClickPrev, OnClickNext, OnClickRecord, OnClickToMarket)
};
