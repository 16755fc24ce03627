#pragma once
#include "runtime/base/Math.h"
#include "runtime/object/Component.h"

// A layer of the interface. The topmost one fills the window; those below it may be drawn in an order of their own.
class Canvas : public Component {
public:
    int SortingOrder() const { return sortingOrder; }
    void SetSortingOrder(int order);
    void SetOwnSorting(bool own);
    bool isRoot() const { return root; }  // there is no canvas above
    // With a size of its own a topmost canvas stays off the window and takes no touches: see WorldCanvas.
    Vec2 ownSize() const { return pixels; }
    bool isOnWindow() const { return pixels == Vec2(0); }

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    friend class Screen;
    int sortingOrder = 0;
    bool ownSorting = false, root = false;
    Vec2 pixels{0};

    FIELDS(Component, sortingOrder, ownSorting, pixels)
};

// Fades and locks everything below it together.
class CanvasGroup : public Component {
public:
    float Alpha() const { return alpha; }
    void SetAlpha(float value);
    bool interactable = true;   // off: controls below are disabled
    bool blocksTouches = true;  // off: touches go through

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    float alpha = 1;

    FIELDS(Component, alpha, interactable, blocksTouches)
};

// Shows what is below it only inside its box.
class Mask : public Component {
protected:
    void OnShown() override;
    void OnHidden() override;

    FIELDS(Component)
};
