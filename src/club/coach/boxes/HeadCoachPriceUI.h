#pragma once
#include "cards/items/ItemTBL.h"
#include "facts/club/coach/CoachTables.h"
#include "ui/UIBase.h"

class Image;
class Text;
class Toggle;

// One way to pay for a coach, among others to choose from.
class HeadCoachPriceUI : public UIBase {
public:
    void Apply(Row<MyClubHeadCoachCostData> row);  // hidden without one
    bool isChosen() const;
    bool isAffordable() const;  // he has the tickets; of money the service is the judge
    int ticketUID() const;      // what pays it; 0 for money

    Ref<Toggle> toggle;
    Ref<Text> text_Title, text_Desc;
    Row<MyClubHeadCoachCostData> cost;

private:
    ItemEffectType ticket() const;

    Ref<Image> image_Cost_Icon;
    Ref<Text> text_Cost_Price;
    Ref<SceneObject> block_No_Item;

    FIELDS(UIBase, toggle, text_Title, text_Desc, image_Cost_Icon, text_Cost_Price, block_No_Item)
};
