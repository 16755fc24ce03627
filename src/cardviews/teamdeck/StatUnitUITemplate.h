#pragma once
#include "cards/PlayerStat.h"
#include "ui/UIBase.h"

class UILabel;
class UISprite;

// What a bonus adds to one rating: its name, and "+2" or "-".
class StatUnitUITemplate : public UIBase {
public:
    NESTED_ENUM(StatKind, None, Pitcher, Batter, Defense)

    void Apply(int value, StatKind kind, PlayerStat stat);  // PlayerStat::Max has no title

private:
    Ref<UISprite> image_Title_Bg, image_Value_Bg;
    Ref<UILabel> text_Title, text_Value;

    FIELDS(UIBase, image_Title_Bg, image_Value_Bg, text_Title, text_Value)
};
