#include "ui/Popup.h"

#include <algorithm>

#include "runtime/base/Error.h"
#include "runtime/base/Format.h"

static std::vector<const Popup*>& Known() {
    static std::vector<const Popup*> popups;
    return popups;
}

Popup::Popup(int slot, Kind kind, int depth, UIResc resc, bool isStatic)
    : slot(slot), kind(kind), depth(depth), resc(std::move(resc)), isStatic(isStatic) {
    auto place = std::ranges::lower_bound(Known(), slot, {}, &Popup::slot);
    if (place != Known().end() && (*place)->slot == slot) throw Error(Format("Two popups have the number {0}", slot));
    Known().insert(place, this);
}

const std::vector<const Popup*>& Popup::All() { return Known(); }
