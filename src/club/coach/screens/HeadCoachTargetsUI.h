#pragma once
#include "facts/club/MyClubLineupDefineTBL.h"
#include "ui/UIBase.h"

class UILabel;
class UISprite;

// The groups of players whom a coach helps, each on a chip in the colour of batters or pitchers.
class HeadCoachTargetsUI : public UIBase {
public:
    void Apply(std::span<const Row<MyClubLineupDefineData>> targets);

private:
    std::vector<Ref<UISprite>> image_Bgs;
    std::vector<Ref<UILabel>> text_Names;
    int unusedStringID = 0;    // on each chip of a coach who helps nobody
    bool showsUnused = false;  // it stands on the chips that are left over, too

    FIELDS(UIBase, image_Bgs, text_Names, unusedStringID, showsUnused)
};
