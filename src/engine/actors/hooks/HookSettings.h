#pragma once
#include <string_view>
#include <vector>

#include "runtime/base/Enum.h"
#include "runtime/base/Math.h"

class Cells;

namespace Tavo::Mechanism {
// "AttachTime=0.9 ifLockMove=1", from a cell of the animator's tables. What can't be read fails that cell.
class HookSettings {
public:
    struct Setting {
        std::string_view name, value;
        bool wasRead = false;
    };

    HookSettings(std::string_view text, const Cells& cells);

    // Each leaves the field as it is when the cell doesn't name it.
    void Read(std::string_view name, float& field);
    void Read(std::string_view name, int& field);
    void Read(std::string_view name, bool& field);
    void Read(std::string_view name, Vec3& field);  // "0/1.6/0.2"
    template <NamedEnum E>
    void Read(std::string_view name, E& field) {
        if (auto value = Take(name)) field = E(Member(::InfoOf<E>(), *value));
    }
    template <class... Fields>
    void ReadAll(std::string_view names, Fields&... fields) {
        (Read(NextName(names), fields), ...);
    }
    void RefuseUnread() const;

    const std::vector<Setting>& all() const { return settings; }
    float Number(std::string_view text) const;

private:
    static std::string_view NextName(std::string_view& names);
    std::optional<std::string_view> Take(std::string_view name);
    int Member(const EnumInfo& info, std::string_view name) const;

    const Cells& cells;
    std::vector<Setting> settings;
};
}  // namespace Tavo::Mechanism

// In a hook's Read: each of these fields is set by the setting of its name.
#define READ_SETTINGS(...) settings.ReadAll(#__VA_ARGS__, __VA_ARGS__)
