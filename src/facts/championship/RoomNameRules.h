#pragma once
#include <string>

// What a player may call the championship that he opens.
namespace Championship {
enum class NameFault { None, IsMissing, HasWrongLength, HasWrongLetters, IsRude };
NameFault FaultOfRoomName(const std::string& name);

size_t mostCharactersOfRoomName();  // hyphens have no length, and one may stand behind each letter
}  // namespace Championship
