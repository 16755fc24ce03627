#pragma once
#include "facts/match/DataManager.h"
#include "match/results/MatchStartUI.h"

class MatchResultSceneUI;

// The screens before and after a match, with simulated games and made-up rewards: tools/gallery results.
class GalleryResults : public Component {
public:
    static Shared<Match::DataManager> PlayOut(int game,
                                              Match::GameSubMode subMode);  // one of the league's; he is at home

private:
    void ShowCard(int matchType);
    void ShowQuick() { ShowResult(Play(Match::GameSubMode::Quick_AI)); }
    void ShowDraw();
    void ShowSeason() { ShowResult(Play(Match::GameSubMode::MyClub_Season)); }
    void ShowVersus();
    void ShowPlacement();
    void ShowTryout();
    void ShowLevelUp();
    void ShowHighestLevel();
    void ShowTieBreak();
    void OpenLevelMatch();
    void OpenSeasonReward();
    void OpenMissions();
    void OpenRecords();
    void OpenStatistics();

    Shared<Match::DataManager> Play(Match::GameSubMode subMode) { return PlayOut(games++, subMode); }
    Shared<Match::DataManager> PlayDraw();
    void ShowResult(const Shared<Match::DataManager>& match, int64_t expBefore = 20);
    void ShowMenu();

    Ref<SceneObject> go_Menu, go_Screen;
    Ref<MatchResultSceneUI> ui_Result;
    int games = 0;

    FIELDS(Component, go_Menu, go_Screen, ui_Result)
    METHODS(ShowCard, ShowQuick, ShowDraw, ShowSeason, ShowVersus, ShowPlacement, ShowTryout, ShowLevelUp,
            ShowHighestLevel, ShowTieBreak, OpenLevelMatch, OpenSeasonReward, OpenMissions, OpenRecords, OpenStatistics)
};
