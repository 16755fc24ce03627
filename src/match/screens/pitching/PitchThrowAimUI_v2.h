#pragma once
#include "match/screens/GameStateUI.h"

class Image;

// Keeps the spot that the user has aimed at in view while he releases the pitch, in the second way to pitch.
class PitchThrowAimUI_v2 : public StatePanel {
public:
    Ref<SceneObject> positionTarget;  // the mark that he aimed with

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    Ref<Image> img_aimPoint;

    FIELDS(StatePanel, positionTarget, img_aimPoint)
};
