#include "runtime/driver/KeptWindow.h"

#include "runtime/device/KeyValueStore.h"

namespace {
constexpr int framesToRest = 20;
constexpr const char *widthKey = "WindowWidth", *heightKey = "WindowHeight", *leftKey = "WindowLeft",
                     *topKey = "WindowTop", *maximizedKey = "WindowMaximized", *fullScreenKey = "WindowFullScreen";
}  // namespace

Window::Place KeptWindow::Last() {
    const KeyValueStore& kept = KeyValueStore::Settings();
    Window::Place place;
    place.size = {kept.GetInt(widthKey, place.size.x), kept.GetInt(heightKey, place.size.y)};
    if (kept.Has(leftKey)) place.position = {kept.GetInt(leftKey), kept.GetInt(topKey)};
    place.maximized = kept.GetInt(maximizedKey);
    place.fullScreen = kept.GetInt(fullScreenKey);
    return place;
}

void KeptWindow::Follow(const Window& window) {
    if (window.isMinimized()) return;
    const Window::Place now = window.place();
    if (now != seen) framesAtRest = 0;
    seen = now;
    if (++framesAtRest != framesToRest) return;
    KeyValueStore& kept = KeyValueStore::Settings();
    kept.SetInt(fullScreenKey, now.fullScreen);
    if (now.fullScreen) return;  // it comes back to where it was
    kept.SetInt(maximizedKey, now.maximized);
    if (now.maximized) return;
    kept.SetInt(widthKey, now.size.x);
    kept.SetInt(heightKey, now.size.y);
    kept.SetInt(leftKey, now.position->x);
    kept.SetInt(topKey, now.position->y);
}
