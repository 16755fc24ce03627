#include "ui/app/WayBack.h"

#include "ui/app/AppMove.h"

namespace {
UI remembered = UI::Max, destination = UI::Max;
}

void WayBack::Remember(UI popup, UI ledTo) { remembered = popup, destination = ledTo; }
void WayBack::Forget() { destination = UI::Max; }
void WayBack::Take(UI closed) {
    if (closed != destination) return;
    destination = UI::Max;
    AppMove::Open(remembered);
}
