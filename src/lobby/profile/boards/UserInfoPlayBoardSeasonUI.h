#pragma once
#include "facts/lobby/DashBoardManager.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UserInfoPlayBoardRecordUI;

// How far a club is in its season.
class UserInfoPlayBoardSeasonUI : public UIBase {
public:
    void Apply(const DashBoardManager::Season& season);

private:
    Ref<SceneObject> activeGroup, txtDefault;  // with a season, and without
    Ref<Image> imgGrade;
    Ref<Text> txtRound, txtRank;
    Ref<UserInfoPlayBoardRecordUI> recordUI;

    FIELDS(UIBase, activeGroup, txtDefault, imgGrade, txtRound, txtRank, recordUI)
};
