#pragma once
#include "runtime/base/Math.h"
#include "runtime/draw/DrawList.h"
#include "runtime/object/Ref.h"

class Canvas;
class Graphic;
class LayoutRect;
class SceneObject;

// The interface as a whole: its size, what it looks like now, and what is under a finger.
class Screen {
public:
    static constexpr Vec2 designSize{1280, 720};

    static void Resize(IntPair pixels);
    static IntPair size();
    static float scale();  // pixels for one unit: at 1920×1080 everything grows by half

    static void Changed();  // something visible did
    // Lays out what changed, and lists what to draw. The revision tells whether the list is a new one.
    static const DrawList& Update();
    static uint32_t revision();
    static void List(const Canvas& canvas, DrawList& onto);  // one that isn't on the window, after Update

    // The topmost thing that receives touches there. One test for all canvases.
    static Ref<SceneObject> At(Vec2 pixels);
    static bool isWithinReach(const SceneObject& object);  // a touch on its middle is for it, or for what it holds
    // A control is off when a group above it is.
    static bool isInteractable(const SceneObject& object);

private:
    friend class Canvas;
    friend class Layout;
    static void AddCanvas(Canvas& canvas);
    static void RemoveCanvas(Canvas& canvas);

    struct Look;  // what holds for a part of the interface from above
    static void FitRoot(LayoutRect& root);
    static void Draw(LayoutRect& rect, Look look, bool isLayer);
};
