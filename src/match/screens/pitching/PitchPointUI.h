#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Shared.h"

class Atlas;
class Image;

// Follows a pitch and marks where it crossed the plate. The worse it was released, the more a batter is shown.
// The batting and the pitching screen each have one.
class PitchPointBase : public StatePanel {
protected:
    bool IsShownIn(State state) const override;
    void SetSprite(const Ref<Image>& image, std::string_view name, bool nativeSize = false) const;
    static void Place(const Ref<Image>& image, Vec2 atPlate);
    static void Follow(const Ref<Image>& image, Vec2 crossing, bool showAll);  // hidden while the ball can't be read
    static const char* VerdictOn(Vec2 crossing);

    Shared<Atlas> atlas;

    FIELDS(StatePanel, atlas)
};

class PitchPointUI : public PitchPointBase {
public:
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void TipOffBatter();

    Ref<Image> img_Picker;
    bool pitchFollow = true;  // for who pitches

    FIELDS(PitchPointBase, img_Picker, pitchFollow)
};

class PitchPointUI_v2 : public PitchPointBase {
public:
    void OnUpdate(State state) override;

protected:
    void Apply(State state) override;

private:
    Ref<Image> img_finalPoint, img_Ball, img_BallEndPoint;
    bool isBallFollowActive = false, isFinalPosActive = false;

    FIELDS(PitchPointBase, img_finalPoint, img_Ball, img_BallEndPoint)
};
