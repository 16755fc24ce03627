#include "runtime/draw/Window.h"

#include <SDL.h>
#include <epoxy/gl.h>

#include "runtime/asset/Picture.h"
#include "runtime/base/Error.h"
#include "runtime/base/Log.h"
#include "runtime/draw/desktop/WindowManager.h"

namespace {
[[noreturn]] void Fail(const std::string& what) { throw Error(what + ": " + SDL_GetError()); }

constexpr IntPair leastSize{960, 540};

// Screens come and go: of its upper edge enough must be there to take hold of it.
bool isWithinReach(IntPair position, IntPair size) {
    constexpr int grip = 100;
    const SDL_Rect head{position.x, position.y, size.x, grip};
    for (int i = 0; i < SDL_GetNumVideoDisplays(); ++i) {
        SDL_Rect screen, seen;
        if (SDL_GetDisplayUsableBounds(i, &screen) == 0 && SDL_IntersectRect(&head, &screen, &seen) && seen.w >= grip &&
            seen.h >= grip / 2)
            return true;
    }
    return false;
}

void StartVideo(bool hidden) {
    SDL_SetHint(SDL_HINT_APP_NAME, "Rexball 3");
    SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");  // the player may be asked first
    // A picture without a display, even where one is there: nothing may flash up or take the focus.
    if (hidden) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    int failed = SDL_InitSubSystem(SDL_INIT_VIDEO);
    if (hidden) SDL_ResetHint(SDL_HINT_VIDEODRIVER);
    if (failed) Fail("no screen can be opened");
    // Without a display SDL picks a driver that shows nothing, and the game would go on unseen.
    if (!hidden && !SDL_GetHint(SDL_HINT_VIDEODRIVER) && std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen")
        throw Error("there is no screen here. Start the game from a desktop");
    // Held once more than windows do, so that it stays: some drivers leave their memory behind when unloaded.
    static bool loaded = SDL_GL_LoadLibrary(nullptr) == 0;
    if (!loaded) Fail("this machine has no OpenGL");
}

void HearDriver() {
    if (!epoxy_has_gl_extension("GL_KHR_debug")) return;
    glEnable(GL_DEBUG_OUTPUT);
    glDebugMessageControl(GL_DONT_CARE, GL_DONT_CARE, GL_DEBUG_SEVERITY_NOTIFICATION, 0, nullptr, false);
    glDebugMessageControl(GL_DEBUG_SOURCE_SHADER_COMPILER, GL_DONT_CARE, GL_DONT_CARE, 0, nullptr, false);
    glDebugMessageCallback(
        [](GLenum, GLenum type, GLuint, GLenum, GLsizei, const char* text, const void*) {
            if (type == GL_DEBUG_TYPE_ERROR) Log::Error(std::string("graphics: ") + text);
        },
        nullptr);
}
}  // namespace

Window::Window(const Options& options) {
    StartVideo(options.hidden);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);  // scenes are drawn into frames of their own
    uint32_t flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
    if (options.hidden) flags |= SDL_WINDOW_HIDDEN;
    if (options.place.fullScreen) flags |= SDL_WINDOW_FULLSCREEN_DESKTOP;
    if (options.place.maximized) flags |= SDL_WINDOW_MAXIMIZED;
    IntPair size = options.place.size, at = options.place.position.value_or(IntPair(SDL_WINDOWPOS_CENTERED));
    if (options.place.position && !isWithinReach(at, size)) at = IntPair(SDL_WINDOWPOS_CENTERED);
    window = SDL_CreateWindow(options.title.c_str(), at.x, at.y, size.x, size.y, flags);
    if (!window) Fail("no window can be opened");
    if (!options.hidden) SDL_SetWindowMinimumSize(window, leastSize.x, leastSize.y);
    if (options.place.fullScreen && !WindowManager::manages(window))
        SDL_SetWindowFullscreen(window, 0), FillScreen(true);
    // One for all windows there ever are, so that what textures and meshes left on the card stays theirs.
    static SDL_GLContext context = nullptr;
    if (!context) context = SDL_GL_CreateContext(window);
    if (!context || SDL_GL_MakeCurrent(window, context) != 0) {
        std::string reason = SDL_GetError();
        SDL_DestroyWindow(window);
        throw Error("this machine has no OpenGL 3.3: " + reason);
    }
    HearDriver();
    WaitForScreen(options.waitsForScreen);
}

bool Window::hasGraphicsCard() {
    auto name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    std::string_view renderer = name ? name : "";
    return !renderer.starts_with("llvmpipe") && !renderer.starts_with("softpipe");
}

Window::~Window() { SDL_DestroyWindow(window); }

IntPair Window::size() const {
    IntPair size{1};
    SDL_GL_GetDrawableSize(window, &size.x, &size.y);
    return glm::max(size, IntPair(1));
}

Vec2 Window::pixelsPerPoint() const {
    IntPair points{1};
    SDL_GetWindowSize(window, &points.x, &points.y);
    return Vec2(size()) / Vec2(glm::max(points, IntPair(1)));
}

Window::Place Window::place() const {
    Place now = beforeFilling.value_or(Place());
    now.fullScreen = FullScreen();
    if (beforeFilling) return now;
    IntPair inside{0}, frame{0};
    SDL_GetWindowSize(window, &now.size.x, &now.size.y);
    SDL_GetWindowPosition(window, &inside.x, &inside.y);
    SDL_GetWindowBordersSize(window, &frame.y, &frame.x, nullptr, nullptr);
    now.position = inside - frame;  // a window opens with its frame in that place
    now.maximized = SDL_GetWindowFlags(window) & SDL_WINDOW_MAXIMIZED;
    return now;
}

bool Window::isMinimized() const { return SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED; }

void Window::Raise() {
    if (isMinimized()) SDL_RestoreWindow(window);
    SDL_RaiseWindow(window);
}

void Window::SetIcon(const Picture& picture) {
    auto* pixels = const_cast<uint8_t*>(picture.pixels.data());
    SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormatFrom(pixels, picture.width, picture.height, 32, picture.width * 4,
                                                           SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(window, icon);
    SDL_FreeSurface(icon);
}

bool Window::FullScreen() const { return beforeFilling || SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN_DESKTOP; }

void Window::FillScreen(bool full) {
    if (full == FullScreen()) return;
    const Place before = place();
    SDL_Rect screen{0, 0, before.size.x, before.size.y};
    if (full) {
        SDL_GetDisplayBounds(std::max(SDL_GetWindowDisplayIndex(window), 0), &screen);
        beforeFilling = before;
    } else {
        const IntPair position = before.position.value_or(IntPair(0));
        screen.x = position.x;
        screen.y = position.y;
        beforeFilling.reset();
    }
    SDL_SetWindowPosition(window, screen.x, screen.y);
    SDL_SetWindowSize(window, screen.w, screen.h);
}

void Window::SetFullScreen(bool full) {
    if (!WindowManager::manages(window)) return FillScreen(full);
    if (SDL_SetWindowFullscreen(window, full ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0) != 0)
        Log::Warning(std::string("the window can't change to or from full screen: ") + SDL_GetError());
}

void Window::WaitForScreen(bool wait) { SDL_GL_SetSwapInterval(wait ? 1 : 0); }

void Window::Show() { SDL_GL_SwapWindow(window); }
