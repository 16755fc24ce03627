#pragma once
#include "match/screens/batting/BatterControlUI.h"
#include "match/screens/batting/BatterMarks.h"
#include "match/screens/controls/JoyStickUI.h"
#include "match/screens/controls/ZonePanels.h"

// What the user bats with, in either scheme of controls. It takes the stick to the bat and the box, or lets the bat
// follow the pitch by itself.
class MatchBatterUI : public StateScreen {
public:
    NESTED_ENUM(MatchUI, Joystick, StrikeZone, Competence, HotColdZone, ControlButton, BattingPoint, Prediction,
                BallPicker, MissionGamePlay, TimingContact, Max)

    void Init() override;
    void OnEnter(State state) override;
    void OnUpdate(State state) override;

    void AimBat(double seenTime);  // tells the match where the bat is, on the screen that shows that game time
    void OnAutoContact();          // he has chosen another way of aiming
    void ShowPitchLog(bool isOpen);

    Ref<JoyStickUI> joystickUI;
    Ref<StrikeZoneUI> strikeZoneUI;
    Ref<GuessHitUI> predictionUI;
    Ref<BatterIndicatorUI> batterIndicatorUI;

protected:
    bool IsShownIn(State state) const override;
    void OnFrame() override;

private:
    float stickGain() const;
    void OnAim(Vec2 aim);
    void TrackPitch(double seenTime);

    Ref<BallCompetenceUI> competenceUI;
    Ref<HotColdZoneUI> hotColdZoneUI;
    Ref<BatterControlUI> controlButtonUI;

    FIELDS(StateScreen)
};
