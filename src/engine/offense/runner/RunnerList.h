#pragma once
#include <vector>

namespace Tavo::Mechanism {
// The timed items of one play, past and to come. It keeps its storage from play to play.
template <class Item>
struct RunnerList : std::vector<Item> {
    int currIdx = 0;

    int Count() const { return int(this->size()); }
    int LastIdx() const { return Count() - 1; }

    // None where there is no such item. They hold until the list grows.
    Item* At(int index) { return index >= 0 && index < Count() ? this->data() + index : nullptr; }
    const Item* At(int index) const { return index >= 0 && index < Count() ? this->data() + index : nullptr; }
    Item* CurrentItem() { return At(currIdx); }
    const Item* CurrentItem() const { return At(currIdx); }
    const Item* LastItem() const { return At(LastIdx()); }
    const Item* PrevItem() const { return At(currIdx - 1); }
    const Item* NextItem() const { return currIdx > 0 ? At(currIdx + 1) : nullptr; }

    // Drops that item and all after it; without an index, all after the current one.
    void RemoveReserveItem(int nextIndex = -1) {
        if (nextIndex < 0) nextIndex = currIdx + 1;
        if (nextIndex < Count()) this->resize(nextIndex);
    }
    void Reset() {
        currIdx = 0;
        this->clear();
    }
};
}  // namespace Tavo::Mechanism
