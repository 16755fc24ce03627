#include "runtime/ui/Tween.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Guard.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/LayoutRect.h"

struct Tween::Running {
    uint32_t id;
    Life target;
    Ref<SceneObject> object;
    Motion::Property property;
    Vec4 from, to;
    float length, at = 0;
    Motion::Ease ease = Motion::Ease::Out;
    bool backAndForth = false, snaps = false;
    std::function<void()> done;

    bool isOver() const { return !target.alive() || !object; }

    // Tells whether it has arrived.
    bool Step(float seconds) {
        at += seconds;
        float part = length > 0 ? at / length : 1;
        if (backAndForth) part = 1 - std::abs(1 - std::fmod(part, 2.0f));
        Vec4 value = Motion::Between(property, from, to, Motion::Eased(ease, std::min(part, 1.0f)));
        Motion::Set(*object, property, snaps ? glm::round(value) : value);
        return !backAndForth && at >= length;
    }
};

// In the order in which they were started. Those that ended have no id, and are taken out after the walk.
std::vector<Tween::Running>& Tween::All() {
    static auto* all = new std::vector<Running>;
    return *all;
}

Tween Tween::Start(Life target, SceneObject* object, Motion::Property property, const Vec4& to, float seconds) {
    static uint32_t lastId = 0;
    Tween tween;
    if (!object || !Motion::Has(*object, property)) return tween;
    for (Running& other : All())
        if (other.object == object && other.property == property) other.id = 0;
    tween.id = ++lastId;
    All().push_back({tween.id, target, object, property, Motion::Get(*object, property), to, seconds});
    return tween;
}

namespace {
template <class T>
SceneObject* ObjectOf(const Ref<T>& target) {
    return target ? &target->object() : nullptr;
}
}  // namespace

Tween Tween::Scale(const Ref<LayoutRect>& target, Vec3 to, float seconds) {
    return Start(target.life_(), ObjectOf(target), Motion::Property::Scale, Vec4(to, 0), seconds);
}

Tween Tween::Move(const Ref<LayoutRect>& target, Vec2 to, float seconds) {
    return Start(target.life_(), ObjectOf(target), Motion::Property::Position, Vec4(to, 0, 0), seconds);
}

Tween Tween::Turn(const Ref<LayoutRect>& target, Vec3 degrees, float seconds) {
    return Start(target.life_(), ObjectOf(target), Motion::Property::Turn, Motion::FromDegrees(degrees), seconds);
}

Tween Tween::Resize(const Ref<LayoutRect>& target, Vec2 to, float seconds) {
    return Start(target.life_(), ObjectOf(target), Motion::Property::Size, Vec4(to, 0, 0), seconds);
}

Tween Tween::Dye(const Ref<Graphic>& target, Color to, float seconds) {
    return Start(target.life_(), ObjectOf(target), Motion::Property::Color, {to.r, to.g, to.b, to.a}, seconds);
}

Tween Tween::Fade(const Ref<CanvasGroup>& target, float to, float seconds) {
    return Start(target.life_(), ObjectOf(target), Motion::Property::Alpha, Vec4(to), seconds);
}

Tween Tween::To(const Ref<SceneObject>& target, Motion::Property property, const Vec4& to, float seconds) {
    return Start(target.life_(), target.get(), property, to, seconds);
}

Tween::Running* Tween::Find() const {
    for (Running& running : All())
        if (id && running.id == id) return &running;
    return nullptr;
}

Tween& Tween::Ease(Motion::Ease ease) {
    if (auto* running = Find()) running->ease = ease;
    return *this;
}

Tween& Tween::Then(std::function<void()> done) {
    if (auto* running = Find()) running->done = std::move(done);
    return *this;
}

Tween& Tween::BackAndForth() {
    if (auto* running = Find()) running->backAndForth = true;
    return *this;
}

Tween& Tween::Snap() {
    if (auto* running = Find()) running->snaps = true;
    return *this;
}

bool Tween::isRunning() const { return Find(); }

void Tween::Kill() {
    if (auto* running = Find()) running->id = 0;
}

void Tween::KillAllOf(Life target) {
    for (Running& running : All())
        if (running.target == target) running.id = 0;
}

void Tween::RunFrame() {
    float seconds = Clock::Delta();
    auto& all = All();
    if (all.empty() || seconds <= 0) return;
    // What is called may start others, which wait for the next frame.
    for (size_t i = 0, count = all.size(); i < count; ++i) {
        if (all[i].id && all[i].isOver()) all[i].id = 0;
        if (!all[i].id || !all[i].Step(seconds)) continue;
        all[i].id = 0;
        if (auto done = std::move(all[i].done)) Guarded("a tween", "its end", done);
    }
    std::erase_if(all, [](const Running& running) { return !running.id; });
}
