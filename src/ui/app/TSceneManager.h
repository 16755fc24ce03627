#pragma once
#include "foundation/base/SceneChangeSubject.h"
#include "foundation/base/TStateManager.h"

// The scenes within a mode of the game, each known by a member of an enum, and the way back through them.
template <class T>
class TSceneManager {
public:
    class IScene : public IState {
    public:
        virtual bool isRootScene() const = 0;  // no way leads back from it
        virtual bool isBackScene() const = 0;  // a way leads back to it
    };
    using Scene = std::shared_ptr<IScene>;

    void Add(T value, Scene scene) { sceneMgr.Add(value, std::move(scene)); }
    void Remove(T value) { sceneMgr.Remove(value); }
    Scene Find(T value) const { return AsScene(sceneMgr.Find(value)); }
    void Update() { sceneMgr.Update(); }
    void Destroy() {
        sceneStack.clear();
        sceneMgr.Destroy();
    }

    // False when it is the current one already, unless forced, or when there is no such scene.
    bool Change(T eScene, bool force = false, bool isMainScene = false) {
        if (!sceneMgr.ChangeState(eScene, force)) return false;
        Scene entered = currentObject(), left = previousObject();
        if (!entered) return false;
        if (entered->isRootScene())
            sceneStack.clear();
        else
            LeaveWayBack(eScene, left && left->isBackScene());
        const int now = int(currentScene());  // the one entered may have led on to another
        SceneChangeSubject::Inst().NotifyToObservers(isMainScene ? now : -1, isMainScene ? -1 : now);
        return true;
    }
    // Goes back one scene; false when there is none.
    bool Return() {
        if (sceneStack.empty()) return false;
        T last = sceneStack.back();
        sceneStack.pop_back();
        return sceneMgr.ChangeState(last, true) && currentObject();
    }

    T currentScene() const { return sceneMgr.currentState(); }
    T previousScene() const { return sceneMgr.previousState(); }
    Scene currentObject() const { return AsScene(sceneMgr.currentObject()); }
    Scene previousObject() const { return AsScene(sceneMgr.previousObject()); }
    int stackCount() const { return int(sceneStack.size()); }

private:
    static Scene AsScene(const std::shared_ptr<IState>& state) { return std::static_pointer_cast<IScene>(state); }
    void LeaveWayBack(T entered, bool toPrevious) {
        auto earlier = std::find(sceneStack.begin(), sceneStack.end(), entered);
        if (earlier != sceneStack.end()) sceneStack.erase(earlier);
        if (toPrevious) sceneStack.push_back(previousScene());
    }

    TStateManager<T> sceneMgr;
    std::vector<T> sceneStack;
};
