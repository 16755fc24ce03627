#pragma once
#include "ui/UIBase.h"

class ScrollRect;

// Shows a mark at either end of a list while there is more beyond it; none while the finger moves the list.
class UnitScrollArrowUI : public UIBase {
public:
    void Init() override;  // measures the first and the last item, once there are any
    bool isInit() const { return measured; }
    bool isValid() const { return bool(targetScroll); }
    // More than half of the item at that end is hidden.
    bool IsMoreMin() const { return Hidden().x > minItemSize / 2; }
    bool IsMoreMax() const { return Hidden().y > maxItemSize / 2; }

protected:
    void OnShown() override { Init(); }
    void OnStarted() override;
    void OnLateFrame() override;

private:
    bool isVertical() const;
    Vec2 Hidden() const;  // what the list has beyond its start and its end

    Ref<ScrollRect> targetScroll;
    Ref<SceneObject> moreMinObject, moreMaxObject;
    bool isPlayOnStart = true;
    bool measured = false;
    float minItemSize = 0, maxItemSize = 0;

    FIELDS(UIBase, targetScroll, moreMinObject, moreMaxObject, isPlayOnStart)
};
