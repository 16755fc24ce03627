#pragma once
#include "cards/PlayerBaseList.h"
#include "club/growth/training/MyClubPromoteScene.h"
#include "runtime/object/Ref.h"
#include "runtime/object/Shared.h"

class MyClubPromoteEnhanceUI;

// A card rises a level at the price of a copy of itself, if it is lucky.
class MyClubPromoteEnhanceScene : public MyClubPromoteScene {
public:
    using MyClubPromoteScene::MyClubPromoteScene;

    void OnMade() override;
    void Enter() override;
    void Exit() override;
    bool Back() override;

private:
    void Refresh() override;
    void ShowWhetherPairs();
    PlayerList SpareCopies(const PlayerBase& target) const;
    void OnClickSelectCard();
    void OnClickEnhanceCard(const Shared<PlayerBase>& target);
    void OnClickEnhance(const Shared<PlayerBase>& target, const Shared<PlayerBase>& material);

    Ref<MyClubPromoteEnhanceUI> subSceneUI;
};
