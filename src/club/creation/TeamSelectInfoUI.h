#pragma once
#include "club/creation/TeamSelect.h"
#include "ui/UIBase.h"

class Image;
class Slider;
class Text;
class TweenValue;
class UnitTeamUI;

// The team in the middle of the carousel: its colours and stars, its history and its strength.
class TeamSelectInfoUI : public UIBase {
public:
    class OverallUI : public Component {
    public:
        void Apply(int overall, bool countsUp);

    private:
        void Show(float overall, float rate);

        Ref<Text> label_Overall;
        Ref<Slider> slider;
        Ref<TweenValue> tweener;

        FIELDS(Component, label_Overall, slider, tweener)
    };

    void Apply(const TeamSelect::TeamBase& team);

private:
    void ApplySlider(const std::optional<TeamOverallData>& overall);
    void ApplyTeamResc(int teamTID);
    void ApplyTeamUnit(int teamGroupTID);

    Ref<UnitTeamUI> unitTeamUI;
    Ref<Text> label_Since, label_WinCount;
    Ref<Image> sprite_Effect, imgMainBG, imgBatter, imgPitcher;
    Ref<OverallUI> uiOverallPitcher, uiOverallBatter;
    bool isLoaded = false;  // the figures count up only once

    FIELDS(UIBase, unitTeamUI, label_Since, label_WinCount, sprite_Effect, imgMainBG, imgBatter, imgPitcher,
           uiOverallPitcher, uiOverallBatter)
};
