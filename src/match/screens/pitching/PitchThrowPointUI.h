#pragma once
#include <optional>

#include "cards/PlayerPitchStat.h"
#include "match/data/TurnRecords.h"
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class CanvasGroup;
class Image;

// The pitcher's aim on the strike zone: a ring as wide as he strays there, arrows for the break of his pitch, and the
// spot that the catcher asks for.
class PitchThrowPointUI : public StatePanel {
public:
    void Refresh(Vec2 aim);  // from the middle of the zone, in units of the interface
    void Reposition();       // onto the zone, wherever the camera has it
    void SetCatcherLead(PitchType slot, Vec2 atPlate);
    void DropCatcherLead();
    void ExplainLead(bool isShown);  // in words, where they have room
    virtual void OnSelectedPitchType(PitchType slot);
    Vec2 pitchingPosition() const { return pitchPosition; }  // in the plate's plane

    void OnUpdate(State state) override;

    struct BallMovement : Record {
        Ref<SceneObject> object_Group;
        std::vector<Ref<Image>> img_Arrows;

        void Set(int count) const;

        FIELDS(Record, object_Group, img_Arrows)
    };

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;
    void BeginAiming();
    void ShowLead(bool isShown);
    void Turn(const Ref<LayoutRect>& part, float degrees) const;

    Ref<LayoutRect> object_catcherLead, rct_pitchPoint, img_pitcherTension;
    BallMovement object_movement;
    Vec2 pitchPosition{0};
    bool isRefresh = false;  // the stick moves the aim

private:
    void TrackAim();

    Ref<LayoutRect> rct_Outside;      // says that the catcher means it, when he asks for a ball
    std::optional<Vec2> catcherLead;  // kept in the plate's plane, since the camera may still move
    bool isOnLead = false;

    FIELDS(StatePanel, rct_Outside, object_catcherLead, rct_pitchPoint, img_pitcherTension, object_movement)
};

// In the second way to pitch a needle swings over a dial once the aim is taken, the faster the less he controls it.
class PitchThrowPointUI_v2 : public PitchThrowPointUI {
public:
    // With the needle stopped so many seconds before or after it stands in the middle
    static Match::PitchRelease ReleaseAfter(float seconds, Vec2 aim);

    void SetReleaseUIInfo(Vec3 hand, float degrees);
    Match::PitchRelease StopNeedle();  // where he sees it
    void OnSelectedPitchType(PitchType slot) override;

    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void SetSector(const Ref<Image>& sector, float degrees) const;
    void SwingNeedle(float seconds);
    static float NeedleSpeed(Vec2 aim);                   // in degrees a second
    static Match::PitchRelease ReleaseAt(float degrees);  // off the middle

    Ref<LayoutRect> rct_pitchRelease, img_pitcher_release_indicator;
    Ref<CanvasGroup> group_Dial;
    Ref<Image> img_pitcher_release_bad, img_pitcher_release_normal, img_pitcher_release_good,
        img_pitcher_release_perfect;
    Vec3 ReleaseUIPosition{0};
    float ReleaseUIAngle = 0;
    float releaseRotateAngle = 0, needleWay = 1;

    FIELDS(PitchThrowPointUI, rct_pitchRelease, img_pitcher_release_indicator, group_Dial, img_pitcher_release_bad,
           img_pitcher_release_normal, img_pitcher_release_good, img_pitcher_release_perfect)
};
