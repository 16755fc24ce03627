#pragma once
#include "club/market/auction/page/MyClubAuctionPageUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "club/scene/MyClubSubScene.h"

// A place of the auction that lists cards for sale: the market, the favourites, the player's bids or his offers. It
// asks for its list on entering, and shows itself once that is here.
class MyClubAuctionScene : public MyClubSubScene {
public:
    void OnMade() override;
    void Enter() override;
    void Exit() override;
    bool Back() override;
    virtual void Show();  // its list has come
    bool isShown() const { return subSceneUI->isActive(); }

    virtual void RequestList() = 0;  // again, at the page that is seen

protected:
    using Goods = MyClub::AuctionGoods;
    using ListType = MyClub::AuctionListType;
    struct Look {
        MyClubSceneUI::UIType screen;
        int title;       // in the top bar
        int recordName;  // of the button beside the refresh button
        std::string_view recordIcon;
    };
    MyClubAuctionScene(MyClubScene& scene, Type sceneType, const Look& look)
        : MyClubSubScene(scene, sceneType), look(look) {}

    virtual void Apply() = 0;  // fills the screen
    virtual void OnTurnPage(int page) = 0;
    virtual void OnGoodsAction(const Goods& goods) = 0;
    virtual void OnClickRecord() = 0;
    virtual void OnRegist() {}

    Ref<MyClubAuctionPageUI> subSceneUI;

private:
    const Look look;
};
