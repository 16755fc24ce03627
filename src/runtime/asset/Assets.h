#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <typeindex>

#include "runtime/object/Shared.h"

// Finds what the packer made of content/, by path without ending: Assets::Load<Sprite>("Icons/gear"),
// Assets::Load<Atlas>("Icons"). Each thing is loaded when it is first asked for and kept while somebody holds it, at
// least until the next FreeUnused. What is missing is empty and logged once. For the main thread.
namespace Assets {
// A loader returns none when a file it read is missing, and throws an Error when there is more to say.
using Loader = std::shared_ptr<void> (*)(std::string_view path);
void RegisterLoader(std::type_index type, Loader loader);
std::shared_ptr<void> LoadAny(std::type_index type, std::string_view path);

template <class T>
Shared<T> Load(std::string_view path) {
    return Shared<T>(std::static_pointer_cast<T>(LoadAny(typeid(T), path)));
}
void FreeUnused();

// The bytes at a path with its ending ("tables/String.csv"); empty when there are none. They stay valid.
std::optional<std::string_view> Read(std::string_view path);
// The same, and says nothing when there are none.
std::optional<std::string_view> Find(std::string_view path);

// A package, or a plain folder laid out like one. What is mounted later wins. At first there are the packages of the
// folder "content" beside the program. False, and logged, when it can't be read.
bool Mount(const std::string& path);
// What came from it stays valid.
void Unmount(const std::string& path);
void UnmountAll();
}  // namespace Assets
