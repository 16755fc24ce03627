#pragma once
#include "club/versus/Versus.h"
#include "lobby/panels/MainMenuPanelUI.h"
#include "lobby/panels/MainMenuVersusProgressUnitUI.h"
#include "runtime/object/Record.h"

class FlipBookTrigger;
class Image;
class MainMenuModeBtnUI;
class MainMenuModeInfoUI;
class MyClubManager;
class RawImage;
class Slider;
class Text;
struct TeamResourceData;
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
        void SetOverall(int overall, const TeamResourceData& pictures);

        std::vector<Ref<Image>> image_Dight;  // ones, tens
        Ref<RawImage> image_PlayerSkin_Back, image_PlayerSkin_Front, image_BgSkin;
        Ref<RawImage> image_Line_Back, image_Line_Middle, image_Line_Front;

        FIELDS(Record, image_Dight, image_PlayerSkin_Back, image_PlayerSkin_Front, image_BgSkin, image_Line_Back,
               image_Line_Middle, image_Line_Front)
    };

    class Versus : public Record {
    public:
        void Set(MyClub::VersusType newType) { versusType = newType, Refresh(); }
        void Refresh();

    private:
        Ref<SceneObject> case_Batch, case_Main;  // while it plays its first matches there, and afterwards
        ProgressRow batchProgressUnitUIs, mainProgressUnitUIs;
        Ref<Text> text_Ranking;
        MyClub::VersusType versusType = MyClub::VersusType::Action;

        FIELDS(Record, case_Batch, case_Main, batchProgressUnitUIs, mainProgressUnitUIs, text_Ranking)
    };

    class Season : public Record {
    public:
        void Set(const MyClubManager& club);

    private:
        void SetProgress(const Net::MyClubBriefSeasonInfo& info, int gameCount);

        Ref<Text> text_SeasonLevel, text_SeasonProgress;
        Ref<Image> image_LevelEmblem;
        Ref<SceneObject> group_ValidSeason, group_EmptySeason;
        Ref<Slider> case_PennantRace;
        Ref<SceneObject> case_WildCard, case_SemiNPlayoff, case_Series;
        ProgressRow playoffProgressUnitUIs, wildCardProgressUnitUIs, seriesProgressUnitUIs;

        FIELDS(Record, text_SeasonLevel, text_SeasonProgress, image_LevelEmblem, group_ValidSeason, group_EmptySeason,
               case_PennantRace, case_WildCard, case_SemiNPlayoff, case_Series, playoffProgressUnitUIs,
               wildCardProgressUnitUIs, seriesProgressUnitUIs)
    };

    void Set(Action<> onClick) override;
    void Refresh();

private:
    void SetLadders();
    void ShowRankers(int tab);

    Ref<FlipBookTrigger> flipBookTrigger;
    Ref<SceneObject> group_Empty, group_Valid;
    Team team;
    Skin skin;
    Versus action, highlight;
    Season season;
    std::vector<Ref<MainMenuModeBtnUI>> ladderUIs;
    Ref<MainMenuModeInfoUI> modeInfoUI;  // who is best on them

    FIELDS(MainMenuPanelUI::Panel, flipBookTrigger, group_Empty, group_Valid, team, skin, action, highlight, season,
           ladderUIs, modeInfoUI)
};
