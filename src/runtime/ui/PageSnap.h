#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/object/Fields.h"
#include "runtime/ui/Touches.h"

class LayoutRect;
class ScrollRect;

// Stops a scroll view on whole pages. The shown children of its content are the pages, in their order; page 0 is the
// left or the upper one. Children may change places at any time: an endless list moves them around.
class PageSnap : public Component, public PointerTarget {
public:
    int startPage = 0;
    Event<> onInitialized;
    Event<int> onPageChanging;  // it sets out for that page
    Event<int> onPageChanged;   // it has arrived

    void Initialize();  // measures the pages, shows the start page; by itself when it starts
    void Measure();     // after pages changed in number or size
    void GoToPage(int page, bool atOnce = false);
    void NextPage();      // nothing on the last one
    void PreviousPage();  // nothing on the first one
    void CenterOn(int index);
    void Reset();  // to the start page at once
    void Stop();   // where it is
    void Rest();   // on the page that is nearest

    int Page() const;
    int pageCount() const { return int(Pages().size()); }
    int viewCount() const { return visible; }  // pages to be seen at once

    bool OnWheel(const Pointer& pointer) override;

protected:
    void OnStarted() override;
    void OnLateFrame() override;

    int Nearest(float ahead = 0) const;  // to where the content would be after that way
    // The page to go to when a finger let go.
    virtual int PageAfterDrag() const;
    bool isMoving() const { return isGliding || isCoasting || wasDragged; }

    Ref<ScrollRect> scroll;  // by itself, the one on its object or below
    Ref<LayoutRect> marker;  // pages stop with their middle on its middle, and not at the start of the view
    bool coasts = false;     // a fling runs until it is slow, over any number of pages

private:
    int axis() const;
    const std::vector<LayoutRect*>& Pages() const;  // as they stand now
    int LastPage() const;
    float Between(const LayoutRect& page) const;
    float DistanceTo(const LayoutRect& page) const;
    int Turned(int turn) const;
    void SetOut(int page);
    void Slide(int turn);
    void Coast();
    void Glide();
    void Arrive();
    void Move(float distance);

    float seconds = 0.3f;  // from one page to another
    float flick = 300;     // units a second that turn a page, however short the way was
    int visible = 1;
    bool isReady = false, wasDragged = false, isCoasting = false, isGliding = false, isTurning = false;
    float part = 0;  // of the way, 0 to 1
    Ref<LayoutRect> current;
    mutable std::vector<LayoutRect*> listed;  // kept for its memory

    FIELDS(Component, startPage, onInitialized, onPageChanging, onPageChanged, scroll, marker, seconds, flick, coasts)
    METHODS(NextPage, PreviousPage, Reset)
};
