#pragma once
#include "lobby/profile/UserInfoBoxUI.h"

class Image;
class Text;
class Toggle;
class UserInfoPlayBoardRecordUI;

// Where a team stands in the league, and on which of its levels.
class UserInfoPlayBoardLeagueInfoUI : public UIBase {
public:
    void Apply(const UserInfoBoxUI::SetInfo::League& league);

private:
    Ref<Image> imgGrade;
    Ref<Text> txtGrade, txtRank;
    std::vector<Ref<Toggle>> toggle_Levels;
    Ref<UserInfoPlayBoardRecordUI> recordUI;

    FIELDS(UIBase, imgGrade, txtGrade, txtRank, toggle_Levels, recordUI)
};
