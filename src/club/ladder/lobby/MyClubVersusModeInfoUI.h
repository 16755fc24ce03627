#pragma once
#include "facts/ladder/Ladders.h"
#include "facts/season/awards/AwardRace.h"
#include "ui/UIBase.h"

class Button;
class Image;
class PageSnap;
class Text;
class Toggle;

// A line of a short ranking: who, how much where that is told, and whose player he is among those of all clubs.
class VersusRankingLineUI : public Component {
public:
    void Apply(int ranking, std::string_view name, std::string_view value, std::string_view club = "");

private:
    Ref<Text> text_RankingNum, text_UserName, text_Count, text_Club;

    FIELDS(Component, text_RankingNum, text_UserName, text_Count, text_Club)
};

// A ladder at a glance, for any screen that wants to show one: the player's standing, and pages with its best clubs,
// his own best players, and the best players of all clubs.
class MyClubVersusModeInfoUI : public UIBase {
public:
    void Apply(const MyClub::LadderInfo& ladder, bool isPlacement);

    void HideStart();  // where another button begins the match

    Action<int> onClickRecord;  // the tab of the records that the page leads to
    Action<MyClub::LadderType> onClickRank;
    MyClub::LadderTopRank pitcherWins, homeruns;  // of all clubs

private:
    using Lines = std::vector<Ref<VersusRankingLineUI>>;

    void ShowStanding();
    void ShowPages();
    static void ShowLeaders(const Lines& lines, const std::vector<MyClub::Season::Leader>& leaders);
    void OnClickRecord();

    Ref<Image> image_Grade;
    Ref<Text> text_Grade, text_Point, text_Rank, text_PlacementInfo, text_TeamRecord;
    Ref<SceneObject> group_MainPage, group_PlacementPage, text_HighlightDesc, group_Innings;
    Ref<Button> button_Ready;
    std::vector<Ref<Toggle>> ui_Innings;
    Ref<PageSnap> recordScrollSnap;
    std::vector<Ref<SceneObject>> exceptionPagesInPlacement;
    Lines userRankingUIs, pitcherRankingUIs, batterRankingUIs, pitcherWinningRankingUIs, homerunRankingUIs;
    const MyClub::LadderInfo* ladderInfo = nullptr;  // the club's, so it outlives the panel
    bool isPlacement = false;

    FIELDS(UIBase, image_Grade, text_Grade, text_Point, text_Rank, text_PlacementInfo, text_TeamRecord, group_MainPage,
           group_PlacementPage, text_HighlightDesc, group_Innings, button_Ready, ui_Innings, recordScrollSnap,
           exceptionPagesInPlacement, userRankingUIs, pitcherRankingUIs, batterRankingUIs, pitcherWinningRankingUIs,
           homerunRankingUIs)
    METHODS(OnClickRecord)
};
