#include "club/growth/reset/MyClubPromoteResetScene.h"

#include "cards/PlayerBase.h"
#include "cards/items/ItemManager.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "club/growth/reset/MyClubPromoteResetSceneUI.h"
#include "club/growth/reset/MyClubPromoteResetUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "protocol/club/Cards.h"
#include "texts/Club.h"
#include "texts/TrainingReset.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(PromoteReset, MyClubPromoteResetScene)

void MyClubPromoteResetScene::Enter() {
    MyClubPromoteScene::Enter();
    MainTopUI::Active(Texts::titleReset);
    auto screen = sceneUI().ActiveSubSceneUI<MyClubPromoteResetSceneUI>(MyClubSceneUI::UIType::PromoteReset);
    screen->selRosterType = RosterType::Lineup;
    screen->uiReset->onReset = Bind(this, &MyClubPromoteResetScene::OnResetTraining);
    screen->Apply();
}

void MyClubPromoteResetScene::OnResetTraining(const Shared<PlayerBase>& card) {
    using namespace Manage::Utility;
    auto item = ItemManager::Inst().GetItemByEffectType(ItemEffectType::TrainingReset);
    if (!item || item->itemCount() < 1) return void(MessageBoxUI::Open(MsgType::Ok, Texts::resetTakesAnItem));
    MessageBoxUI::Ask(
        GetStringFormat(Texts::askToReset, GetPlayerYearNameText(card->cardTID())),
        [cardUID = card->cardUID, itemUID = item->itemUID] {
            Net::GProtocol::OnSend_R_MYCLUB_CARD_TRAINING_RESET(cardUID, itemUID);
        },
        GetString(Texts::menuReset));
}
