#pragma once
#include <cstdint>
#include <vector>

#include "runtime/object/Type.h"

class Component;

// The shown components whose classes override one of the runtime's repeated calls, in the order they were shown.
class CallList {
public:
    static void Add(Component& component);
    static void Remove(Component& component);
    static void Run(Call call);

private:
    std::vector<Component*> components;
    size_t gaps = 0;

    static CallList& For(int index);
    void Close(int index);
};
