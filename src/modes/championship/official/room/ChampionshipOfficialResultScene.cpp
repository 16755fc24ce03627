/*
 * Shows how an official championship ended. Enter takes the room, the schedule and the members
 * from the manager, so roomInfo must be set by then, and connects the view's buttons to the help,
 * the rewards and the taking of the reward.
 */
#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/official/ChampionshipOfficialHelpBoxUI.h"
#include "modes/championship/official/room/ChampionshipOfficialResultSceneUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRewardDetailBoxUI.h"
#include "modes/championship/scene/ChampionshipFlow.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "texts/ChampionshipOfficials.h"
#include "ui/topbar/MainTopUI.h"

namespace {
class ChampionshipOfficialResultScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void Enter() override {
        ChampionshipSubScene::Enter();
        auto ui =
            sceneUI().ActiveSubSceneUI<ChampionshipOfficialResultSceneUI>(ChampionshipSceneUI::UIType::OfficialResult);
        // Copied into both lambdas, so the boxes open for this cup even if the manager's room
        // changes later.
        const int officialID = champMgr().roomInfo->tryout.UID;
        ui->onOpenHelpPopup = [=] { ChampionshipOfficialHelpBoxUI::Open(officialID); };
        ui->onOpenRewardConfirmPopup = [=] { ChampionshipOfficialRewardDetailBoxUI::Open(officialID); };
        ui->onReward = Championship::Flow::TakeReward;
        ui->Apply({champMgr().roomInfo, champMgr().schedule, champMgr().memberList});
        MainTopUI::Active(Texts::howCupEnded);
    }

    bool Back() override {
        // The way back leads out to the main menu, not to the lobby of the cups.
        AppScene::Load(SceneType::MainMenuScene, true);
        return true;
    }
};

SUB_SCENE(OfficialResult, ChampionshipOfficialResultScene)
}  // namespace
