#include "runtime/base/Enum.h"

#include <algorithm>
#include <numeric>

namespace {
// Takes "First = Max(1, 2)" off the list and answers "First".
std::string_view TakeName(std::string_view& list) {
    list.remove_prefix(std::min(list.find_first_not_of(' '), list.size()));
    std::string_view name = list.substr(0, list.find_first_of(" =,"));
    int depth = 0;
    size_t end = 0;
    for (; end < list.size() && (depth || list[end] != ','); ++end) {
        if (list[end] == '(' || list[end] == '{') ++depth;
        if (list[end] == ')' || list[end] == '}') --depth;
    }
    list.remove_prefix(std::min(end + 1, list.size()));
    return name;
}
}  // namespace

EnumInfo::EnumInfo(const char* name, std::string_view list, const int* values) : name(name) {
    while (!list.empty()) members.push_back({std::string(TakeName(list)), *values++});
    byValue.resize(members.size());
    std::iota(byValue.begin(), byValue.end(), 0);
    byName = byValue;
    std::ranges::stable_sort(byValue, {}, [&](uint32_t i) { return members[i].value; });
    std::ranges::sort(byName, {}, [&](uint32_t i) { return std::string_view(members[i].name); });
}

const std::string& EnumInfo::NameOf(int value) const {
    static const std::string none;
    auto i = std::ranges::lower_bound(byValue, value, {}, [&](uint32_t i) { return members[i].value; });
    return i != byValue.end() && members[*i].value == value ? members[*i].name : none;
}

std::optional<int> EnumInfo::ValueOf(std::string_view name) const {
    auto i = std::ranges::lower_bound(byName, name, {}, [&](uint32_t i) { return std::string_view(members[i].name); });
    return i != byName.end() && members[*i].name == name ? std::optional(members[*i].value) : std::nullopt;
}
