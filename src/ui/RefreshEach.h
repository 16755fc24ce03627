#pragma once
#include <algorithm>
#include <vector>

#include "runtime/object/Ref.h"

// Parts of one class, anywhere on the screen, that are brought up to date together.
template <class T>
class RefreshEach {
public:
    void Add(T& part) {
        if (std::ranges::find(parts, &part, &Ref<T>::get) == parts.end()) parts.push_back(&part);
    }
    void Remove(T& part) {
        std::erase_if(parts, [&](auto& listed) { return !listed || listed.get() == &part; });
    }
    void Refresh() {
        for (size_t i = 0; i < parts.size(); ++i)
            if (Ref<T> part = parts[i]) part->Refresh();
    }

private:
    std::vector<Ref<T>> parts;
};
