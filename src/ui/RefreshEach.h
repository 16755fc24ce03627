#pragma once
#include <vector>

#include "runtime/object/Ref.h"

// Brings all parts of one class that are on the screen up to date. Each adds itself when it is created.
template <class T>
class RefreshEach {
public:
    static void Add(T* part) { parts.push_back(part); }
    static void Refresh() {
        std::erase_if(parts, [](auto& part) { return !part; });
        for (size_t i = 0; i < parts.size(); ++i)
            if (Ref<T> part = parts[i]) part->Refresh();
    }

private:
    static inline std::vector<Ref<T>> parts;
};
