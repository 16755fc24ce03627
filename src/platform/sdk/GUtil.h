#pragma once
#include "runtime/device/Device.h"

// Leads out of the game.
namespace GUtil {
inline void OpenUrlLink(const std::string& address) { Device::OpenUrl(address); }  // in the player's browser
}  // namespace GUtil
