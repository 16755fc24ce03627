#pragma once
#include "facts/ladder/Ladders.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UserInfoPlayBoardRecordUI;

// Where a club stands on one ladder.
class UserInfoPlayBoardVersusUI : public UIBase {
public:
    void Apply(const MyClub::LadderInfo& ladder);

private:
    Ref<SceneObject> activeGroup, txtDefault;  // with a rank, and without
    Ref<Image> imgGrade;
    Ref<Text> txtPoint, txtRank;
    Ref<UserInfoPlayBoardRecordUI> recordUI;

    FIELDS(UIBase, activeGroup, txtDefault, imgGrade, txtPoint, txtRank, recordUI)
};
