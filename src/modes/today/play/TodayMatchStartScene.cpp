/*
 * Introduces the two teams of the match that waits in matchDataMgr, then loads the game itself.
 * Enter brings up the scene's UI and hands OnStartGame through it to MatchStartUI as the callback.
 * The match has to be in place before the scene is entered, since Enter dereferences it.
 */
#include "facts/today/TodayModeManager.h"
#include "match/results/MatchStartUI.h"
#include "match/screens/GameLoadingPageUI.h"
#include "modes/today/play/TodayMatchStartSceneUI.h"
#include "modes/today/scene/TodayModeScene.h"
#include "runtime/object/Reflect.h"
#include "texts/TodayPlay.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

COMPONENT(TodayMatchStartSceneUI)

void TodayMatchStartSceneUI::Init() { matchStartUI = MatchStartUI::Load(&object()); }

void TodayMatchStartSceneUI::Apply(const Match::DataManager& match, Action<> onMatchStart) {
    MainTopUI::Hide();
    matchStartUI->Apply(match, std::move(onMatchStart));
}

namespace {
// Who meets whom, before the player's game is loaded.
class TodayMatchStartScene : public TodayModeSubScene {
public:
    using TodayModeSubScene::TodayModeSubScene;

    void Enter() override {
        TodayModeSubScene::Enter();
        sceneUI()
            .ActiveSubSceneUI<TodayMatchStartSceneUI>(TodayModeSceneUI::UIType::MatchStart)
            ->Apply(*todayMgr().live.matchDataMgr, OnStartGame);
    }

    bool Back() override {
        // Going back is refused: the message is shown and the base class's Back isn't called.
        MessageBoxUI::Open(MsgType::Ok, Texts::tooLateToLeave);
        return true;
    }

private:
    static void OnStartGame() {
        // The loading page goes up before the change of scene begins.
        GameLoadingPageUI::Open();
        AppScene::Load(SceneType::GamePlayScene);
    }
};

SUB_SCENE(MatchStart, TodayMatchStartScene)
}  // namespace
