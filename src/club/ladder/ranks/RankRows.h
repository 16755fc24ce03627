#pragma once
#include "facts/ladder/LadderHistory.h"
#include "facts/ladder/LadderType.h"
#include "ui/UIBase.h"

class Image;
class Text;
class ToolTipUI;
class UnitItemUI;
struct MyClubVersusWeeklyResultGradeData;

// A club in one of the weekly rankings.
class MyClubVersusUserRankListItemUI : public UIBase {
public:
    void Apply(int index, MyClub::LadderType type, MyClub::LadderRankType rankType,
               const MyClub::LadderUserRank::User& user);
    static std::string ValueText(MyClub::LadderRankType rankType, int value);  // "1,284 points"

private:
    void OnClickLineup();

    Ref<SceneObject> go_Stripe, group_My, image_Mark;
    Ref<Text> text_Rank, text_Name, text_Point;
    Ref<Image> image_Rank, image_Emblem;
    Ref<UnitItemUI> uiReward;
    Ref<ToolTipUI> toolTipRc;
    int accountID = 0;

    FIELDS(UIBase, go_Stripe, group_My, image_Mark, text_Rank, text_Name, text_Point, image_Rank, image_Emblem,
           uiReward, toolTipRc)
    METHODS(OnClickLineup)
};

// A grade, and what it pays when the week ends.
class MyClubVersusGradeListItemUI : public UIBase {
public:
    void Apply_Grade(int index, bool isMy, const MyClubVersusWeeklyResultGradeData& prize);

private:
    Ref<SceneObject> go_Stripe, group_My;
    Ref<Image> image_Grade;
    Ref<Text> text_Rank, text_Desc;
    Ref<UnitItemUI> uiReward;
    Ref<ToolTipUI> toolTipRc;

    FIELDS(UIBase, go_Stripe, group_My, image_Grade, text_Rank, text_Desc, uiReward, toolTipRc)
};
