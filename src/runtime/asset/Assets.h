#pragma once
#include <string>
#include <string_view>
#include <typeindex>

#include "runtime/object/Shared.h"

// Finds what the packer made of content/, by path without ending: Assets::Load<Sprite>("icons/gear").
// Each thing is loaded once and kept while somebody holds it; what is missing is empty and logged once.
namespace Assets {
// Bytes as they stand in the package: tables, texts, templates.
struct Bytes {
    std::string_view data;
};

using Loader = std::shared_ptr<void> (*)(std::string_view path);
void RegisterLoader(std::type_index type, Loader loader);
std::shared_ptr<void> LoadAny(std::type_index type, std::string_view path);

template <class T>
Shared<T> Load(std::string_view path) {
    return Shared<T>(std::static_pointer_cast<T>(LoadAny(typeid(T), path)));
}
// The bytes at a path with its ending ("tables/String.csv"); empty when there are none. They stay valid.
std::optional<std::string_view> Read(std::string_view path);
}  // namespace Assets
