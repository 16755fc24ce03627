#include "runtime/object/Life.h"

#include <mutex>
#include <vector>

#include "runtime/base/Error.h"

uint32_t lifeGeneration[maxLives];

namespace {
std::mutex slotsMutex;  // records of worker threads take slots too
uint32_t nextSlot = 1;
std::vector<uint32_t>& FreeSlots() {
    static auto* slots = new std::vector<uint32_t>;
    return *slots;
}
}  // namespace

Lives::Lives() {
    std::lock_guard lock(slotsMutex);
    auto& free = FreeSlots();
    if (!free.empty()) {
        life_.slot = free.back();
        free.pop_back();
    } else {
        if (nextSlot == maxLives) throw Error("too many objects live at once");
        life_.slot = nextSlot++;
    }
    life_.generation = ++lifeGeneration[life_.slot];
}

void Lives::EndLife() {
    if (!life_.alive()) return;
    std::lock_guard lock(slotsMutex);
    ++lifeGeneration[life_.slot];
    FreeSlots().push_back(life_.slot);
}
