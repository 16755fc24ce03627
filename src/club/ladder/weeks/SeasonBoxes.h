#pragma once
#include "facts/ladder/Ladders.h"
#include "ui/UIBase.h"

class Image;
class Text;
class ToolTipUI;
class UnitItemUI;

// One thing that a week pays for, and what the club has won by it.
class MyClubVersusSeasonRewardSlotUI : public Component {
public:
    void ApplyGrade(const MyClub::LadderSeasonReward& season);
    void ApplyRank(MyClub::LadderType type, MyClub::LadderRankType rankType, int rank, int value);

private:
    void ShowPrize(const ItemUnit* prize);

    Ref<Text> text_Point, text_Rank;
    Ref<Image> image_Grade;
    Ref<SceneObject> text_Fail;
    Ref<UnitItemUI> uiItem;
    Ref<ToolTipUI> toolTipRc;

    FIELDS(Component, text_Point, text_Rank, image_Grade, text_Fail, uiItem, toolTipRc)
};

// How a ladder's week ended for the player. The prizes themselves lie in his letters.
class MyClubVersusSeasonRewardBoxUI : public UIBase {
public:
    static void Open(const MyClub::LadderSeasonReward& season, Action<> onClickClose);
    void OnBackKey() override { OnClickClose(); }

private:
    void Apply(const MyClub::LadderSeasonReward& season);
    void OnClickClose();

    Ref<Text> text_SeasonDesc;
    std::vector<Ref<MyClubVersusSeasonRewardSlotUI>> uiSlots;  // the grade, then each LadderRankType
    Action<> onClickClose;

    FIELDS(UIBase, text_SeasonDesc, uiSlots)
    METHODS(OnClickClose)
};

// A grade, large, with a word about it.
class LadderGradeBoxUI : public UIBase {
public:
    void OnBackKey() override { OnClickClose(); }

protected:
    void ShowGrade(const MyClub::LadderInfo& ladder, int gradeText);

    Ref<Image> image_Grade;
    Ref<Text> text_Grade;

private:
    void OnClickClose();

    FIELDS(UIBase, image_Grade, text_Grade)
    METHODS(OnClickClose)
};

// With what the player goes into the new week.
class MyClubVersusSeasonStartBoxUI : public LadderGradeBoxUI {
public:
    static void Open(const MyClub::LadderInfo& ladder);

private:
    Ref<Text> text_GradeDesc;

    FIELDS(LadderGradeBoxUI, text_GradeDesc)
};

// A match has lifted or lowered his grade.
class MyClubVersusSeasonGradeChangeBoxUI : public LadderGradeBoxUI {
public:
    static void Open(const MyClub::LadderInfo& ladder, int gradeDifference);

private:
    Ref<SceneObject> go_Promoted, go_Demoted;

    FIELDS(LadderGradeBoxUI, go_Promoted, go_Demoted)
};
