#pragma once
#include "facts/ladder/Ladders.h"
#include "ui/UIBase.h"

class Image;
class Text;

// The badge of a profile for one ladder: grade and rank, or why there is none.
class UserInfoBoxRecordUI : public UIBase {
public:
    void Apply(const MyClub::LadderInfo& ladder);

private:
    Ref<Image> image_Icon;
    Ref<Text> text_Rank, text_Default;
    Ref<SceneObject> goValidGroup, goInValidGroup;

    FIELDS(UIBase, image_Icon, text_Rank, text_Default, goValidGroup, goInValidGroup)
};
