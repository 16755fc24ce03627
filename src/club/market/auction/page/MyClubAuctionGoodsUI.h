#pragma once
#include "club/market/auction/page/AuctionWords.h"
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Button;
class Image;
class PlayerCard_Large;
class Text;
class UILabel;
class UISprite;

// A place on the auction's screens: a card for sale and how its sale stands, an invitation to offer one, or nobody.
class MyClubAuctionGoodsUI : public UIBase {
public:
    using Goods = MyClub::AuctionGoods;
    using Type = MyClub::AuctionListType;

    void Apply(const Goods& listing, Type list);
    void SetRegist();  // a card can be offered here
    void SetEmpty();

    Action<> onRegist;
    Action<const Goods&> onGoodsAction, onGoodsExpire;  // expires once, while it is seen
    Action<Shared<PlayerBase>> onClickInterest, onCardLongPress;

protected:
    void OnCreated() override;
    void OnFrame() override;

private:
    void Show(const Ref<SceneObject>& layout);
    void ShowCard();
    void ShowGain();
    void Refresh();
    void ShowTime();
    void Adjust_Interest();
    void SetSellType();
    void SetSellState();
    void SetLines(const MyClub::AuctionWords& words);
    void SetButton(const MyClub::AuctionWords& words);
    void OnRegist();
    void OnAction();
    void OnClickInterest();

    Goods goods;
    Type type = Type::None;
    Countdown countdown;
    Ref<PlayerCard_Large> uiCard;

    Ref<SceneObject> go_Goods, go_Regist, go_Empty, go_CardRoot, go_My;
    Ref<Text> text_SellType, text_Note, text_Count, text_Desc_Price, text_Price;
    Ref<UILabel> text_SellState, text_Gain;
    Ref<Image> image_SellType, image_Price;
    Ref<UISprite> image_SellState, image_Favorite;
    Ref<Button> button_Action, button_Collect;

    FIELDS(UIBase, go_Goods, go_Regist, go_Empty, go_CardRoot, go_My, text_SellType, text_Note, text_Count,
           text_Desc_Price, text_Price, text_SellState, text_Gain, image_SellType, image_Price, image_SellState,
           image_Favorite, button_Action, button_Collect)
    METHODS(OnRegist, OnAction, OnClickInterest)
};
