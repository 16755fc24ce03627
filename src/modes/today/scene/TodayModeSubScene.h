#pragma once
#include "foundation/scenes/TSceneManager.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Bind.h"

class TodayModeScene;
class TodayModeSceneUI;
namespace DataCenter {
class TodayModeManager;
}

ENUM(TodayModeSubSceneType, None, LivePrediction, Player1Pick, MatchStart, MatchResult, MAX)

// One place among today's games. It lives as long as their scene, and its own file makes it known:
//
//     TODAY_SCENE(Player1Pick, Today1PickLobbyScene)
//
//     void Today1PickLobbyScene::Enter() {
//         TodayModeSubScene::Enter();
//         MainTopUI::Active(title);
//         subSceneUI = sceneUI().ActiveSubSceneUI<Today1PickLobbySceneUI>(TodayModeSceneUI::UIType::Pick_Lobby);
//     }
//
// The scene hides the screens when the player goes on.
class TodayModeSubScene : public TSceneManager<TodayModeSubSceneType>::IScene, public Lives {
public:
    using Type = TodayModeSubSceneType;
    using Maker = std::shared_ptr<TodayModeSubScene> (*)(TodayModeScene& scene, Type type);

    TodayModeSubScene(TodayModeScene& scene, Type sceneType) : sceneType(sceneType), scene(scene) {}

    static bool Register(Type type, Maker make);
    static std::shared_ptr<TodayModeSubScene> Make(TodayModeScene& scene, Type type);  // none when it isn't known

    bool isRootScene() const override { return false; }
    bool isBackScene() const override { return false; }

    void Enter() override;
    virtual bool Back() { return false; }  // the back key: true when it was for this one
    virtual void Apply() {}                // it was told what it had asked for
    virtual void Adjust() {}               // the state of the day was told anew

    const Type sceneType;

protected:
    TodayModeSceneUI& sceneUI() const;
    static DataCenter::TodayModeManager& todayMgr();

    TodayModeScene& scene;
};

#define TODAY_SCENE(Name, Class)                                                                 \
    static const bool knownTodayScene##Name = TodayModeSubScene::Register(                       \
        TodayModeSubScene::Type::Name, [](TodayModeScene& scene, TodayModeSubScene::Type type) { \
            return std::shared_ptr<TodayModeSubScene>(std::make_shared<Class>(scene, type));     \
        });
