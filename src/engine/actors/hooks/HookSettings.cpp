/*
 * Cuts a cell's text into names and values and turns those that a hook asks for into its fields.
 * Take marks each setting it finds, so RefuseUnread must come after the reads to catch the names
 * that no field took. The settings are views into the caller's text, which must outlive this
 * object, as must the cells.
 */
#include "engine/actors/hooks/HookSettings.h"

#include <charconv>

#include "foundation/tables/Cells.h"
#include "runtime/base/Format.h"

namespace Tavo::Mechanism {
namespace {
// Without the mark the whole text is the front and nothing remains: "a=1" cut at '=' gives "a" and
// leaves "1", while "a" gives "a" and leaves nothing.
std::string_view CutBefore(char mark, std::string_view& text) {
    std::string_view front = text.substr(0, text.find(mark));
    text.remove_prefix(std::min(front.size() + 1, text.size()));
    return front;
}
}  // namespace

HookSettings::HookSettings(std::string_view text, const Cells& cells) : cells(cells) {
    while (!text.empty()) {
        std::string_view value = CutBefore(' ', text), name = CutBefore('=', value);
        if (!name.empty()) settings.push_back({name, value});
    }
}

std::string_view HookSettings::NextName(std::string_view& names) {
    std::string_view name = CutBefore(',', names);
    // The macro's text has a space after each comma. A blank name would make substr throw.
    return name.substr(name.find_first_not_of(' '));
}

std::optional<std::string_view> HookSettings::Take(std::string_view name) {
    for (Setting& setting : settings)
        if (setting.name == name) {
            setting.wasRead = true;
            return setting.value;
        }
    return {};
}

float HookSettings::Number(std::string_view text) const {
    float number = 0;
    auto [end, error] = std::from_chars(text.begin(), text.end(), number);
    // Trailing characters count as an error too, so "1.5x" is refused.
    if (error != std::errc() || end != text.end()) cells.Fail(Format("\"{0}\" is no number", text));
    return number;
}

int HookSettings::Member(const EnumInfo& info, std::string_view name) const {
    auto value = info.ValueOf(name);
    if (!value) cells.Fail(Format("\"{0}\" is no {1}", name, info.name));
    return *value;
}

void HookSettings::Read(std::string_view name, float& field) {
    if (auto value = Take(name)) field = Number(*value);
}

void HookSettings::Read(std::string_view name, int& field) {
    if (auto value = Take(name)) field = int(Number(*value));
}

void HookSettings::Read(std::string_view name, bool& field) {
    if (auto value = Take(name)) field = Number(*value) != 0;
}

void HookSettings::Read(std::string_view name, Vec3& field) {
    if (auto value = Take(name))
        for (int axis = 0; axis < 3; ++axis) field[axis] = Number(CutBefore('/', *value));
}

void HookSettings::RefuseUnread() const {
    for (const Setting& setting : settings)
        if (!setting.wasRead) cells.Fail(Format("the hook has no setting {0}", setting.name));
}
}  // namespace Tavo::Mechanism
