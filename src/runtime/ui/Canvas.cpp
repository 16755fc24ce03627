/*
 * Ties canvases, groups and masks to the rect of their object while they are shown, and tells
 * Screen about each change. The rect holds plain pointers, so hiding must clear what showing has
 * set.
 */
#include "runtime/ui/Canvas.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"

COMPONENT(Canvas)
COMPONENT(CanvasGroup)
COMPONENT(Mask)

void Canvas::SetSortingOrder(int order) {
    // Setting the same order again costs Screen nothing.
    if (sortingOrder == order) return;
    sortingOrder = order;
    Screen::Changed();
}

void Canvas::SetOwnSorting(bool own) {
    if (ownSorting == own) return;
    ownSorting = own;
    Screen::Changed();
}

void Canvas::OnShown() {
    // The search starts at the parent, so this canvas doesn't count itself. It is made anew at
    // each showing.
    root = !object().parent() || !object().parent()->GetAbove<Canvas>();
    object().rect()->canvas = this;
    Screen::AddCanvas(*this);
}

void Canvas::OnHidden() {
    object().rect()->canvas = nullptr;
    Screen::RemoveCanvas(*this);
}

void CanvasGroup::SetAlpha(float value) {
    if (alpha == value) return;
    alpha = value;
    Screen::Changed();
}

void CanvasGroup::OnShown() {
    object().rect()->group = this;
    Screen::Changed();
}
void CanvasGroup::OnHidden() {
    object().rect()->group = nullptr;
    Screen::Changed();
}
void Mask::OnShown() {
    object().rect()->mask = this;
    Screen::Changed();
}
void Mask::OnHidden() {
    object().rect()->mask = nullptr;
    Screen::Changed();
}
