/*
 * Reads and writes the properties of an object as four numbers, so that one piece of code can
 * blend any of them. Get and Set use the same layout, and what Get returned can go back through
 * Set. Ask Has first: Size, Color and Alpha reach for a rect, Graphic or CanvasGroup without
 * testing for it. The easing functions work on numbers alone and keep no state.
 */
#include "runtime/ui/Motion.h"

#include "runtime/object/SceneObject.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/LayoutRect.h"

namespace {
Vec4 FromQuat(const Quat& turn) { return {turn.x, turn.y, turn.z, turn.w}; }
// The constructor takes w first, while the four numbers keep it last.
Quat ToQuat(const Vec4& value) { return Quat(value.w, value.x, value.y, value.z); }
}  // namespace

bool Motion::Has(const SceneObject& object, Property property) {
    switch (property) {
        case Property::Scale:
        case Property::Turn:
        case Property::Position: return true;
        case Property::Size: return object.rect();
        case Property::Color: return bool(object.Get<Graphic>());
        case Property::Alpha: return bool(object.Get<CanvasGroup>());
    }
    return false;
}

Vec4 Motion::Get(const SceneObject& object, Property property) {
    switch (property) {
        case Property::Scale: return Vec4(object.Scale(), 0);
        case Property::Turn: return FromQuat(object.Rotation());
        case Property::Position:
            // On a rect this is the pivot's place from the anchors, without z. Set makes the same
            // choice.
            return object.rect() ? Vec4(object.rect()->Position(), 0, 0) : Vec4(object.Position(), 0);
        case Property::Size: return Vec4(object.rect()->Size(), 0, 0);
        case Property::Color: {
            Color color = object.Get<Graphic>()->GetColor();
            return {color.r, color.g, color.b, color.a};
        }
        // Alpha fills all four numbers, and Set reads back x.
        case Property::Alpha: return Vec4(object.Get<CanvasGroup>()->Alpha());
    }
    return Vec4(0);
}

void Motion::Set(SceneObject& object, Property property, const Vec4& value) {
    switch (property) {
        case Property::Scale: object.SetScale(Vec3(value)); break;
        case Property::Turn: object.SetRotation(ToQuat(value)); break;
        case Property::Position:
            object.rect() ? object.rect()->SetPosition(Vec2(value)) : object.SetPosition(Vec3(value));
            break;
        case Property::Size: object.rect()->SetSize(Vec2(value)); break;
        case Property::Color: object.Get<Graphic>()->SetColor({value.x, value.y, value.z, value.w}); break;
        case Property::Alpha: object.Get<CanvasGroup>()->SetAlpha(value.x); break;
    }
}

Vec4 Motion::Between(Property property, const Vec4& from, const Vec4& to, float part) {
    // The end is returned as it is, so a part above 1 can't overshoot and no rounding remains.
    if (part >= 1) return to;
    if (property == Property::Turn) return FromQuat(glm::slerp(ToQuat(from), ToQuat(to), part));
    return glm::mix(from, to, part);
}

Vec4 Motion::FromDegrees(Vec3 angles) { return FromQuat(Quat(glm::radians(angles))); }

float Motion::Eased(Ease ease, float part) {
    float left = 1 - part;
    switch (ease) {
        case Ease::Linear: return part;
        case Ease::In: return part * part;
        case Ease::Out: return 1 - left * left;
        // The halves meet at 0.5: a part of 0.25 gives 0.125, and 0.75 gives 0.875.
        case Ease::InOut: return part < 0.5f ? 2 * part * part : 1 - 2 * left * left;
        case Ease::OutQuint: return 1 - left * left * left * left * left;
    }
    return part;
}

// With Out, from 0.5 to 0.75, the eased values are 0.75 and 0.9375, so the step covers 0.1875 /
// 0.25 = 0.75 of what is left. Once nothing is left the answer is 1, which also avoids a division
// by zero.
float Motion::ShareOfRest(Ease ease, float before, float after) {
    float done = Eased(ease, before);
    return done < 1 ? (Eased(ease, after) - done) / (1 - done) : 1;
}
