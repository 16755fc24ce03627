#pragma once
#include <map>

#include "runtime/base/Enum.h"
#include "runtime/object/Signal.h"
#include "ui/app/TSceneManager.h"

// One place within a mode of the game: the club, the championships, today's games. It lives as long as the mode's
// scene, and its own file makes it known:
//
//     SUB_SCENE(TeamManageStaff, TeamManageStaffScene)
//
//     void TeamManageStaffScene::Enter() {
//         MyClubSubScene::Enter();
//         MainTopUI::Active(title);
//         subSceneUI = sceneUI().ActiveSubSceneUI<TeamManageStaffSceneUI>(MyClubSceneUI::UIType::TeamManageStaff);
//     }
//
// The scene hides the screens when the player goes on.
template <class Scene, class T>
class ModeSubScene : public TSceneManager<T>::IScene, public Lives {
public:
    using Type = T;

    ModeSubScene(Scene& scene, Type sceneType) : sceneType(sceneType), scene(scene) {}

    template <class Place>
    static bool Register(Type type) {
        const Maker make = [](Scene& scene, Type type) -> std::shared_ptr<ModeSubScene> {
            return std::make_shared<Place>(scene, type);
        };
        if (!Makers().emplace(type, make).second) throw Error(std::string(NameOf(type)) + " has two sub-scenes");
        return true;
    }
    static void AddAll(Scene& scene, TSceneManager<Type>& sceneMgr) {
        for (const auto& [type, make] : Makers()) {
            auto place = make(scene, type);
            place->places = &sceneMgr;
            place->OnMade();
            sceneMgr.Add(type, place);
        }
    }

    virtual void OnMade() {}  // once: here it begins to follow what it shows
    bool isActive() const { return places->currentObject().get() == this; }

    bool isRootScene() const override { return false; }
    bool isBackScene() const override { return false; }
    virtual bool Back() { return false; }     // the back key: true when it was for this one
    virtual bool MayClose() { return true; }  // the window; false while it asks the player first

    const Type sceneType;

protected:
    Scene& scene;

private:
    using Maker = std::shared_ptr<ModeSubScene> (*)(Scene& scene, Type type);
    static auto& Makers() {
        static std::map<Type, Maker> makers;
        return makers;
    }

    const TSceneManager<T>* places = nullptr;  // of its mode
};

#define SUB_SCENE(Name, Class) \
    [[maybe_unused]] static const bool knownSubScene##Name = Class::Register<Class>(Class::Type::Name);
