#include "club/growth/reset/MyClubPromoteResetScene.h"

#include "cards/PlayerBase.h"
#include "cards/items/ItemManager.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "club/growth/reset/MyClubPromoteResetSceneUI.h"
#include "club/growth/reset/MyClubPromoteResetUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "foundation/app/RefreshUI.h"
#include "protocol/club/Cards.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(PromoteReset, MyClubPromoteResetScene)

void MyClubPromoteResetScene::Enter() {
    constexpr int title = 930960;
    MyClubPromoteScene::Enter();
    MainTopUI::Active(title);
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubPromoteResetSceneUI>(MyClubSceneUI::UIType::PromoteReset);
    subSceneUI->selRosterType = RosterType::Lineup;
    subSceneUI->uiReset->onReset = Bind(this, &MyClubPromoteResetScene::OnResetTraining);
    RefreshUI::Add(Bind(this, &MyClubPromoteResetScene::Refresh), RefreshKey::GetPlayerCard, sceneNo());
    RefreshUI::Add(Bind(subSceneUI.get(), &MyClubPromoteResetSceneUI::Refresh), RefreshKey::GetMyClubPoint, sceneNo());
    Refresh();
}

void MyClubPromoteResetScene::Exit() {
    RefreshUI::Remove(RefreshKey::GetPlayerCard, sceneNo());
    RefreshUI::Remove(RefreshKey::GetMyClubPoint, sceneNo());
    MyClubPromoteScene::Exit();
}

void MyClubPromoteResetScene::Refresh() {
    if (subSceneUI) subSceneUI->Apply();
}

void MyClubPromoteResetScene::OnResetTraining(const Shared<PlayerBase>& card) {
    using namespace Manage::Utility;
    constexpr int noItem = 930968, question = 930969, title = 930961;
    auto item = ItemManager::Inst().GetItemByEffectType(ItemEffectType::TrainingReset);
    if (!item || item->itemCount() < 1) return void(MessageBoxUI::Open(MsgType::Ok, noItem));
    MessageBoxUI::Ask(
        GetStringFormat(question, GetPlayerYearNameText(card->cardTID())),
        [cardUID = card->cardUID, itemUID = item->itemUID] {
            Net::GProtocol::OnSend_R_MYCLUB_CARD_TRAINING_RESET(cardUID, itemUID);
        },
        GetString(title));
}
