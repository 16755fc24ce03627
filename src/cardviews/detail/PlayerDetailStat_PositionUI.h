#pragma once
#include <array>

#include "cards/PlayerPitchStat.h"
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Image;
class PlayerBase;
class Slider;
class Text;
class Toggle;
class UnitPosStatUI;
class UnitStatSliderUI;

// One of a pitcher's pitches, to choose.
class PlayerDetailStat_PitchUI : public UIBase {
public:
    Action<PlayerPitchStat> onClickToggle;

    void Apply(const PlayerPitchStat& pitch);  // an empty place hides it
    void Choose();

private:
    void OnClickToggle(bool isOn);

    PlayerPitchStat stat;
    bool isQuiet = false;

    Ref<Toggle> toggle;
    Ref<Image> image_Grade, image_Trail;
    Ref<Text> text_Name;

    FIELDS(UIBase, toggle, image_Grade, image_Trail, text_Name)
    METHODS(OnClickToggle)
};

// Where a batter can play and how fast he runs, or which roles a pitcher fills and what he throws.
class PlayerDetailStat_PositionUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card);

private:
    void ShowBatter(const Shared<PlayerBase>& card);
    void ShowPitcher(const Shared<PlayerBase>& card);
    void OnClickPitch(const PlayerPitchStat& pitch);

    Ref<SceneObject> go_Batter, go_Pitcher, go_MainPosition;
    Ref<UnitPosStatUI> uiFieldStat, uiRoleStat;
    Ref<UnitStatSliderUI> uiSpeed;
    std::array<Ref<PlayerDetailStat_PitchUI>, +PitchType::Max> uiPitches;
    Ref<Text> text_MainPosition, text_Pitch, text_Velocity, text_Movement;
    Ref<Slider> slider_Velocity, slider_Movement;

    FIELDS(UIBase, go_Batter, go_Pitcher, go_MainPosition, uiFieldStat, uiRoleStat, uiSpeed, uiPitches,
           text_MainPosition, text_Pitch, text_Velocity, text_Movement, slider_Velocity, slider_Movement)
};
