#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Gradient.h"
#include "ui/style/ColorUnit.h"

// A shadow, outline or gradient that a text has in one of its states.
class EffectUnit : public Record {
public:
    using State = ColorUnit::State;
    NESTED_ENUM(TextEffect, None, Shadow, Outline, Gradient)

    EffectUnit() = default;
    explicit EffectUnit(State state, TextEffect effect = TextEffect::None) : mState(state), mEffect(effect) {}

    State state() const { return mState; }
    TextEffect effect() const { return mEffect; }
    IntPair distance() const { return mDistance; }
    Gradient::Direction direction() const { return mDirection; }
    Color color01() const { return Get(mColorID01, mAlpha01); }
    Color color02() const { return Get(mColorID02, mAlpha02); }

    // Each of its kind only: a gradient never switches a shadow off.
    void Set(const Ref<SceneObject>& target, bool isOn) const;
    void SetColor(int color01, int color02);  // those above 0
    void SetDistance(IntPair distance) { mDistance = distance; }

private:
    static Color Get(int id, int alpha);
    void Show(SceneObject& target) const;

    State mState = State::Normal;
    TextEffect mEffect = TextEffect::None;
    int mColorID01 = 0, mAlpha01 = 255;
    int mColorID02 = 1, mAlpha02 = 255;  // where a gradient ends
    IntPair mDistance{1, -1};
    Gradient::Direction mDirection = Gradient::Direction::Vertical;

    FIELDS(Record, mState, mEffect, mColorID01, mAlpha01, mColorID02, mAlpha02, mDistance, mDirection)
};
