#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "runtime/base/Enum.h"
#include "runtime/base/Math.h"

// The machine the game runs on. Everything works without a window too.
namespace Device {
ENUM(Network, None, Mobile, Lan)

float BatteryLevel();  // 0 to 1; 1 without a battery
bool isCharging();     // or plugged in
// What leads to this host, or to the world without one. This machine is always in reach.
Network NetworkTo(std::string_view host = {});

std::string Clipboard();
void SetClipboard(const std::string& text);

IntPair ScreenSize();  // of the whole display, never 0
// What the settings chose; whoever draws reads it each frame.
bool FullScreen();  // or a window
void SetFullScreen(bool full);
int QualityLevel();  // 0 low, 1 medium, 2 high
void SetQualityLevel(int level);
bool hasGraphicsCard();  // or else the processor draws; there is one until the window says so
void SetGraphicsCard(bool isThere);
int TargetFps();
void SetTargetFps(int fps);
void KeepScreenOn();
void Vibrate();  // where there is something to vibrate

int64_t FreeSpace();  // in bytes, where the game keeps what it downloads
// Shows a page in the player's browser. Only https: addresses come from servers and tables.
bool OpenUrl(const std::string& url);
const char* AppVersion();
}  // namespace Device
