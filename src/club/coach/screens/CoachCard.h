#pragma once
#include "ui/UIBase.h"

class Image;
class RawImage;
class Text;
class UnitTeamUI;

// The card of a head coach.
class CoachCard : public UIBase {
public:
    void SetCoach(int coachTID);  // one that the game doesn't have changes nothing

private:
    Ref<Text> text_Name, text_Position;
    Ref<UnitTeamUI> unit_TeamUI;
    Ref<Image> image_NameBG, image_Grade, image_TeamBG;
    Ref<RawImage> rawImage_Photo;
    Ref<SceneObject> go_Light;  // of the greatest

    FIELDS(UIBase, text_Name, text_Position, unit_TeamUI, image_NameBG, image_Grade, image_TeamBG, rawImage_Photo,
           go_Light)
};
