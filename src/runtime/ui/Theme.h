#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/base/Color.h"

// Colours and styles by name, from content/theme.xml: one file that changes the look of every screen.
namespace Theme {
// What a node with that style starts from: attributes as a template writes them.
struct Style {
    std::vector<std::pair<std::string, std::string>> attributes;
};

std::optional<Color> FindColor(std::string_view name);
const Style* FindStyle(std::string_view component, std::string_view name);
}  // namespace Theme
