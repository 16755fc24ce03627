#pragma once
#include "runtime/object/Event.h"
#include "ui/widgets/scroll/RecyclingScrollRect.h"

// A ring of pages or rows, without a first or a last one.
class LoopScrollRect : public RecyclingScrollRect {
public:
    LoopScrollRect() { movement = Movement::Unrestricted; }

    Event<Ref<SceneObject>> onItemUpdated;  // it came in at the other end
    Event<> onDragBegin, onDragEnd;
    bool dragLock = false;

    void ResetPosition();                              // the first child stands at the start of the window
    void ChangeIndex(int index);                       // the item with that index does
    void ForceUpdateNextItem() { ForceUpdate(true); }  // one item at least goes to the end
    void ForceUpdatePrevItem() { ForceUpdate(false); }
    bool IsFirstItem() const;  // no more of the ring lies before the window
    bool IsLastItem() const;
    int GetFirstItemIndex() const;  // of the item in the first place of the window, or -1

    bool OnBeginDrag(const Pointer& pointer) override;
    void OnEndDrag(const Pointer& pointer) override;

protected:
    void Renew(SceneObject& row, bool) override { onItemUpdated(&row); }

private:
    void ForceUpdate(bool toEnd);

    FIELDS(RecyclingScrollRect, onItemUpdated, onDragBegin, onDragEnd, dragLock)
};
