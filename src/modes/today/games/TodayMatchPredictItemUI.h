#pragma once
#include <string>

#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Slider;
class Text;
class UnitChoiceUI;
class UnitTeamUI;
namespace Today {
struct MatchInfo;
struct TeamInfo;
}  // namespace Today

// One of today's games. The player says which club wins it, and takes it back with the same button.
class TodayMatchPredictItemUI : public UIBase {
public:
    class TeamInfo : public UIBase {
    public:
        void Apply(const Today::TeamInfo& team, float predictRate);
        // hintsAtIt: nobody was called yet, and still can be.
        void Choose(bool isPredicted, bool isEnabled, bool hintsAtIt);

        Ref<UnitChoiceUI> choice;

    private:
        Ref<UnitTeamUI> unit_Team;
        Ref<Text> label_StartPitcher, label_PredictRate;
        Ref<Slider> slider_PredictRate;
        Ref<SceneObject> eff;

        FIELDS(UIBase, choice, unit_Team, label_StartPitcher, label_PredictRate, slider_PredictRate, eff)
    };

    void Apply(const Today::MatchInfo& match, int predictTeamTID, bool isPredictable);

    Action<const std::string&, int> onPredict;  // the game's key, and the team; 0 takes it back
    Action<const std::string&> onDetailInfo;

private:
    void Predict(int teamTID);
    void ShowPrediction();
    void OnClickDetailInfo() { onDetailInfo(gameKey); }

    Ref<TeamInfo> away, home;
    Ref<Text> label_matchTime;
    Ref<SceneObject> nonCancelGroup, cancelGroup;
    std::string gameKey;
    int awayTeamTID = 0, homeTeamTID = 0, predicted = 0;
    bool isPredictable = false;

    FIELDS(UIBase, away, home, label_matchTime, nonCancelGroup, cancelGroup)
    METHODS(OnClickDetailInfo)
};
