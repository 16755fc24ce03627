#pragma once
#include "ui/UIBase.h"

class Image;
class Text;
class Toggle;
class UserInfoPlayBoardRecordUI;

// Where a team stands in the league, and on which of its levels.
class UserInfoPlayBoardLeagueInfoUI : public UIBase {
public:
    struct League {
        int teamTID = 0, overall = 0;
        int leagueSeries = 0;  // below 1 there is no team
        int leagueLevel = 0, rank = 0;
        int win = 0, lose = 0, draw = 0;
    };

    void Apply(const League& league);

private:
    Ref<Image> imgGrade;
    Ref<Text> txtGrade, txtRank;
    std::vector<Ref<Toggle>> toggle_Levels;
    Ref<UserInfoPlayBoardRecordUI> recordUI;

    FIELDS(UIBase, imgGrade, txtGrade, txtRank, toggle_Levels, recordUI)
};
