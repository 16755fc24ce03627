#pragma once
#include "cards/items/ItemUnit.h"
#include "ui/UIBase.h"

class Text;

// Whether the club has got what a page is about, and what that pays, or would have paid.
class SeasonOutcomeUI : public UIBase {
public:
    void Apply(bool isSuccess, int resultText, int prizeText, const ItemUnit& prize);

private:
    Ref<SceneObject> image_Success, image_Fail;
    Ref<Text> text_Result, text_Reward;

    FIELDS(UIBase, image_Success, image_Fail, text_Result, text_Reward)
};
