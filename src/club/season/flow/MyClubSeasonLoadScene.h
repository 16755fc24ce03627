#pragma once
#include "club/scene/MyClubSubScene.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Ref.h"

class MyClubSeasonLoadingUI;

// The way into the season: it fetches what the game lacks, slice by slice, and leads on to where the season stands.
class MyClubSeasonLoadScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    void Execute() override;
    void Exit() override;
    bool Back() override { return true; }

    void NextLoad();  // a slice has come

    Type pageAsked = Type::None;  // standings or records, to be opened from the hub

private:
    void OnLoad();
    void RefreshMessage();
    void LoadSchedule();
    void HandOver();

    Ref<MyClubSeasonLoadingUI> loadingUI;
    bool isUseTimer = false;  // a new season takes its time, so that its steps can be read
    bool isTimerActive = false;
    ExpireTimer exTimer;
};
