#pragma once
#include <span>

#include "facts/ladder/BriefLadderInfo.h"
#include "facts/ladder/PlacementMatch.h"
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Button;
class Image;
class Slider;
class Text;
class Toggle;
class UILabel;
class UISprite;

// The panels of a ladder's lobby. While the club is being placed each has another face.
namespace VersusLobby {
class LobbyPanel : public Component {
protected:
    void ShowFace(bool isPlacement) const;

    Ref<SceneObject> group_Main, group_Batch;

    FIELDS(Component, group_Main, group_Batch)
};

// A match as a mark: won, lost, drawn, or not played yet.
class RecordUnit : public Component {
public:
    static constexpr int notPlayed = -1;
    void Apply(int result);

private:
    Ref<SceneObject> case_Win, case_Lose, case_Draw, case_Empty;
    Ref<Text> text_Result;

    FIELDS(Component, case_Win, case_Lose, case_Draw, case_Empty, text_Result)
};

// The grade, the way to the next, how the last matches went, and how long the season has to go.
class StatusPanel : public LobbyPanel {
public:
    void OnFrame() override;
    void Apply(const MyClub::LadderInfo& ladder, int seasonNo, const MyClub::PlacementMatch& placement);
    static float Progress(const MyClub::LadderInfo& ladder);  // from the grade's first point to the next grade's

    Action<> onSeasonOver;

private:
    void ShowGrade(const MyClub::LadderInfo& ladder);
    void ShowTimeLeft();

    Ref<Text> text_Remain, text_Season, text_Grade, text_Point, text_Require, text_State, text_Round;
    Ref<Image> image_Grade;
    Ref<SceneObject> image_ActionIcon, image_HighlightIcon, group_RecentProgress;
    Ref<Slider> slider_Grade;
    std::vector<Ref<RecordUnit>> mainRecordUnits, batchRecordUnits;
    Countdown season;

    FIELDS(LobbyPanel, text_Remain, text_Season, text_Grade, text_Point, text_Require, text_State, text_Round,
           image_Grade, image_ActionIcon, image_HighlightIcon, group_RecentProgress, slider_Grade, mainRecordUnits,
           batchRecordUnits)
};

// What the club has won and lost this season.
class RecordPanel : public LobbyPanel {
public:
    void Apply(const MyClub::LadderRecord& record, bool isPlacement);

private:
    Ref<Slider> slider_Rate;
    Ref<Text> text_Rate, text_Record_Win, text_Record_Draw, text_Record_Lose, text_Forfeit;

    FIELDS(LobbyPanel, slider_Rate, text_Rate, text_Record_Win, text_Record_Draw, text_Record_Lose, text_Forfeit)
};

// How long the next match may be: on the action ladder the player ticks what he takes.
class InningPanel : public LobbyPanel {
public:
    void Apply(MyClub::LadderType type, bool isPlacement);
    std::vector<uint8_t> selInnings() const;  // rows of MyClubVersusKindInningTBL
    bool isReady() const { return !isChoosing || !selInnings().empty(); }

    Action<bool> onRefresh;

private:
    void OnCheck() { onRefresh(isReady()); }

    Ref<SceneObject> case_Action, case_Highlight;
    std::vector<Ref<Toggle>> inningUnits;
    std::vector<int> lstUseInning;  // whose row each of them is
    bool isChoosing = false;

    FIELDS(LobbyPanel, case_Action, case_Highlight, inningUnits)
    METHODS(OnCheck)
};

class TopRankUnit : public Component {
public:
    void Apply(int place, const Net::BriefLadderInfo::RankInfo* ranker);  // none: nobody holds the place

private:
    void OnClickLineup();

    Ref<SceneObject> case_Main, case_Empty, image_My, image_Mark;
    Ref<Image> image_Emblem;
    Ref<Text> text_UserName, text_Point;
    int accountID = 0;

    FIELDS(Component, case_Main, case_Empty, image_My, image_Mark, image_Emblem, text_UserName, text_Point)
    METHODS(OnClickLineup)
};

class NearRankUnit : public Component {
public:
    void Apply(int rank, const MyClub::LadderNearRecord::RecordUnit* unit);  // none: nobody is there

private:
    Ref<SceneObject> image_My, image_Mark;
    Ref<UILabel> text_Rank, text_UserName;
    Ref<Text> text_Point;

    FIELDS(Component, image_My, image_Mark, text_Rank, text_UserName, text_Point)
};

// The three best, and who is just above and below the player.
class RankPanel : public LobbyPanel {
public:
    void Apply(std::span<const Net::BriefLadderInfo::RankInfo> best, const MyClub::LadderNearRecord& near,
               bool isPlacement);

private:
    std::vector<Ref<TopRankUnit>> topRankUnits;
    std::vector<Ref<NearRankUnit>> nearRankUnits;

    FIELDS(LobbyPanel, topRankUnits, nearRankUnits)
};
}  // namespace VersusLobby
