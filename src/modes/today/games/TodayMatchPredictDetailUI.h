#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Image;
class SimulationScoreBoardInningUI;
class Slider;
class Text;
class UnitTeamUI;
namespace Today {
struct MatchDetailInfo;
struct MatchInfo;
struct TeamDetailInfo;
struct TeamInfo;
}  // namespace Today

// One of today's games as it really goes. From here the player has it simulated, or plays it himself.
class TodayMatchPredictDetailUI : public UIBase {
public:
    class TeamInfo : public UIBase {
    public:
        void Apply(const Today::TeamDetailInfo& detail, const Today::TeamInfo& club, float predictRate);

    private:
        void ApplyNearestRecords(const Today::TeamDetailInfo& detail, int teamGroupTID);

        Ref<UnitTeamUI> unit_Team;
        Ref<Text> label_PitcherInfo, label_WDL, label_AVG, label_ERA, label_PredictRate;
        std::vector<Ref<Image>> sprite_NearestRecord;  // the latest last
        Ref<Slider> slider_PredictGauge;

        FIELDS(UIBase, unit_Team, label_PitcherInfo, label_WDL, label_AVG, label_ERA, label_PredictRate,
               sprite_NearestRecord, slider_PredictGauge)
    };

    static void Open(const std::string& gameKey, Action<const std::string&> onPlay);
    static void Close();
    static std::string OpenGame();  // its key; empty while the box is closed

    void OnBackKey() override;

private:
    void Apply(const std::string& gameKey);
    void ApplySimulation();
    void OnClose();
    void OnClickRosterList();
    void OnClickPlay();
    void OnClickSimulation();
    void OnSimulation();

    Ref<Text> label_MatchTime, text_ButtonName;
    Ref<TeamInfo> away, home;
    Ref<SceneObject> predictStateGroup;
    Ref<class TodayMatchPredictDetailScoreBoardUI> scoreBoardUI;
    Ref<Button> button_Simulation;
    std::string gameKey;
    Action<const std::string&> onPlay;

    FIELDS(UIBase, label_MatchTime, text_ButtonName, away, home, predictStateGroup, scoreBoardUI, button_Simulation)
    METHODS(OnClose, OnClickRosterList, OnClickPlay, OnClickSimulation)
};

// Runs by innings as far as the game is, and the runs, hits, errors and walks of both clubs.
class TodayMatchPredictDetailScoreBoardUI : public UIBase {
public:
    void Apply(const Today::MatchDetailInfo& detail, const Today::MatchInfo& match);

private:
    std::vector<Ref<SimulationScoreBoardInningUI>> items;
    Ref<SimulationScoreBoardInningUI> runs, hits, errors, ballFours;
    Ref<Text> text_Inning, text_AwayTeamName, text_HomeTeamName;

    FIELDS(UIBase, items, runs, hits, errors, ballFours, text_Inning, text_AwayTeamName, text_HomeTeamName)
};
