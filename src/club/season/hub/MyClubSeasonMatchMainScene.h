#pragma once
#include "club/scene/MyClubSubScene.h"
#include "facts/match/PlayModuleType.h"
#include "facts/match/SetInfo.h"
#include "runtime/object/Ref.h"

class MyClubSeasonMatchMainSceneUI;

// The hub of a running season. The player's games begin here: he chooses how, the service allows it, and opens one.
class MyClubSeasonMatchMainScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void OnMade() override;
    void Enter() override;
    void Refresh() override;
    bool Back() override;

    void MatchContinue();  // takes up the game that was broken off, or asks how the next one is to be played
    void MatchStart();     // as he has chosen
    void OnMoveSubScene(Type type);

private:
    struct Choice {
        Match::PlayType playType{};
        Match::PlayStyle playStyle{};
        int playCount = 1;
        bool isSkip = false;
        int ticketUID = 0;
    };

    void ShowToday();
    void OnOpenMatchSelectBox();
    void OpenSimulationBox();
    void OpenMatchSelectBox();
    void StartMatchProcess(const Choice& chosen);
    void OnViewResult();
    void OnResetSeason();
    void OnOpenLineupView();

    Ref<MyClubSeasonMatchMainSceneUI> screen;
    Choice choice;
};
