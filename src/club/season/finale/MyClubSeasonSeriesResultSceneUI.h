#pragma once
#include "club/season/finale/SeasonSeriesResultItemUI.h"

namespace MyClub::Season {
class Team;
}

// What the club has won in the pennant race, and where it stands.
class MyClubSeasonSeriesResultPennantUI : public UIBase {
public:
    void Apply();

private:
    void ShowTeamRank();

    Ref<SeasonSeriesResultItemUI> item_Pitcher, item_Batter, item_GoldenGloves, item_MVP, item_TeamRank;

    FIELDS(UIBase, item_Pitcher, item_Batter, item_GoldenGloves, item_MVP, item_TeamRank)
};

// How far it has come in the post-season. A champion is celebrated; all others see what their season was worth.
class MyClubSeasonSeriesResultPostUI : public UIBase {
public:
    void Apply();

protected:
    void OnHidden() override;

private:
    void ShowTeamRank();
    void LookBack(const MyClub::Season::Team& own);
    void LookAhead(int place);

    Ref<SeasonSeriesResultItemUI> item_MVP, item_TeamRank;
    Ref<SceneObject> go_Empty, go_Light, go_Trophy, go_Confetti, go_Season;
    Ref<Text> text_Games, text_Star;
    Ref<UnitCardUI> unit_Star;

    FIELDS(UIBase, item_MVP, item_TeamRank, go_Empty, go_Light, go_Trophy, go_Confetti, go_Season, text_Games,
           text_Star, unit_Star)
};

// Shows the one of the two that has just ended.
class MyClubSeasonSeriesResultSceneUI : public UIBase {
public:
    Action<> onNextSeries;

    void Apply();

private:
    void OnClickNextSeries();

    Ref<MyClubSeasonSeriesResultPennantUI> pennantUI;
    Ref<MyClubSeasonSeriesResultPostUI> postUI;

    FIELDS(UIBase, pennantUI, postUI)
    METHODS(OnClickNextSeries)
};
