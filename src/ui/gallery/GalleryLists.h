#pragma once
#include "runtime/object/Component.h"

class PaginationParentUI;
class UnitLoopScrollUI;
class UnitScrollRectUI;

// The page of the gallery with what scrolls and what turns.
class GalleryLists : public Component {
protected:
    void OnStarted() override;

private:
    void ShowFans();
    void ShowBanners();

    Ref<UnitScrollRectUI> fans;
    Ref<UnitLoopScrollUI> banners;
    Ref<PaginationParentUI> marks;

    FIELDS(Component, fans, banners, marks)
};
