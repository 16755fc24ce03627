#include "club/growth/reset/MyClubPromoteResetScene.h"

#include "cards/PlayerBase.h"
#include "cards/items/ItemManager.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "club/growth/reset/MyClubPromoteResetSceneUI.h"
#include "club/growth/reset/MyClubPromoteResetUI.h"
#include "club/growth/results/PlayerTrainingResetResultBoxUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "net/Request.h"
#include "protocol/packets/CardPackets.h"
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
        [card, itemUID = item->itemUID] {
            Net::Ask<Net::A_MYCLUB_CARD_TRAINING_RESET>(Net::R_MYCLUB_CARD_TRAINING_RESET{card->cardUID, itemUID},
                                                        [card, before = card->MyClubPlayerClone()](auto&) {
                                                            PlayerTrainingResetResultBoxUI::Open(before, card);
                                                        });
        },
        GetString(Texts::menuReset));
}
