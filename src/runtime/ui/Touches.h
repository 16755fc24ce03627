#pragma once
#include <array>

#include "runtime/base/Math.h"
#include "runtime/object/Ref.h"

class SceneObject;

// A finger or the mouse, as the events of the interface tell of it. Positions are screen pixels, y upwards.
struct Pointer {
    Vec2 position{0}, delta{0}, pressedAt{0}, wheel{0};
    int button = 0;
    Ref<SceneObject> over;     // what is under it
    Ref<SceneObject> pressed;  // what took the press
    Ref<SceneObject> dragged;  // what follows it
    bool isDown = false;
};

// A component that touches can reach. Each call goes to the object under the pointer, then to those above it, until one
// says that the touch was meant for it.
class PointerTarget {
public:
    virtual ~PointerTarget() = default;

    virtual void OnPointerEnter(const Pointer&) {}  // these two reach every object above as well
    virtual void OnPointerExit(const Pointer&) {}
    virtual bool OnPointerDown(const Pointer&) { return false; }
    virtual bool OnPointerUp(const Pointer&) { return false; }     // only to who took the press
    virtual bool OnPointerClick(const Pointer&) { return false; }  // pressed and released on the same object
    virtual bool OnBeginDrag(const Pointer&) { return false; }
    virtual void OnDrag(const Pointer&) {}  // these two only to who began the drag
    virtual void OnEndDrag(const Pointer&) {}
    virtual bool OnWheel(const Pointer&) { return false; }
    virtual bool OnLongTouch(const Pointer&) { return false; }  // the right button of a mouse
};

// A component that keys reach while its object, or one below it, is selected: an input field.
class KeyTarget {
public:
    virtual ~KeyTarget() = default;

    virtual void OnSelected() {}
    virtual void OnDeselected() {}
    virtual bool OnText(std::string_view text) { return false; }
    virtual bool OnKey(std::string_view key, bool control, bool shift) { return false; }  // "Left", "Backspace", "A"
};

// Turns what the window or the driver reports into those calls.
class Touches {
public:
    static void Move(Vec2 position);
    static void Press(int button = 0);
    static void Release(int button = 0);
    // A mouse is one finger. The right button and Space are a second one, for the control that asks for it: false when
    // none is within reach.
    static bool PressSecond();
    static void ReleaseSecond();
    static void LongTouch();  // what a finger gets by staying, at once
    static void Wheel(Vec2 by);
    static void Text(std::string_view text);
    static void Key(std::string_view key, bool control = false, bool shift = false);
    // Called once a frame, before everything else: what was pressed in the last one is forgotten.
    static void BeginFrame();

    static const Pointer& pointer();
    static int count();        // fingers on the screen
    static int pressCount();   // of fingers and keys, since the start
    static bool wasPressed();  // in this frame
    static bool wasReleased();
    static bool wasKeyPressed(std::string_view key);

    static Ref<SceneObject> Selected();
    static void Select(Ref<SceneObject> object);
    static int dragThreshold;  // pixels before a press becomes a drag
};
