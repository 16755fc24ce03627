#pragma once
#include "foundation/Singleton.h"
#include "foundation/scenes/SceneType.h"
#include "runtime/object/Ref.h"
#include "ui/app/TSceneManager.h"

struct SceneLoad;

// The main component of a scene. It registers with AppScene::Push when it starts.
class IScene {
public:
    virtual ~IScene() = default;
    virtual bool OnBack() = 0;                // the back key, when no screen took it; true when it was for this scene
    virtual bool MayClose() { return true; }  // the window; false while it asks the player first
    virtual void ChangeSubScene(int subSceneType) {}  // for a scene that has some
    virtual bool TakesInvitations() { return true; }  // a friend's, to a match
    virtual bool HasScoreOnTop() { return false; }    // news slides in below it
};

// Leads from one scene of the game to the next, and tells the next one where to begin.
class AppScene : public Singleton<AppScene> {
public:
    // The change comes at the end of the frame. Refused when the scene is the current one already, unless forced, and
    // while another one is on its way. The new scene may be asked to open one of its own scenes, and a tab there.
    static void Load(SceneType type, bool force = false) { Inst().OnNextScene(type, 0, -1, force); }
    static void Load(SceneType type, int subSceneType, bool force = false) {
        Inst().OnNextScene(type, subSceneType, -1, force);
    }
    static void Load(SceneType type, int subSceneType, int subTab, bool force) {
        Inst().OnNextScene(type, subSceneType, subTab, force);
    }
    // Goes on to one of its own scenes; it is only loaded when it doesn't run yet.
    static void LoadSubScene(SceneType type, int subSceneType);
    static void Push(const Ref<IScene>& scene);

    // The running scene; none when it is another than T.
    template <class T = IScene>
    static Ref<T> scene() {
        if constexpr (std::is_same_v<T, IScene>)
            return Inst().scene_;
        else
            return dynamic_cast<T*>(Inst().scene_.get());
    }
    static SceneType sceneType() { return Inst().sceneMgr.currentScene(); }
    // What the last change asked the new scene for.
    static int subSceneType() { return Inst().subSceneType_; }
    static int SubTab() { return std::max(Inst().subTab, 0); }

private:
    friend Singleton;
    AppScene();
    void OnNextScene(SceneType gameScene, int subSceneType, int subTab, bool force);

    TSceneManager<SceneType> sceneMgr;
    Ref<IScene> scene_;
    std::shared_ptr<const SceneLoad> asyncLoad;
    int subSceneType_ = 0, subTab = 0;
};
