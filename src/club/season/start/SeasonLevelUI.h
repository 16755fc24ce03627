#pragma once
#include "ui/UIBase.h"

class Image;
class MyClubSeasonStartRewardUI;
class Text;

// Shows a level of the season: whatever of these its template has.
class SeasonLevelUI : public UIBase {
public:
    void Apply(int level);  // nothing changes for one that the game hasn't got

private:
    Ref<Image> image_Emblem;
    Ref<Text> text_Name, text_GameCount, text_Desc;
    Ref<MyClubSeasonStartRewardUI> prRewardUI, psRewardUI;

    FIELDS(UIBase, image_Emblem, text_Name, text_GameCount, text_Desc, prRewardUI, psRewardUI)
};
