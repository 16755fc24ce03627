/*
 * Answers questions about the machine through SDL and the system, with a fallback where there is
 * no desktop: the clipboard then lives in memory, the screen counts as 1280 by 720, and no page is
 * opened. The settings for drawing are plain values kept here, and the numbers among them are
 * clamped when set.
 */
#include "runtime/device/Device.h"

#include <SDL.h>
#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <sys/statvfs.h>
#include <unistd.h>

#include <algorithm>

#include "runtime/base/Log.h"
#include "runtime/device/Folders.h"

namespace {
std::string clipboard;  // the desktop's is out of reach without a window
bool fullScreen = false;
int quality = 2, fps = 60;
bool isCardThere = true;

// SDL names no driver until its video part is started, so before that this counts as no desktop as
// well.
bool hasDesktop() {
    const char* driver = SDL_GetCurrentVideoDriver();
    return driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
}

// Asks for the way only: connecting this kind of socket sends nothing. A name is taken to lie somewhere in the world.
bool HasWayTo(const std::string& host) {
    int channel = socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, 0);
    if (channel < 0) return false;
    sockaddr_in somewhere{};
    somewhere.sin_family = AF_INET;
    somewhere.sin_port = htons(443);
    if (inet_pton(AF_INET, host.c_str(), &somewhere.sin_addr) != 1)
        somewhere.sin_addr.s_addr = htonl(0xC0000201);  // 192.0.2.1, kept free for examples
    bool found = connect(channel, reinterpret_cast<sockaddr*>(&somewhere), sizeof somewhere) == 0;
    close(channel);
    return found;
}
}  // namespace

// SDL gives -1 where it can't tell or finds no battery, and that counts as full.
float Device::BatteryLevel() {
    int percent = -1;
    SDL_GetPowerInfo(nullptr, &percent);
    return percent < 0 ? 1.0f : float(percent) / 100;
}

// An unknown state counts as plugged in, and so does having no battery.
bool Device::isCharging() { return SDL_GetPowerInfo(nullptr, nullptr) != SDL_POWERSTATE_ON_BATTERY; }

Device::Network Device::NetworkTo(std::string_view host) {
    bool here = host == "localhost" || host == "::1" || host.starts_with("127.");
    // The condition is the whole of `here || HasWayTo(...)`, so this machine needs no lookup.
    // Mobile is never the answer here.
    return here || HasWayTo(std::string(host)) ? Network::Lan : Network::None;
}

std::string Device::Clipboard() {
    if (!hasDesktop()) return clipboard;
    char* text = SDL_GetClipboardText();
    // SDL's text belongs to the caller, so it is copied and then given back with SDL_free.
    std::string copy = text ? text : "";
    SDL_free(text);
    return copy;
}

void Device::SetClipboard(const std::string& text) {
    clipboard = text;
    if (hasDesktop()) SDL_SetClipboardText(text.c_str());
}

IntPair Device::ScreenSize() {
    SDL_DisplayMode mode{};
    if (hasDesktop() && SDL_GetDesktopDisplayMode(0, &mode) == 0 && mode.w > 0 && mode.h > 0) return {mode.w, mode.h};
    return {1280, 720};
}

bool Device::FullScreen() { return fullScreen; }
void Device::SetFullScreen(bool full) { fullScreen = full; }
int Device::QualityLevel() { return quality; }
bool Device::hasGraphicsCard() { return isCardThere; }
void Device::SetGraphicsCard(bool isThere) { isCardThere = isThere; }
void Device::SetQualityLevel(int level) { quality = std::clamp(level, 0, 2); }
int Device::TargetFps() { return fps; }
void Device::SetTargetFps(int newFps) { fps = std::clamp(newFps, 10, 500); }

void Device::KeepScreenOn() {
    if (hasDesktop()) SDL_DisableScreenSaver();
}

void Device::Vibrate() {}

int64_t Device::FreeSpace() {
    struct statvfs disk {};
    // f_bavail counts blocks of f_frsize bytes: 2,000,000 blocks of 4096 are 8,192,000,000 bytes,
    // which needs the 64 bits. A failed query gives 0.
    return statvfs(Folders::Cache().c_str(), &disk) == 0 ? int64_t(disk.f_bavail) * int64_t(disk.f_frsize) : 0;
}

bool Device::OpenUrl(const std::string& url) {
    constexpr std::string_view scheme = "https://";
    // Bytes beyond ASCII are refused whether char is signed or not: as negative numbers they fail
    // the first test, as large ones the second.
    bool plain = std::ranges::all_of(url, [](char c) { return c > ' ' && c < 127 && !strchr("\"'`\\<>", c); });
    if (!url.starts_with(scheme) || url.size() == scheme.size() || !plain) {
        Log::Warning("a page that isn't safe to open was left closed");
        return false;
    }
    return hasDesktop() && SDL_OpenURL(url.c_str()) == 0;
}

