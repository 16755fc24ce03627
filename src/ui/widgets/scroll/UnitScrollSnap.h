#pragma once
#include "runtime/ui/PageSnap.h"

// Lets a row coast, and then brings the item nearest to the marker onto it. On a LoopScrollRect the row is endless.
// Items are counted as they stood at first.
class UnitScrollSnap : public PageSnap {
public:
    UnitScrollSnap() { coasts = true; }

    void Init();  // again after the row was filled anew
    void Move(int index);
    void Next() { Move(center + 1); }
    void Prev() { Move(center - 1); }
    int centerIndex() const { return center; }

    Event<int> onCenter;     // an item stands on the marker
    Event<int> onCentering;  // another one is nearest to it
    Event<> onBeginDrag, onDrag, onEndDrag;

    bool OnBeginDrag(const Pointer&) override;
    void OnDrag(const Pointer&) override { onDrag(); }
    void OnEndDrag(const Pointer&) override { onEndDrag(); }

protected:
    void OnStarted() override {
        if (items.empty()) Init();
    }
    void OnLateFrame() override;

private:
    int IndexOf(int page) const;

    std::vector<Ref<SceneObject>> items;
    int center = 0, pageListener = 0;

    FIELDS(PageSnap, onCenter, onCentering, onBeginDrag, onDrag, onEndDrag)
    METHODS(Next, Prev)
};
