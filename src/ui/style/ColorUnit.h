#pragma once
#include <string_view>
#include <vector>

#include "runtime/base/Color.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Record.h"
#include "runtime/object/Ref.h"

class Graphic;
class SceneObject;

// The colour that something has in one of its states. Templates write "Custom0 18/0.5": the state, a colour id of the
// skin, its alpha; Normal and 1 may be left out.
class ColorUnit : public Record {
public:
    // What the custom ones stand for is up to each screen.
    NESTED_ENUM(State, Normal, Custom0, Custom1, Custom2, Custom3, Custom4, Custom5, Custom6, Custom7, Custom8, Custom9)

    ColorUnit() = default;
    explicit ColorUnit(State state) : mState(state) {}

    State state() const { return mState; }
    int colorID() const { return mID; }
    int alpha() const { return mAlpha; }
    void SetColorTID(int tid) { mID = tid; }

    // Without a skin, what is shown keeps its colour.
    Color Get(const Color& present) const;
    void Set(const Ref<Graphic>& graphic) const;
    void Set(const Ref<SceneObject>& object) const;
    static void Set(const std::vector<ColorUnit>& units, State state, Graphic& graphic);

    bool Read(std::string_view text);

private:
    State mState = State::Normal;
    int mID = 0, mAlpha = 255;

    FIELDS(Record, mState, mID, mAlpha)
};
