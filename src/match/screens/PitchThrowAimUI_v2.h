#pragma once
#include "match/data/GameStateType.h"
#include "ui/UIBase.h"

class Image;

// Keeps the spot that the user has aimed at in view while he releases the pitch, in the second way to pitch.
class PitchThrowAimUI_v2 : public UIBase {
public:
    using UIBase::SetActive;
    void SetActive(Match::GameStateType state);
    void OnEnter(Match::GameStateType state);

    Ref<SceneObject> positionTarget;  // the mark that he aimed with

private:
    Ref<Image> img_aimPoint;

    FIELDS(UIBase, positionTarget, img_aimPoint)
};
