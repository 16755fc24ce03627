#include "club/growth/training/MyClubPromoteTrainingScene.h"

#include "cards/PlayerBase.h"
#include "club/growth/CardWork.h"
#include "club/growth/training/MyClubPromoteTrainingSceneUI.h"
#include "club/growth/training/PlayerDetailPromoteUI.h"
#include "club/scene/MyClubScene.h"
#include "protocol/club/Cards.h"
#include "texts/Growth.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(PromoteTraining, MyClubPromoteTrainingScene)

void MyClubPromoteTrainingScene::Enter() {
    MyClubPromoteScene::Enter();
    MainTopUI::Active(Texts::titleTraining);
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubPromoteTrainingSceneUI>(MyClubSceneUI::UIType::PromoteTraining);
    Listen(*subSceneUI->uiPromote);
    Pick(0);
}

void MyClubPromoteTrainingScene::Pick(int cardUID) { subSceneUI->Apply(cardUID); }

void MyClubPromoteTrainingScene::Listen(PlayerDetailPromoteUI& panel) {
    panel.onExpUp = [](const Shared<PlayerBase>& card) { Net::GProtocol::OnSend_R_MYCLUB_CARD_EXPUP(card->cardUID); };
    panel.onTraining = CardWork::Train;
    panel.onUpgrade = CardWork::Upgrade;
    panel.onClickMove = Bind(this, [this](Type type) { scene.ChangeSubScene(type); });
}
