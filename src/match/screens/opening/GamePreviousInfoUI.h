#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class Text;
class UnitTeamUI;

namespace Match {
class Team;
struct RecentRecordData;
}  // namespace Match

// How both teams have done lately.
class GamePreviousInfoUI : public StatePanel {
public:
    struct GamePrevInfoListItem : Record {
        Ref<SceneObject> goInfoGroup, goEmptyGroup;
        Ref<Text> txtResult, txtAwayScore, txtHomeScore;
        Ref<UnitTeamUI> unitAwayTeam, unitHomeTeam;

        void Apply(const Match::RecentRecordData* game) const;
        FIELDS(Record, goInfoGroup, goEmptyGroup, txtResult, txtAwayScore, txtHomeScore, unitAwayTeam, unitHomeTeam)
    };
    struct TeamGroup : Record {
        Ref<Text> txtUserName, txtPrevTotal;
        Ref<UnitTeamUI> unitTeam;
        std::vector<GamePrevInfoListItem> listItems;

        void Apply(const Match::Team& team, const std::vector<Match::RecentRecordData>& games) const;
        FIELDS(Record, txtUserName, txtPrevTotal, unitTeam, listItems)
    };

protected:
    bool IsShownIn(State state) const override { return state == State::PreviousInfo; }
    void Apply(State state) override;

private:
    TeamGroup uiAwayTeam, uiHomeTeam;

    FIELDS(StatePanel, uiAwayTeam, uiHomeTeam)
};
