#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/custom/match/ChampionshipCustomResultSceneUI.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "protocol/championship/Tournament.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

namespace {
// Who is here takes his prize first; its box leads on.
class ChampionshipCustomResultScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void Enter() override {
        constexpr int title = 950003;
        ChampionshipSubScene::Enter();
        auto ui =
            sceneUI().ActiveSubSceneUI<ChampionshipCustomResultSceneUI>(ChampionshipSceneUI::UIType::CustomResult);
        ui->onReward = [] { Net::GProtocol::OnSend_R_CHAMP_TOURNAMENT_REWARD(); };
        ui->Apply({champMgr().roomInfo, champMgr().schedule, champMgr().memberList});
        MainTopUI::Active(title);
        MainTopUI::HideBackButton();
        MainTopUI::DisableUserInfo();
        MainTopUI::DisableHome();
    }

    bool Back() override {
        constexpr int prizeFirst = 950093;
        MessageBoxUI::Open(MsgType::Ok, prizeFirst);
        return true;
    }
};

SUB_SCENE(CustomResult, ChampionshipCustomResultScene)
}  // namespace
