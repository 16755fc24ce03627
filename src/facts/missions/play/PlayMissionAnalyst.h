#pragma once
#include <optional>

#include "facts/missions/play/PlayMissionManager.h"

// Chooses goals by how the club's season has gone.
namespace PlayMissionAnalyst {
// One more for that mission, none when no row qualifies. Its items from `firstNew` on were chosen just now.
std::optional<PlayMissionItem> Choose(const PlayMission& mission, size_t firstNew);
// The lineup may have changed since they were chosen: true when somebody loses his. Once the game has begun, all stay.
bool DropOfBenched(PlayMission& mission);
}  // namespace PlayMissionAnalyst
