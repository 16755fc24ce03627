#pragma once
#include "facts/ladder/Ladders.h"
#include "lobby/panels/MainMenuPanelUI.h"
#include "lobby/panels/MainMenuVersusProgressUnitUI.h"
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"

class Image;
class MainMenuModeBtnUI;
class MyClubManager;
class RawImage;
class Slider;
class Text;
class TweenValue;
class UILabel;
struct Sprite;
namespace Net {
struct MyClubBriefSeasonInfo;
}

// The player's club: its name and stars, where it stands on both ladders, and its season.
class MainMenuPanelUI::MyClubPanel : public MainMenuPanelUI::Panel {
public:
    using ProgressRow = MainMenuVersusProgressUnitUI::Row;

    class Team : public Record {
    public:
        void Set(const MyClubManager& club);

    private:
        Ref<Text> text_TeamName;

        FIELDS(Record, text_TeamName)
    };

    class Skin : public Record {
    public:
        void Set(const MyClubManager& club);

    private:
        void SetOverall(int overall);
        void ShowOverall(float overall);

        std::vector<Ref<Image>> image_Dight;  // ones, tens
        Ref<RawImage> image_PlayerSkin_Back, image_PlayerSkin_Front, image_BgSkin;
        Ref<RawImage> image_Line_Back, image_Line_Middle, image_Line_Front;
        Ref<TweenValue> counter;
        std::vector<Shared<Sprite>> digits;  // of the club, 0 to 9
        int shownOverall = 0;

        FIELDS(Record, image_Dight, image_PlayerSkin_Back, image_PlayerSkin_Front, image_BgSkin, image_Line_Back,
               image_Line_Middle, image_Line_Front, counter)
    };

    class Versus : public Component {
    public:
        void Set(MyClub::LadderType newType, Action<> onClick);
        void Refresh();

    private:
        Ref<MainMenuModeBtnUI> button;
        Ref<SceneObject> case_Batch, case_Main;  // while it plays its first matches there, and afterwards
        ProgressRow batchProgressUnitUIs, mainProgressUnitUIs;
        Ref<Text> text_Ranking;
        Ref<Image> image_Grade;
        MyClub::LadderType ladderType = MyClub::LadderType::Action;

        FIELDS(Component, button, case_Batch, case_Main, batchProgressUnitUIs, mainProgressUnitUIs, text_Ranking,
               image_Grade)
    };

    class Season : public Record {
    public:
        void Set(const MyClubManager& club);

    private:
        void TellLast(const Net::MyClubBriefSeasonInfo& info);
        void SetProgress(const Net::MyClubBriefSeasonInfo& info, int gameCount);
        void Fill(float share);

        Ref<Text> text_SeasonLevel, text_SeasonProgress, text_SeriesStanding;
        Ref<SceneObject> go_PostSeason;  // while the title is at stake
        Ref<Image> image_LevelEmblem;
        Ref<SceneObject> group_ValidSeason, group_EmptySeason;
        Ref<UILabel> text_LastPlace;
        Ref<Text> text_NextSeason;
        Ref<Slider> case_PennantRace;
        Ref<TweenValue> counter;
        Ref<SceneObject> case_WildCard, case_SemiNPlayoff, case_Series;
        ProgressRow playoffProgressUnitUIs, wildCardProgressUnitUIs, seriesProgressUnitUIs;

        FIELDS(Record, text_SeasonLevel, text_SeasonProgress, text_SeriesStanding, go_PostSeason, image_LevelEmblem,
               group_ValidSeason, group_EmptySeason, text_LastPlace, text_NextSeason, case_PennantRace, counter,
               case_WildCard, case_SemiNPlayoff, case_Series, playoffProgressUnitUIs, wildCardProgressUnitUIs,
               seriesProgressUnitUIs)
    };

    void Set(Action<> onClick) override;
    void Refresh();

    Action<int> onLadder;  // 0 is action, 1 highlight

private:
    static constexpr float countSeconds = 0.5f;

    Ref<SceneObject> group_Empty, group_Valid;
    Ref<SceneObject> go_Found;  // its lock takes its place
    Team team;
    Skin skin;
    Ref<Versus> action, highlight;
    Season season;

    FIELDS(MainMenuPanelUI::Panel, group_Empty, group_Valid, go_Found, team, skin, action, highlight, season)
};
