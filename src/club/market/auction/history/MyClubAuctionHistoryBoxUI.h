#pragma once
#include "club/scene/MyClubSubScene.h"
#include "facts/market/auction/AuctionGoods.h"
#include "ui/UIBase.h"

class Text;
class Toggle;
class UILabel;
class UnitScrollRectUI;

// One past dealing.
class MyClubAuctionHistorySlotUI : public UIBase {
public:
    void Apply(MyClubSubScene::Type kind, const MyClub::AuctionHistory& deal);

private:
    Ref<Text> text_Kind, text_Name, text_Date, text_Price;
    Ref<UILabel> text_State;

    FIELDS(UIBase, text_Kind, text_Name, text_Date, text_Price, text_State)
};

// What the player has bid for, or offered, and how it ended. A tab asks for the other list, which fills the same box.
class MyClubAuctionHistoryBoxUI : public UIBase {
public:
    // The kind is AuctionBid or AuctionRegist.
    static Ref<MyClubAuctionHistoryBoxUI> Open(MyClubSubScene::Type kind, std::vector<MyClub::AuctionHistory> deals,
                                               Action<> onClickBid, Action<> onClickRegist);
    static void OpenOwn(MyClubSubScene::Type kind);  // once the service has told them
    static void Close();

    void Init() override;
    void OnBackKey() override { OnClickClose(); }

private:
    void Apply(MyClubSubScene::Type kind);
    void ShowTab();
    void Ask(MyClubSubScene::Type other, const Action<>& ask);
    void OnClickBid(bool on);
    void OnClickRegist(bool on);
    void OnClickClose();

    Ref<Toggle> button_Bid, button_Regist;
    std::vector<Ref<Text>> text_Heads;  // when, for how much, how it ended
    Ref<UnitScrollRectUI> uiScrollRect;
    Ref<SceneObject> go_Empty;
    Action<> onClickBid, onClickRegist;
    MyClubSubScene::Type kind{};
    std::vector<MyClub::AuctionHistory> deals;

    FIELDS(UIBase, button_Bid, button_Regist, text_Heads, uiScrollRect, go_Empty)
    METHODS(OnClickBid, OnClickRegist, OnClickClose)
};
