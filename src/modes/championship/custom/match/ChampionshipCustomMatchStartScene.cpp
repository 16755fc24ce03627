#include "facts/championship/ChampionshipManager.h"
#include "facts/match/GameData.h"
#include "match/scene/LeavingMatch.h"
#include "match/screens/GameLoadingPageUI.h"
#include "modes/championship/custom/match/ChampionshipCustomMatchStartSceneUI.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "ui/topbar/MainTopUI.h"

namespace {
// Who meets whom, before a match of any championship is loaded.
class ChampionshipCustomMatchStartScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void Enter() override {
        ChampionshipSubScene::Enter();
        sceneUI()
            .ActiveSubSceneUI<ChampionshipCustomMatchStartSceneUI>(ChampionshipSceneUI::UIType::CustomMatchStart)
            ->Apply(*champMgr().matchMgr, Bind(this, &ChampionshipCustomMatchStartScene::OnMatchStart));
        MainTopUI::Hide();
    }

    void Exit() override {}  // asked whether he closes the game, he may answer while the match loads

    // The match rests until he comes back.
    bool Back() override {
        AppScene::Load(SceneType::MainMenuScene);
        return true;
    }

    bool MayClose() override { return LeavingMatch::MayClose(*champMgr().matchMgr); }

private:
    void OnMatchStart() {
        using enum Match::GameSubMode;
        const auto subMode = champMgr().isOfficialJoin() ? Championship_Official : Championship_Custom;
        champMgr().matchMgr->ApplyGameMode(Match::GameMode::Championship, subMode);  // it leads back there
        GameData::OnMatchMode(champMgr().matchMgr, Match::GameMode::Championship, subMode);
        GameLoadingPageUI::Open();
        AppScene::Load(SceneType::GamePlayScene);
    }
};

SUB_SCENE(CustomMatchStart, ChampionshipCustomMatchStartScene)
SUB_SCENE(OfficialMatchStart, ChampionshipCustomMatchStartScene)
}  // namespace
