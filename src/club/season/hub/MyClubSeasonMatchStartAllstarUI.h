#pragma once
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Text;
class UnitCardUI;
class UnitTeamUI;
namespace MyClub::Season {
struct AllStarPlayer;
struct AllStarTeam;
}  // namespace MyClub::Season

// Somebody who was chosen for the all-star game, with the figures that brought him there.
class AllStarRowUI : public UIBase {
public:
    void Apply(const MyClub::Season::AllStarPlayer& star);

private:
    Ref<UnitTeamUI> uiTeam;
    Ref<Text> text_Position, text_Name, text_Figures;
    Ref<SceneObject> image_Own;  // the player's

    FIELDS(UIBase, uiTeam, text_Position, text_Name, text_Figures, image_Own)
};

// The all-star game: both sides with those who begin. The player sees which of his own are among them.
class MyClubSeasonMatchStartAllstarUI : public UIBase {
public:
    class SideUI : public Record {
    public:
        void Apply(const MyClub::Season::AllStarTeam& side, bool isLed) const;

        Ref<UnitTeamUI> unit_Ground, unit_Team;
        Ref<SceneObject> image_MyTeam;
        Ref<Text> text_Chosen;
        std::vector<Ref<AllStarRowUI>> rows;  // the batting order, then the pitcher

        FIELDS(Record, unit_Ground, unit_Team, image_MyTeam, text_Chosen, rows)
    };

    void Apply();

private:
    void ShowPride(const MyClub::Season::AllStarTeam& led);
    void OnClickAway() { ShowSide(0); }
    void OnClickHome() { ShowSide(1); }
    static void ShowSide(size_t side);

    SideUI ui_Away, ui_Home;
    Ref<SceneObject> go_Pride, go_NoPride;  // the first of the player's own, if there is one
    Ref<UnitCardUI> uiCard;
    Ref<Text> text_Name, text_Figures;

    FIELDS(UIBase, ui_Away, ui_Home, go_Pride, go_NoPride, uiCard, text_Name, text_Figures)
    METHODS(OnClickAway, OnClickHome)
};
