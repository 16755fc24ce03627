#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class RollingScrollTrigger;
class UnitLoopScrollUI;
class UnitScrollRectUI;

// The shop's banners: the offer that ends soon, then all others.
class MainBannerUI : public UIBase {
public:
    NESTED_ENUM(BannerType, Shop, ShopTime, Max)

    struct SetBannerInfo {
        int bannerTID = 0;
        BannerType type = BannerType::Max;
        std::string imgName;
        Action<int> onClick;
    };

    void Init() override;
    void Apply();
    std::vector<SetBannerInfo> GetBannerDatas();

    Action<int> onClick;  // a banner of the shop, by its place

private:
    void SetLoop(int count);
    void SetList(const std::vector<SetBannerInfo>& banners);
    void OnClickBanner(int TID) { onClick(TID); }

    Ref<UnitScrollRectUI> uiScrollRect;
    Ref<RollingScrollTrigger> uiRollingPage;
    Ref<UnitLoopScrollUI> uiLoopScrollUnit;
    Ref<SceneObject> obj_Piviot;  // the marks of the pages

    FIELDS(UIBase, uiScrollRect, uiRollingPage, uiLoopScrollUnit, obj_Piviot)
};
