#pragma once
#include "club/season/autoplay/AutoPlayer.h"
#include "club/season/autoplay/SeasonRun.h"
#include "runtime/object/Stage.h"

// Starts the auto player's runs, gives it its frames in every scene, and shows what it reports.
class MyClubSeasonAutoTool : public Component, private MyClub::Auto::IControl {
public:
    static MyClubSeasonAutoTool& Active();  // made when it is first needed
    static bool AutoPlaying(int maxCount);  // in the way that the schedule names. False without a season

    bool isTesting = false;  // runs take autoConfig as the cheat box has left it
    MyClub::Auto::Config autoConfig;

protected:
    void OnFrame() override;
    void OnRemoved() override;

private:
    void OnActiveUI(int playCount, int maxCount, Action<> onBreak) override;
    void OnRefreshUI(int playCount, int maxCount) override;
    void OnBreakUI() override;
    void OnLOG(MyClub::Auto::Step step, std::string_view logInfo) override;

    MyClub::Season::SeasonRun run;
    static inline Ref<MyClubSeasonAutoTool> gcAuto;

    FIELDS(Component)
};
