/*
 * Moves a content rectangle under a view by finger, wheel, key or code, and tells listeners its
 * normalized position. Drag, wheel, ShowChild and Glide find the ends through Overshoot, which
 * compares both boxes in the view's own coordinates. A drag places the content directly while
 * OnLateFrame measures its speed; afterwards Glide spends that velocity or pulls the content back.
 * OnLateFrame ends with NoteChange, which compares with lastPosition, so several moves between two
 * calls raise onChange once.
 */
#include "runtime/ui/ScrollRect.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/PageSnap.h"

COMPONENT(ScrollRect)

namespace {
constexpr float wheelStep = 60;

// The further past its end, the harder it pulls.
float Rubber(float past, float viewLength) {
    // Nears viewLength but never reaches it: in a view of 400, 100 past the end shows as about 48.
    return (1 - 1 / (std::abs(past) * 0.55f / viewLength + 1)) * viewLength * (past < 0 ? -1.0f : 1.0f);
}
}  // namespace

LayoutRect& ScrollRect::View() const { return viewport ? *viewport : *object().rect(); }
Box ScrollRect::ViewBox() const { return View().LocalBox(); }

Box ScrollRect::ContentBox() const {
    Box box = content->LocalBox();
    Vec2 scale = Vec2(content->object().Scale());
    Vec2 at = View().ToLocal(Vec2(content->WorldPosition()));
    return {at + box.min * scale, at + box.max * scale};
}

// Subtracting the result from a move stops it at the end. In a view from 0 to 400, content that
// would lie at 30 to 1030 gives 30, at -700 to 300 it gives -100, and at -100 to 900 it gives 0.
Vec2 ScrollRect::Overshoot(Vec2 moved) const {
    Vec2 past{0};
    if (movement == Movement::Unrestricted) return past;
    Box view = ViewBox(), box = ContentBox();
    for (int axis : {0, 1}) {
        if (!(axis ? vertical : horizontal)) continue;
        float low = box.min[axis] + moved[axis], high = box.max[axis] + moved[axis];
        // What is smaller than its window rests at the left, or at the top.
        bool fits = high - low <= view.size()[axis];
        if (axis == 0 ? low > view.min.x || fits : low > view.min.y && !fits)
            past[axis] = low - view.min[axis];
        else if (high < view.max[axis] || fits)
            past[axis] = high - view.max[axis];
    }
    return past;
}

void ScrollRect::SetContentPosition(Vec2 position) {
    Vec2 now = content->Position();
    if (!horizontal) position.x = now.x;
    if (!vertical) position.y = now.y;
    content->SetPosition(position);
}

void ScrollRect::ShiftContent(Vec2 by) {
    content->SetPosition(content->Position() + by);
    // The drag's start and the last position go along, so the next OnDrag doesn't jump back, and
    // the shift counts neither as speed nor as a change.
    dragStartContent += by;
    lastPosition += by;
}

float ScrollRect::SeenPart(int axis) const {
    return content ? std::min(ViewBox().size()[axis] / std::max(ContentBox().size()[axis], 1.0f), 1.0f) : 1;
}

// Not clamped: past an end it leaves 0 to 1. A view of 400 and content of 1000 leave room for 600,
// so content that begins 150 before the view gives 0.25.
Vec2 ScrollRect::NormalizedPosition() const {
    if (!content) return Vec2(0);
    Box view = ViewBox(), box = ContentBox();
    Vec2 room = box.size() - view.size(), result;
    for (int axis : {0, 1})
        result[axis] = room[axis] > 0 ? (view.min[axis] - box.min[axis]) / room[axis] : (axis ? 1.0f : 0.0f);
    return result;
}

void ScrollRect::SetNormalizedPosition(Vec2 value) {
    if (!content) return;
    Box view = ViewBox(), box = ContentBox();
    Vec2 room = glm::max(box.size() - view.size(), Vec2(0));
    Vec2 wanted = view.min - value * room;
    // What fits rests at the top.
    if (room.y == 0) wanted.y = view.max.y - box.size().y;
    velocity = Vec2(0);
    SetContentPosition(content->Position() + wanted - box.min);
}

void ScrollRect::ShowChild(const LayoutRect& child) {
    if (!content) return;
    Box box = child.WorldBox();
    Vec2 by = ViewBox().center() - View().ToLocal(box.center());
    velocity = Vec2(0);
    SetContentPosition(content->Position() + by - Overshoot(by));
}

bool ScrollRect::OnPointerDown(const Pointer&) {
    velocity = Vec2(0);
    return false;
}

bool ScrollRect::OnBeginDrag(const Pointer& pointer) {
    if (!content) return false;
    // A list in a list leaves the other direction to the outer one.
    Vec2 way = glm::abs(pointer.position - pointer.pressedAt);
    if (way.x > way.y ? !horizontal : !vertical) return false;
    NoteChange();  // where code has put it isn't the finger's speed
    // Counted from where the pointer is now, not from where it was pressed, so the content doesn't
    // jump when the drag begins.
    dragStartContent = content->Position();
    dragStartPointer = View().ToLocal(pointer.position);
    isDragging = true;
    return true;
}

void ScrollRect::OnDrag(const Pointer& pointer) {
    if (!isDragging || !content) return;
    // Reckoned from the drag's start rather than the last place, so the rubber's damping doesn't
    // add up from call to call.
    Vec2 wanted = dragStartContent + View().ToLocal(pointer.position) - dragStartPointer;
    Vec2 past = Overshoot(wanted - content->Position());
    wanted -= past;
    if (movement == Movement::Elastic) {
        Vec2 view = ViewBox().size();
        for (int axis : {0, 1})
            if (past[axis] != 0) wanted[axis] += Rubber(past[axis], std::max(view[axis], 1.0f));
    }
    SetContentPosition(wanted);
}

void ScrollRect::OnEndDrag(const Pointer&) { isDragging = false; }

bool ScrollRect::OnWheel(const Pointer& pointer) {
    if (!content || object().Get<PageSnap>()) return false;  // which turns whole pages
    Vec2 by = Vec2(-pointer.wheel.x, -pointer.wheel.y) * wheelStep;
    if (!vertical && by.x == 0) by.x = -by.y;
    Vec2 past = Overshoot(by);
    velocity = Vec2(0);
    SetContentPosition(content->Position() + by - past);
    return true;
}

bool ScrollRect::isForLists(std::string_view key) {
    return key == "PageUp" || key == "PageDown" || key == "Home" || key == "End";
}

bool ScrollRect::OnKey(std::string_view key, bool, bool) {
    const int axis = vertical ? 1 : 0;
    const float seen = SeenPart(axis);
    if (!isForLists(key) || seen > 0.999f) return false;
    const bool isForward = key == "PageDown" || key == "End", isPage = key.starts_with("Page");
    // In parts of the hidden room: with 0.25 seen, a page is 0.9 * 0.25 / 0.75 = 0.3. The check
    // above keeps the divisor from zero.
    const float page = 0.9f * seen / (1 - seen);  // what was last comes first
    Vec2 position = NormalizedPosition();
    // Vertically 1 is the top, so forward means less. Home and End go a whole 1, which the clamp
    // cuts to the end.
    position[axis] += (isPage ? page : 1) * (isForward == (axis == 0) ? 1.0f : -1.0f);
    position[axis] = std::clamp(position[axis], 0.0f, 1.0f);
    SetNormalizedPosition(position);
    if (auto pages = object().Get<PageSnap>()) pages->Rest();
    return true;
}

void ScrollRect::Glide(float seconds) {
    Vec2 past = Overshoot(Vec2(0)), position = content->Position();
    for (int axis : {0, 1}) {
        if (past[axis] != 0 && movement == Movement::Elastic) {
            // Comes back most of the way in `elasticity`, and rests exactly at the end.
            float rest = past[axis] * std::exp(-seconds / std::max(elasticity * 0.4f, 0.001f));
            position[axis] += (std::abs(rest) < 0.5f ? 0 : rest) - past[axis];
            velocity[axis] = 0;
        } else if (inertia && velocity[axis] != 0) {
            // A power of the time, so the speed loses as much in two short frames as in one long
            // one.
            velocity[axis] *= std::pow(deceleration, seconds);
            if (std::abs(velocity[axis]) < 10) velocity[axis] = 0;
            position[axis] += velocity[axis] * seconds;
        }
    }
    if (position == content->Position()) return;
    if (movement == Movement::Clamped) position -= Overshoot(position - content->Position());
    SetContentPosition(position);
}

void ScrollRect::NoteChange() {
    if (content->Position() == lastPosition) return;
    // Stored before the handlers run: content that one of them moves is then noticed by the next
    // call.
    lastPosition = content->Position();
    onChange(NormalizedPosition());
}

void ScrollRect::OnLateFrame() {
    float seconds = Clock::UnscaledDelta();
    if (!content || seconds <= 0) return;
    if (isDragging) {
        // Needs lastPosition as the last NoteChange left it, so it must come before the call
        // below.
        Vec2 speed = (content->Position() - lastPosition) / seconds;
        velocity = inertia ? glm::mix(velocity, speed, std::min(1.0f, seconds * 10)) : Vec2(0);
    } else {
        Glide(seconds);
    }
    NoteChange();
}
