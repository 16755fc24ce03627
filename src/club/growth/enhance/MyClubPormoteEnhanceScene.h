#pragma once
#include "club/scene/MyClubSubScene.h"

class MyClubPromoteEnhanceUI;
class PlayerBase;

// A card rises a level at the price of a copy of itself, if it is lucky.
class MyClubPormoteEnhanceScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    void Exit() override;
    bool Back() override;
    void Refresh() override;

private:
    void OnClickSelectCard();
    void OnClickEnhanceCard(const Shared<PlayerBase>& target);
    void OnClickEnhance(const Shared<PlayerBase>& target, const Shared<PlayerBase>& material);

    Ref<MyClubPromoteEnhanceUI> subSceneUI;
};
