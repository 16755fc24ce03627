#pragma once
#include "runtime/object/Event.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/scroll/LoopPager.h"

// A carousel: banners, the pages of a panel. Each item learns by its Apply(index) what to show.
class UnitLoopScrollUI : public LoopPager {
public:
    // With a unitScroll it makes that many items; without one it takes those that stand in it.
    std::vector<Ref<UnitLoopScrollItem>> Apply(int count, bool dragLock = false, bool activeInvoke = true);
    void SetAnimation(bool value) { isAnimation = value; }
    int itemCount() const { return unitScroll ? unitScroll->count() : 0; }
    template <class T>
    Ref<T> FindItem(int index) const {
        return unitScroll ? unitScroll->FindItem<T>(index) : Ref<T>();
    }

    Event<int> onChangingItem;  // the entry it sets out for
    Event<int> onChangeItem;    // the one it has reached

protected:
    void OnPage(int page, bool isThere) override;

private:
    std::vector<Ref<UnitLoopScrollItem>> MakeItems(int count);
    std::vector<Ref<UnitLoopScrollItem>> TakeItems();

    Ref<UnitScrollRectUI> unitScroll;

    FIELDS(LoopPager, onChangingItem, onChangeItem, unitScroll)
};
