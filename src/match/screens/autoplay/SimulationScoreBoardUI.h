#pragma once
#include "match/data/Team.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UILabel;
class UnitTeamUI;

// A column of the line score.
class SimulationScoreBoardInningUI : public UIBase {
public:
    void Apply(int inning);
    void Apply_REC(std::string_view title, int away, int home);
    void Apply_REC(std::string_view title, std::string_view away, std::string_view home);

private:
    Ref<Text> txt_Title;
    Ref<UILabel> txt_Away, txt_Home;
    Ref<SceneObject> goCurrent_A, goCurrent_H;

    FIELDS(UIBase, txt_Title, txt_Away, txt_Home, goCurrent_A, goCurrent_H)
};

class SimulationScoreBoardTeamUI : public UIBase {
public:
    void Apply(const Match::Team& team);

private:
    Ref<UnitTeamUI> unit_Team;
    Ref<Image> spr_Emblem;
    Ref<Text> txt_UserName;

    FIELDS(UIBase, unit_Team, spr_Emblem, txt_UserName)
};

// Runs by innings, and the runs, hits, errors and walks of both sides.
class SimulationScoreBoardUI : public UIBase {
public:
    void Apply();

private:
    std::vector<Ref<SimulationScoreBoardInningUI>> inningUI;
    Ref<SimulationScoreBoardInningUI> runUI, hitUI, errorUI, bbUI;
    Ref<SimulationScoreBoardTeamUI> awayUI, homeUI;

    FIELDS(UIBase, inningUI, runUI, hitUI, errorUI, bbUI, awayUI, homeUI)
};
