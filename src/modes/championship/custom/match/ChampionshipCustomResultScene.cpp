#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/custom/match/ChampionshipCustomResultSceneUI.h"
#include "modes/championship/scene/ChampionshipFlow.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "texts/ChampionshipRooms.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

namespace {
// Who is here takes his prize first; its box leads on.
class ChampionshipCustomResultScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void Enter() override {
        ChampionshipSubScene::Enter();
        auto ui =
            sceneUI().ActiveSubSceneUI<ChampionshipCustomResultSceneUI>(ChampionshipSceneUI::UIType::CustomResult);
        ui->onReward = Championship::Flow::TakeReward;
        ui->Apply({champMgr().roomInfo, champMgr().schedule, champMgr().memberList});
        MainTopUI::Active(Texts::bracket);
        MainTopUI::HideBackButton();
        MainTopUI::DisableUserInfo();
        MainTopUI::DisableHome();
    }

    bool Back() override {
        MessageBoxUI::Open(MsgType::Ok, Texts::takeRewardFirst);
        return true;
    }
};

SUB_SCENE(CustomResult, ChampionshipCustomResultScene)
}  // namespace
