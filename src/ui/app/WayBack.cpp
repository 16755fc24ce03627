#include "ui/app/WayBack.h"

#include <utility>

#include "ui/app/AppMove.h"

namespace {
UI remembered = UI::Max;
}

void WayBack::Remember(UI popup) { remembered = popup; }
void WayBack::Forget() { remembered = UI::Max; }
void WayBack::Take() {
    if (const UI popup = std::exchange(remembered, UI::Max); popup != UI::Max) AppMove::Open(popup);
}
