#pragma once
#include "foundation/scenes/TSceneManager.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Bind.h"

class ChampionshipManager;
class ChampionshipScene;
class ChampionshipSceneUI;

ENUM(ChampionshipSubSceneType, None, CustomLobby, CustompRoom, CustomMatchStart, CustomMatchResult, CustomResult,
     OfficialLobby, OfficialRoom, OfficialMatchStart, OfficialMatchResult, OfficialResult, Max)

// One place within the championships. It lives as long as their scene, and its own file makes it known:
//
//     CHAMPIONSHIP_SCENE(CustomLobby, ChampionshipCustomLobbyScene)
//
//     void ChampionshipCustomLobbyScene::Enter() {
//         ChampionshipSubScene::Enter();
//         MainTopUI::Active(title);
//         subSceneUI =
//         sceneUI().ActiveSubSceneUI<ChampionshipCustomLobbySceneUI>(ChampionshipSceneUI::UIType::CustomLobby);
//     }
//
// The scene hides the screens when the player goes on. Answers call Refresh or Apply of the place that he sees, once
// ChampionshipManager holds what they brought.
class ChampionshipSubScene : public TSceneManager<ChampionshipSubSceneType>::IScene, public Lives {
public:
    using Type = ChampionshipSubSceneType;
    using Maker = std::shared_ptr<ChampionshipSubScene> (*)(ChampionshipScene& scene, Type type);

    ChampionshipSubScene(ChampionshipScene& scene, Type sceneType) : sceneType(sceneType), scene(scene) {}

    static bool Register(Type type, Maker make);
    static std::shared_ptr<ChampionshipSubScene> Make(ChampionshipScene& scene, Type type);  // none when it isn't known
    static int SceneNoOf(Type type);  // the number that AppMove and offers have for it; 0 when it has none

    bool isRootScene() const override { return false; }
    bool isBackScene() const override;  // lobbies and rooms
    int sceneNo() const { return SceneNoOf(sceneType); }

    void Enter() override;
    void Exit() override;                  // closes every box
    virtual bool Back() { return false; }  // the back key: true when it was for this one
    virtual void Refresh() {}              // something of what it shows has changed
    virtual void Apply() { Refresh(); }    // it was told everything anew

    const Type sceneType;

protected:
    ChampionshipSceneUI& sceneUI() const;
    static ChampionshipManager& champMgr();

    ChampionshipScene& scene;
};

#define CHAMPIONSHIP_SCENE(Name, Class)                                                                   \
    static const bool knownChampionshipScene##Name = ChampionshipSubScene::Register(                      \
        ChampionshipSubScene::Type::Name, [](ChampionshipScene& scene, ChampionshipSubScene::Type type) { \
            return std::shared_ptr<ChampionshipSubScene>(std::make_shared<Class>(scene, type));           \
        });
