/*
 * Declares the box for a single offer and the loader for its picture, which can also be used
 * without the box.
 */
#pragma once
#include "facts/shop/DirectChargeData.h"
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Image;
class Text;
struct Sprite;

Shared<Sprite> PictureOf(const DirectChargeData& offer);  // none when it is missing

// One offer, large. It goes by itself when the offer ends.
class ShopConditionBoxUI : public UIBase {
public:
    static Ref<ShopConditionBoxUI> Open(const DirectChargeData& data, Action<> onClose = {});

    // Goes through OnClickClose, so the back key runs the onClose callback too.
    void OnBackKey() override { OnClickClose(); }

protected:
    void OnFrame() override;

private:
    void Apply(const DirectChargeData& data);
    void ShowTimeLeft();
    void OnClickGoods();
    void OnClickClose();

    Ref<Image> sprite_SellBg;
    Ref<SceneObject> go_Period, go_Once;
    Ref<Text> label_PeriodTime;
    // Taken from the offer in Apply, since the offer itself isn't kept; OnClickGoods sends it.
    int shopLinkTID = 0;
    Countdown countdown;
    Action<> onClose;

    FIELDS(UIBase, sprite_SellBg, go_Period, go_Once, label_PeriodTime)
    METHODS(OnClickGoods, OnClickClose)
};
