#pragma once
#include <functional>

#include "runtime/base/Color.h"
#include "runtime/object/Ref.h"
#include "runtime/ui/Motion.h"

class CanvasGroup;
class Graphic;
class LayoutRect;

// Moves a property from what it is now to another value, in game time, and ends with its target:
//
//     Tween::Move(rect, {0, -200}, 0.3f).Ease(Motion::Ease::OutQuint).Then(Bind(this, &Panel::OnArrived));
//
// The object it gives is a handle that may be kept or forgotten.
class Tween {
public:
    static Tween Scale(const Ref<LayoutRect>& target, Vec3 to, float seconds);
    static Tween Move(const Ref<LayoutRect>& target, Vec2 to, float seconds);       // the position from its anchors
    static Tween Turn(const Ref<LayoutRect>& target, Vec3 degrees, float seconds);  // the short way
    static Tween Resize(const Ref<LayoutRect>& target, Vec2 to, float seconds);
    static Tween Dye(const Ref<Graphic>& target, Color to, float seconds);
    static Tween Fade(const Ref<CanvasGroup>& target, float to, float seconds);
    static Tween To(const Ref<SceneObject>& target, Motion::Property property, const Vec4& to, float seconds);

    Tween& Ease(Motion::Ease ease);  // Out by itself
    Tween& Then(std::function<void()> done);
    Tween& BackAndForth();  // for ever
    Tween& Snap();          // to whole units

    bool isRunning() const;
    void Kill();  // it stays where it is, and nothing is called
    template <class T>
    static void KillAllOf(const Ref<T>& target) {
        KillAllOf(target.life_());
    }

    static void RunFrame();  // for the frame loop

private:
    struct Running;
    static Tween Start(Life target, SceneObject* object, Motion::Property property, const Vec4& to, float seconds);
    static void KillAllOf(Life target);
    static std::vector<Running>& All();
    Running* Find() const;

    uint32_t id = 0;
};
