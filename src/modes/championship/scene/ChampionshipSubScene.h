#pragma once
#include "ui/scenes/ModeSubScene.h"

class ChampionshipManager;
class ChampionshipScene;
class ChampionshipSceneUI;

ENUM(ChampionshipSubSceneType, None, CustomLobby, CustomRoom, CustomMatchStart, CustomMatchResult, CustomResult,
     OfficialLobby, OfficialRoom, OfficialMatchStart, OfficialMatchResult, OfficialResult, Max)

// One place within the championships. Answers call Refresh or Apply of the place that he sees, once ChampionshipManager
// holds what they brought.
class ChampionshipSubScene : public ModeSubScene<ChampionshipScene, ChampionshipSubSceneType> {
public:
    using ModeSubScene::ModeSubScene;

    static int SceneNoOf(Type type);  // the number that AppMove and offers have for it; 0 when it has none

    bool isBackScene() const override;  // lobbies and rooms
    int sceneNo() const { return SceneNoOf(sceneType); }

    void Enter() override;
    void Exit() override;                // closes every box
    virtual void Refresh() {}            // something of what it shows has changed
    virtual void Apply() { Refresh(); }  // it was told everything anew

protected:
    ChampionshipSceneUI& sceneUI() const;
    static ChampionshipManager& champMgr();
    static void LeaveCups();  // to the main menu
};
