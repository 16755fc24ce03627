#pragma once
#include "ui/offers/MainBannerUI.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

class Button;
class Image;
class Text;

// A page of the shop's banner strip. That of an offer counts down to its end.
class ShopBannerUI : public UnitLoopScrollItem {
public:
    using UnitLoopScrollItem::Apply;
    void Apply(const MainBannerUI::SetBannerInfo& info);

protected:
    void OnFrame() override;

private:
    void OnClickBanner();
    void SetTimer();

    Ref<Image> img_Banner;
    Ref<Button> btn_onClick;
    Ref<SceneObject> go_Root;  // the countdown
    Ref<Text> label_RemainTime;
    MainBannerUI::SetBannerInfo banner;
    int shownSeconds = -1;

    FIELDS(UnitLoopScrollItem, img_Banner, btn_onClick, go_Root, label_RemainTime)
    METHODS(OnClickBanner)
};
