#include "runtime/ui/PageSnap.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Motion.h"
#include "runtime/ui/ScrollRect.h"

COMPONENT(PageSnap)

namespace {
constexpr float slow = 240;  // units a second: then a fling looks for its page

// What a finger came down on stays below it until it is lifted: a page that is on its way waits.
bool IsHeld(const ScrollRect& scroll) {
    const LayoutRect& view = scroll.viewport ? *scroll.viewport : *scroll.object().rect();
    return Touches::pointer().isDown && view.WorldBox().contains(Touches::pointer().pressedAt);
}
}  // namespace

int PageSnap::axis() const { return scroll->horizontal ? 0 : 1; }

const std::vector<LayoutRect*>& PageSnap::Pages() const {
    listed.clear();
    if (scroll && scroll->content)
        for (auto& child : scroll->content->object().children())
            if (child->Active() && child->rect()) listed.push_back(child->rect());
    return listed;
}

int PageSnap::Page() const {
    auto& pages = Pages();
    auto place = std::find(pages.begin(), pages.end(), current.get());
    return place == pages.end() ? 0 : int(place - pages.begin());
}

int PageSnap::LastPage() const { return std::max(pageCount() - (marker ? 1 : visible), 0); }

float PageSnap::Between(const LayoutRect& page) const {
    const LayoutRect& view = scroll->viewport ? *scroll->viewport : *scroll->object().rect();
    Box box = page.WorldBox(), window = marker ? marker->WorldBox() : view.WorldBox();
    float pixels = marker        ? (window.center() - box.center())[axis()]
                   : axis() == 0 ? window.min.x - box.min.x
                                 : window.max.y - box.max.y;
    return pixels / std::max(glm::length(view.ToScreen().x), 0.001f);
}

// How far the content must go to bring the page to its place, or as near as the end of the content allows.
float PageSnap::DistanceTo(const LayoutRect& page) const {
    Vec2 by{0};
    by[axis()] = Between(page);
    return (by - scroll->Overshoot(by))[axis()];
}

void PageSnap::Measure() {
    auto& pages = Pages();
    visible = 1;
    if (pages.size() < 2) return;
    float step = std::abs(Between(*pages[1]) - Between(*pages[0]));
    const LayoutRect& view = scroll->viewport ? *scroll->viewport : *scroll->object().rect();
    if (step > 0) visible = std::clamp(int((view.MeasuredSize()[axis()] + 1) / step), 1, int(pages.size()));
}

void PageSnap::OnStarted() {
    if (!isReady) Initialize();
}

void PageSnap::Initialize() {
    if (!scroll) scroll = object().GetBelow<ScrollRect>();
    if (!scroll) return;
    Reset();
    if (!isReady) {
        isReady = true;
        onInitialized();
    }
}

void PageSnap::Reset() {
    Stop();
    Measure();
    GoToPage(startPage, true);
}

void PageSnap::Stop() {
    isGliding = isCoasting = false;
    if (scroll) scroll->StopMovement();
}

void PageSnap::Rest() {
    if (isReady) GoToPage(Nearest());
}

void PageSnap::GoToPage(int page, bool atOnce) {
    if (!scroll || pageCount() == 0) return;
    SetOut(page);
    if (!atOnce) return;
    Move(DistanceTo(*current));
    if (isGliding) Arrive();
}

void PageSnap::NextPage() {
    if (Page() < LastPage()) GoToPage(Page() + 1);
}

void PageSnap::PreviousPage() {
    if (Page() > 0) GoToPage(Page() - 1);
}

void PageSnap::CenterOn(int index) { GoToPage(index - (visible - 1) / 2); }

void PageSnap::SetOut(int page) {
    page = std::clamp(page, 0, LastPage());
    LayoutRect* target = Pages()[size_t(page)];
    bool turns = current != target;
    current = target;
    isGliding = true;
    isCoasting = false;
    part = 0;
    scroll->StopMovement();
    if (!turns) return;
    isTurning = true;
    onPageChanging(page);
}

void PageSnap::Move(float distance) {
    Vec2 by{0};
    by[axis()] = distance;
    scroll->SetContentPosition(scroll->content->Position() + by);
}

void PageSnap::Arrive() {
    isGliding = false;
    if (isTurning) {
        isTurning = false;
        onPageChanged(Page());
    }
}

// Each frame goes its share of the way that is left, so that pages may change places meanwhile.
void PageSnap::Glide() {
    if (!current) return Stop();
    float before = part;
    part = std::min(part + Clock::UnscaledDelta() / std::max(seconds, 0.001f), 1.0f);
    Move(DistanceTo(*current) * Motion::ShareOfRest(Motion::Ease::Out, before, part));
    if (part >= 1) Arrive();
}

int PageSnap::Nearest(float ahead) const {
    auto& pages = Pages();
    auto off = [&](int page) { return std::abs(DistanceTo(*pages[size_t(page)]) - ahead); };
    int nearest = 0;
    for (int i = 1; i < int(pages.size()); ++i)
        if (off(i) < off(nearest)) nearest = i;
    return nearest;
}

// A flick turns the page, unless the list has already gone that far.
int PageSnap::Turned(int turn) const {
    int nearest = Nearest();
    return nearest == Page() ? nearest + turn : nearest;
}

int PageSnap::PageAfterDrag() const {
    float speed = axis() == 0 ? -scroll->velocity.x : scroll->velocity.y;
    return Turned(speed > flick ? 1 : speed < -flick ? -1 : 0);
}

bool PageSnap::OnWheel(const Pointer& pointer) {
    if (!scroll || !isReady || pageCount() == 0) return false;
    float by = pointer.wheel.y != 0 ? -pointer.wheel.y : pointer.wheel.x;
    int turn = by > 0 ? 1 : -1;
    if (coasts && !marker)
        Slide(turn);
    else
        GoToPage((isGliding ? Page() : Nearest()) +
                 turn);  // also a notch that comes before the last has arrived counts
    return true;
}

// A long list has pages only around its window, so it goes by their width, at once, and then finds its rest.
void PageSnap::Slide(int turn) {
    auto& pages = Pages();
    if (pages.size() < 2) return;
    Vec2 by{0};
    auto passed = size_t(std::clamp(Nearest() - (turn < 0 ? 1 : 0), 0, int(pages.size()) - 2));
    by[axis()] = (Between(*pages[passed + 1]) - Between(*pages[passed])) * float(turn);
    Stop();
    Move((by - scroll->Overshoot(by))[axis()]);
    isCoasting = true;
}

// It stops where the fling would have died away.
void PageSnap::Coast() {
    float speed = scroll->velocity[axis()];
    if (std::abs(speed) < slow) GoToPage(Nearest(speed / -std::log(scroll->deceleration)));
}

void PageSnap::OnLateFrame() {
    if (!scroll || !isReady) return;
    bool isDragged = scroll->isDragged();
    if (isDragged) isGliding = isCoasting = false;
    if (wasDragged && !isDragged) {
        if (coasts)
            isCoasting = true;
        else
            GoToPage(PageAfterDrag());
    }
    wasDragged = isDragged;
    if (isCoasting) Coast();
    if (isGliding && !IsHeld(*scroll)) Glide();
}
