#include "foundation/tables/RowMap.h"

// The slot of a key, or the free one where it belongs.
size_t KeyIndex::SlotOf(int key) const {
    size_t mask = slots.size() - 1;
    size_t at = (uint32_t(key) * 0x9E3779B97F4A7C15u >> 32) & mask;
    while (slots[at].row && slots[at].key != key) at = (at + 1) & mask;
    return at;
}

const void* KeyIndex::Find(int key) const { return count ? slots[SlotOf(key)].row : nullptr; }

bool KeyIndex::Add(int key, const void* row) {
    if (Find(key)) return false;
    Set(key, row);
    return true;
}

void KeyIndex::Set(int key, const void* row) {
    if (count * 2 >= slots.size()) Grow();
    Slot& slot = slots[SlotOf(key)];
    if (!slot.row) ++count;
    slot = {key, row};
}

void KeyIndex::Grow() {
    auto old = std::exchange(slots, std::vector<Slot>(std::max<size_t>(slots.size() * 4, 16)));
    for (const Slot& slot : old)
        if (slot.row) slots[SlotOf(slot.key)] = slot;
}

void KeyIndex::Clear() {
    slots.clear();
    count = 0;
}
