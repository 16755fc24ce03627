#pragma once
#include "facts/ladder/Ladders.h"
#include "ui/UIBase.h"

class Button;
class Image;
class Text;
class UnitScrollRectUI;

// A match that was played: against whom, how it ended, and what it was worth.
class MyClubVersusRecentMatchSlotUI : public UIBase {
public:
    void Apply(int index, const MyClub::LadderRecentRecord& match);

private:
    Ref<SceneObject> go_Stripe;
    Ref<Image> image_Emblem, image_Result;
    Ref<Text> text_Name, text_Score, text_GetPoint, text_Date;

    FIELDS(UIBase, go_Stripe, image_Emblem, image_Result, text_Name, text_Score, text_GetPoint, text_Date)
};

// A season that is over.
class MyClubVersusTeamRecordListItemUI : public UIBase {
public:
    void Apply(int index, const MyClub::LadderHistory::Season& season);

private:
    Ref<SceneObject> go_Stripe;
    Ref<Text> text_Season;
    std::vector<Ref<Text>> text_Records;

    FIELDS(UIBase, go_Stripe, text_Season, text_Records)
};

// What the club did on a ladder: this season with its matches, or all seasons.
class MyClubVersusRecordTeamUI : public UIBase {
public:
    void OnClickRecord(const MyClub::LadderInfo& ladder);  // begins with this season
    void Refresh();                                        // a page of matches or the totals have come

private:
    void ShowSeason();
    void ShowTotal();
    void OnClickOtherRec();
    void OnClickStep(int step);

    Ref<Text> text_Title, text_Result, text_Page, button_OtherRec;
    std::vector<Ref<Text>> text_Records;
    Ref<SceneObject> uiSeason, uiTotal, go_EmptyRecord, go_NoSeasons, go_Pages;
    Ref<UnitScrollRectUI> scroll_Matches, scroll_Seasons;
    Ref<Button> button_Prev, button_Next;
    const MyClub::LadderInfo* ladderInfo = nullptr;  // the club's, so it outlives the page
    bool isSeason = true;

    FIELDS(UIBase, text_Title, text_Result, text_Page, button_OtherRec, text_Records, uiSeason, uiTotal, go_EmptyRecord,
           go_NoSeasons, go_Pages, scroll_Matches, scroll_Seasons, button_Prev, button_Next)
    METHODS(OnClickOtherRec, OnClickStep)
};
