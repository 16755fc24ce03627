#pragma once
#include "ui/UIBase.h"

class SeasonOutcomeUI;
class Text;
class UnitCardUI;
class UnitPlayerUI;
class UnitRecordUI;
class UnitTeamUI;

// The most valuable player of the pennant race, or of the champion's post-season, with his figures.
class SeasonSeriesResultMVPUI : public UIBase {
public:
    void Apply(bool isPostSeason);

private:
    Ref<Text> text_Title;
    Ref<UnitCardUI> cardUI;
    Ref<UnitPlayerUI> unit_Player;
    Ref<UnitTeamUI> unit_Team;
    Ref<UnitRecordUI> unit_Records;
    Ref<SeasonOutcomeUI> outcomeUI;
    Ref<SceneObject> go_Winner;

    FIELDS(UIBase, text_Title, cardUI, unit_Player, unit_Team, unit_Records, outcomeUI, go_Winner)
};
