#include "club/market/auction/page/MyClubAuctionScene.h"

#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "club/market/auction/AuctionUtility.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "ui/topbar/MainTopUI.h"

void MyClubAuctionScene::OnMade() { Follow(this, &MyClubAuctionScene::Apply, MyClubManager::changed); }

void MyClubAuctionScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(look.title);
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubAuctionPageUI>(look.screen, false);
    subSceneUI->SetRecord(look.recordName, look.recordIcon);
    subSceneUI->onRefresh = Bind(this, [this] { RequestList(); });
    subSceneUI->onGoodsExpire = Bind(this, [this](const Goods&) { RequestList(); });
    subSceneUI->onTurnPage = Bind(this, [this](int page) { OnTurnPage(page); });
    subSceneUI->onGoodsAction = Bind(this, [this](const Goods& goods) { OnGoodsAction(goods); });
    subSceneUI->onClickRecord = Bind(this, [this] { OnClickRecord(); });
    subSceneUI->onRegist = Bind(this, [this] { OnRegist(); });
    subSceneUI->onClickInterest = MyClub::Utility::OnInterestCheck;
    subSceneUI->onCardLongPress = [](const Shared<PlayerBase>& card) { PlayerDetailBoxUI::Open({.pBase = card}); };
    RequestList();
}

void MyClubAuctionScene::Exit() {
    sceneUI().InactiveSubSceneUI(look.screen);
    subSceneUI = {};
}

bool MyClubAuctionScene::Back() {
    scene.ChangeSubScene(Type::MainMenu);
    return true;
}

void MyClubAuctionScene::Show() {
    if (isShown()) return;
    subSceneUI->SetActive(true);
    Apply();  // also when the list was refused
}
