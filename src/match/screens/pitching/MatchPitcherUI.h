#pragma once
#include "match/data/TurnRecords.h"
#include "match/screens/GameStateUI.h"

class BallCompetenceUI;
class FormationUI;
class HotColdZoneUI;
class JoyStickUI;
class PitchThrowPointUI;
class PitchThrowPointUI_v2;
class PitcherControlBase;
class PitcherThrowGaugeUI;
class StrikeZoneUI;

// Where the user pitches: he picks a pitch, aims it with the stick or takes the catcher's call, and lets it go.
// How he lets it go is what the two schemes differ in.
class PitchingScreen : public StateScreen {
public:
    NESTED_ENUM(Slot, Joystick, StrikeZone, Competence, ControlButton, PitchingPoint, BallPicker, HotColdZone,
                MissionGamePlay, PitchAim, PitcherThrowGauge, Formation, Max)

    // The options say: the catcher calls the pitches, or no longer.
    static inline Action<bool> onCatcherLeadOption;

    void OnEnter(State state) override;

    virtual void OnPitchPress() {}
    virtual void OnPitchRelease() {}
    virtual void OnTimeUp() {}  // in a duel his time to decide has run out
    void OnBalls();
    void OnCatcherLead(bool isOn);
    void ShowPitchLog(bool isOn);

    Ref<StrikeZoneUI> strikeZoneUI;
    Ref<PitcherControlBase> pitcherControlUI;

protected:
    bool IsShownIn(State state) const override;
    void OnFrame() override;

    void LoadZone();
    void Connect();  // once all panels are loaded
    virtual void Prepare(State state) {}
    virtual float stickGain() const { return 1; }
    void Pitch(Match::PitchRelease release, bool toRelease = false);
    static bool IsIn(State state);

    Ref<PitchThrowPointUI> pitchThrowPointUI;

private:
    void OnSelectPitch();
    void OnCamChange();

    Ref<JoyStickUI> joystickUI;
    Ref<BallCompetenceUI> competenceUI;
    Ref<HotColdZoneUI> hotColdZoneUI;
    Ref<FormationUI> formationUI;

    FIELDS(StateScreen)
};

// One press throws the pitch; or, if he times the release himself, he holds the button while a gauge runs.
class MatchPitcherUI : public PitchingScreen {
public:
    void Init() override;
    void OnPitchPress() override;
    void OnPitchRelease() override;
    void OnTimeUp() override { OnPitch(Match::PitchRelease::Normal); }
    void OnAutoRelease(bool isAuto);

protected:
    void Prepare(State state) override;
    float stickGain() const override;

private:
    void OnPitch(Match::PitchRelease release) { Pitch(release); }

    Ref<PitcherThrowGaugeUI> pitcherThrowGaugeUI;

    FIELDS(PitchingScreen)
};

// A first press takes the aim, a second stops the needle.
class MatchPitcherUI_v2 : public PitchingScreen {
public:
    void Init() override;
    void OnPitchPress() override;
    void OnTimeUp() override { OnPitchPress(); }

protected:
    void Prepare(State state) override;

private:
    Ref<PitchThrowPointUI_v2> needleUI;

    FIELDS(PitchingScreen)
};
