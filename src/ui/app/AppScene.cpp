#include "ui/app/AppScene.h"

#include "account/UserInfo.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Stage.h"
#include "ui/WaitingUI.h"

namespace {
// Where a back key leads is up to each scene, so none stays on the way back.
struct SceneInfo : TSceneManager<SceneType>::IScene {
    bool isRootScene() const override { return false; }
    bool isBackScene() const override { return false; }
};
}  // namespace

AppScene::AppScene() {
    auto info = std::make_shared<SceneInfo>();
    for (auto& [name, type] : InfoOf<SceneType>().members)
        if (type > 0) sceneMgr.Add(SceneType(type), info);
}

void AppScene::OnNextScene(SceneType gameScene, int subSceneType, int tab, bool force) {
    if (asyncLoad && !asyncLoad->isDone) return;
    if (!sceneMgr.Change(gameScene, force, subSceneType == 0)) return;
    subSceneType_ = subSceneType;
    subTab = tab;
    if (gameScene == SceneType::GamePlayScene) AppSound::StopBGMSound();  // a match has music of its own
    auto load = Stage::Load(NameOf(gameScene));
    asyncLoad = force ? nullptr : load;  // a forced one may still be replaced by another
    UserInfo::Inst().emblemMgr.DestroyExpireEquips();
    SceneChangeSubject::Inst().NotifyToObservers(+gameScene, subSceneType);
}

void AppScene::LoadSubScene(SceneType type, int subSceneType) {
    auto running = scene();
    if (!running || sceneType() != type || Stage::SceneName() != NameOf(type)) return Load(type, subSceneType, true);
    Inst().subTab = -1;
    running->ChangeSubScene(subSceneType);
}

void AppScene::Push(const Ref<IScene>& scene) {
    Inst().scene_ = scene;
    WaitingUI::Break();
    Clock::SetTimeScale(1);
}
