#pragma once
#include "lobby/panels/MainMenuPanelUI.h"
#include "runtime/base/Dates.h"
#include "runtime/object/Shared.h"

class FlipBookTrigger;
class MainMenuStadiumSlotUI;
class MainMenuTodayPageUI;
class MainMenuTodayUI;
class Text;
struct Sprite;
namespace DataCenter {
class TodayModeManager;
}

// The league's games of the day, one after another, and whom the player believes in.
class MainMenuPanelUI::TodayPanel : public MainMenuPanelUI::Panel {
public:
    struct PageData {
        struct Team {
            int teamGroupTID = 0, startingPitcherTID = 0;
            int score = 0;
        };

        Team leftTeam, rightTeam;  // the home team is the right one
        int round = 0;
        DateTime startTime;
        int stadiumTID = 0;
        bool isCanceled = false, isOnAir = false, isEnd = false;
        Shared<Sprite> sprite_Bg;
    };

    void Set(Action<> onClick) override;
    void Refresh();

private:
    void SetPick();
    void SetLive(const DataCenter::TodayModeManager& today);
    void SetPredictions(const DataCenter::TodayModeManager& today);

    Ref<FlipBookTrigger> flipBookTrigger;
    Ref<SceneObject> group_FlipBook, pageUIPrefab;
    std::vector<Ref<MainMenuTodayPageUI>> pages;
    std::vector<Shared<Sprite>> sprite_Bgs;
    Ref<MainMenuTodayUI> picksUI;  // his pick, and his predictions
    Ref<Text> text_Pick, text_NoPredictions;
    std::vector<Ref<MainMenuStadiumSlotUI>> predictionUIs;
    Ref<SceneObject> group_Predictions;
    Ref<SceneObject> group_Empty, group_Valid;

    FIELDS(MainMenuPanelUI::Panel, flipBookTrigger, group_FlipBook, pageUIPrefab, sprite_Bgs, picksUI, text_Pick,
           predictionUIs, group_Predictions, text_NoPredictions, group_Empty, group_Valid)
};
