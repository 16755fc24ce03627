#pragma once
#include "ui/scenes/ModeSubScene.h"

class ChampionshipManager;
class ChampionshipScene;
class ChampionshipSceneUI;

ENUM(ChampionshipSubSceneType, None, CustomLobby, CustomRoom, CustomMatchStart, CustomMatchResult, CustomResult,
     OfficialLobby, OfficialRoom, OfficialMatchStart, OfficialMatchResult, OfficialResult, Max)

// One place within the championships. What it shows it follows; some are seen only once the service has told of them.
class ChampionshipSubScene : public ModeSubScene<ChampionshipScene, ChampionshipSubSceneType> {
public:
    using ModeSubScene::ModeSubScene;

    static int SceneNoOf(Type type);  // the number that AppMove and offers have for it; 0 when it has none

    bool isBackScene() const override;  // lobbies and rooms
    int sceneNo() const { return SceneNoOf(sceneType); }

    void Enter() override;
    void Exit() override;   // closes every box
    virtual void Show() {}  // what it has asked for is here

protected:
    ChampionshipSceneUI& sceneUI() const;
    static ChampionshipManager& champMgr();
    static void LeaveCups();  // to the main menu
};
