#pragma once
#include "cards/MoneyType.h"
#include "ui/UIBase.h"

class Image;
class Text;

// A coin and an amount, or the word for free.
class PriceTagUI : public UIBase {
public:
    void Apply(MoneyType type, int64_t amount);

private:
    Ref<Image> image_MoneyIcon;
    Ref<Text> text_MoneyValue;

    FIELDS(UIBase, image_MoneyIcon, text_MoneyValue)
};
