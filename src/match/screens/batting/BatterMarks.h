#pragma once
#include "match/data/TurnRecords.h"
#include "match/screens/GameStateUI.h"

class Graphic;
class Panel;

// A mark of the batter's in the plate's upright plane. It keeps its place there when the camera changes.
class AimedMark : public StatePanel {
public:
    void Refresh(Vec2 aim);          // so far from the middle of the zone, in units of the interface; at 0 it rests
    void SetPosition(Vec2 atPlate);  // where it rests
    Vec2 position() const { return place; }  // at the plate

protected:
    void OnLateFrame() override;
    virtual void Fit() {}  // takes its size from the camera

private:
    Vec2 rest{0}, place{0};

    FIELDS(StatePanel)
};

// The bat: where the swing will go.
class BatterIndicatorUI : public AimedMark {
public:
    void OnEnter(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Fit() override;

private:
    Ref<Graphic> img_Bat;

    FIELDS(AimedMark, img_Bat)
};

// The circle in which he expects the pitch. It counts as it lies when he says that he is ready.
class GuessHitUI : public AimedMark {
public:
    void OnEnter(State state) override;
    void Rest();  // in the middle, or where this pitcher might well throw

protected:
    bool IsShownIn(State state) const override;
    void Apply(State) override { Rest(); }
    void Fit() override;

    FIELDS(AimedMark)
};

// A mark on the target of a pitch that can be read, and a ring around it. It has closed when it is time to swing.
class TimingContactUI : public StatePanel {
public:
    static bool CanBeRead(const Match::PitchInfo& pitch);

    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void SetRing(float size);

    Ref<LayoutRect> go_PitchPoint, img_Center;
    Ref<Panel> img_Scale;
    Ref<SceneObject> go_Now;  // lights up while it is closed

    FIELDS(StatePanel, go_PitchPoint, img_Center, img_Scale, go_Now)
};
