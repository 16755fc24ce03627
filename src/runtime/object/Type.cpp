#include "runtime/object/Type.h"

#include <map>

namespace {
// Filled before main begins, so it makes itself on first use.
std::map<std::string, Types::Getter, std::less<>>& Registry() {
    static auto* registry = new std::map<std::string, Types::Getter, std::less<>>;
    return *registry;
}
}  // namespace

Type::Type() = default;
Type::Type(Type&&) = default;
Type::~Type() = default;

void Type::AddFields(std::string_view names, std::initializer_list<Place> places) {
    fields.reserve(fields.size() + places.size());
    for (auto [offset, kind] : places) {
        const size_t end = std::min(names.find(','), names.size());
        std::string_view name = names.substr(0, end);
        names.remove_prefix(std::min(end + 1, names.size()));
        while (name.starts_with(' ')) name.remove_prefix(1);
        while (name.ends_with(' ')) name.remove_suffix(1);
        fields.push_back({std::string(name), offset, kind});
    }
}

const Field* Type::FindField(std::string_view name) const {
    for (const Type* type = this; type; type = type->base)
        for (const Field& field : type->fields)
            if (field.name == name) return &field;
    return nullptr;
}

const Method* Type::FindMethod(std::string_view name) const {
    for (const Type* type = this; type; type = type->base)
        for (const Method& method : type->methods)
            if (method.name == name) return &method;
    return nullptr;
}

bool Types::Register(const char* name, Getter getter) {
    // Templates write Match.Player for Match::Player.
    std::string key = name;
    for (size_t at; (at = key.find("::")) != std::string::npos;) key.erase(at, 1)[at] = '.';
    return Registry().emplace(key, getter).second;
}

const Type* Types::Find(std::string_view name) {
    auto found = Registry().find(name);
    return found == Registry().end() ? nullptr : &found->second();
}

std::vector<const Type*> Types::All() {
    std::vector<const Type*> all;
    for (auto& [name, getter] : Registry()) all.push_back(&getter());
    return all;
}
