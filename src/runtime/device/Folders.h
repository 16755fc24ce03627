#pragma once
#include <string>

// Where the game keeps things for this player. The folders exist and belong to their owner only.
namespace Folders {
// Everything into this one folder instead of the desktop's usual places. Say so before anybody asks.
void Use(std::string folder);

std::string Data();    // databases, what can't be had again
std::string Config();  // settings
std::string Cache();   // what the game can download or make again
}  // namespace Folders
