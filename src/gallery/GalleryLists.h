/*
 * Declares the component that fills the scrolling samples when it starts. The private Show methods
 * each fill one group of widgets, and NextHour is the single action offered to the outside.
 */
#pragma once
#include <array>

#include "runtime/object/Component.h"

class PaginationParentUI;
class UnitFluidScrollUI;
class UnitLoopScrollUI;
class UnitScrollRectUI;
class UnitTextureBlend;

// The page of the gallery with what scrolls and what turns.
class GalleryLists : public Component {
public:
    void NextHour();

protected:
    void OnStarted() override;

private:
    void ShowFans();
    void ShowBanners();
    void ShowWheels();

    Ref<UnitScrollRectUI> fans;
    Ref<UnitLoopScrollUI> banners;
    // Follows banners: its selected mark changes with the banner's item.
    Ref<PaginationParentUI> marks;

    std::array<Ref<UnitFluidScrollUI>, 3> wheels;
    Ref<UnitTextureBlend> sky;

    FIELDS(Component, fans, banners, marks, wheels, sky)
    METHODS(NextHour)
};
