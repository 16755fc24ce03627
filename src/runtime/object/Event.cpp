#include "runtime/object/Event.h"

#include "runtime/object/Clone.h"
#include "runtime/object/Component.h"
#include "runtime/object/Type.h"

void EventCore::CallWires(const void* value) const {
    for (size_t i = 0; i < wires_.size(); ++i) {
        Wire wire = wires_[i];
        if (wire.owner) wire.method->call(*wire.owner, wire.argument ? wire.argument.get() : value);
    }
}

void EventCore::CopyWires(const EventCore& from, const Twins& twins) {
    wires_ = from.wires_;
    for (Wire& wire : wires_) twins.Follow(wire.owner);
}
