#pragma once
#include <string>
#include <string_view>
#include <unordered_map>

#include "runtime/base/Math.h"

// A compiled pair of GLSL stages. Needs a window.
class Program {
public:
    // Throws an Error with the compiler's own words. `name` is for those words.
    Program(std::string_view name, const std::string& vertex, const std::string& fragment);
    ~Program();
    Program(const Program&) = delete;
    Program& operator=(const Program&) = delete;

    void Use() const;
    int Place(const std::string& uniform) const;  // -1 where the program has none: setting that does nothing

private:
    uint32_t handle = 0;
    mutable std::unordered_map<std::string, int> places;
};
