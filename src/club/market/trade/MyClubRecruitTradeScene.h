#pragma once
#include "club/market/trade/RecruitTradeData.h"
#include "club/scene/MyClubSubScene.h"
#include "runtime/object/Ref.h"

class MyClubRecruitTradeSceneUI;

// Three cards of the club are traded for a new one.
class MyClubRecruitTradeScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void OnMade() override;
    void Enter() override;
    void Exit() override;
    void AskWhoWaits();  // a card that an earlier trade has brought
    void ShowResult(int cardTID, bool isSpecial);

private:
    void Refresh();
    bool HasSpareCards() const;
    void OnSlotSelect();
    void OnAutoRegist();
    void OnRegist(const PlayerList& cards);
    void OnOptionChange(int optionTID);
    void OnReset();
    void OnTrade();

    MyClub::RecruitTradeData trade;
    Ref<MyClubRecruitTradeSceneUI> subSceneUI;
};
