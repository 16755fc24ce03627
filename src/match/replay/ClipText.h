#pragma once
#include <string>

#include "match/replay/Clip.h"
#include "runtime/object/Shared.h"

// Clips as the lines of a replay file.
namespace Replay {
std::string WriteClip(const Clip& clip);
// Adds those before the first damage, and answers what is wrong there; nothing when all of them are sound.
std::string ReadClips(std::vector<Shared<Clip>>& clips, std::string_view text);
}  // namespace Replay
