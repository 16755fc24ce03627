#pragma once
#include "net/wire/Fields.h"

namespace Net {
// An event that tells how something went: it begins with a code, like an answer, and is read like one.
template <class Event>
struct Outcome {
    static constexpr auto id = Event::id;
    uint16_t code = 0;
    Event event;
    WIRE(code, event)
};
}  // namespace Net
