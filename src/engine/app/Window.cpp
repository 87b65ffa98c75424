#include "engine/app/Window.h"

#include "engine/core/Errors.h"
#include "engine/input/Input.h"
#include "engine/loop/FramePace.h"
#include "engine/scene/Scene.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <csignal>
#include <cstdlib>
#include <string_view>
#ifdef __linux__
#include <pthread.h>
#include <sys/prctl.h>
#endif

namespace Engine {

namespace {

struct WindowState {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    Vector2Int size{1080, 1920};
    int barWidth = 0;
    int refreshesEach = 1;  // of the display, for a picture
    bool isShown = false;
    bool isMinimised = false;
    bool isClosed = false;
};
WindowState display;

[[noreturn]] void Fail(const std::string& what) {
    const std::string reason = SDL_GetError();
    Window::Close();
    throw InvalidOperation(what + ": " + reason);
}

// The game's proportions, as large as the display lets them be.
Vector2Int FitToDisplay(Vector2Int size) {
    SDL_Rect room;
    if (SDL_GetDisplayUsableBounds(0, &room)) return size;
    const float share = std::min({1.0f, room.w * 0.95f / size.x, room.h * 0.9f / size.y});
    return {std::lround(size.x * share), std::lround(size.y * share)};
}

// Without a graphics driver a display refuses the first thing that SDL asks for. Xlib would end the program then, while
// SDL tries another way and tells when there is none.
bool LoadOpenGl() {
    using Handler = int (*)(void* display, void* refusal);
    Handler (*setHandler)(Handler) = nullptr;
    if (std::string_view(SDL_GetCurrentVideoDriver()) == "x11") {
        void* const xlib = SDL_LoadObject("libX11.so.6");
        setHandler = reinterpret_cast<Handler (*)(Handler)>(SDL_LoadFunction(xlib, "XSetErrorHandler"));
    }
    const Handler usual = setHandler ? setHandler([](void*, void*) { return 0; }) : nullptr;
    const bool isLoaded = SDL_GL_LoadLibrary(nullptr) == 0;
    if (setHandler) setHandler(usual);
    return isLoaded;
}

// Loading the display driver takes most of a start, so it stays for the next run of this process.
void StartVideo(bool isShown) {
    static bool wasShown = false;
    if (SDL_WasInit(SDL_INIT_VIDEO) && wasShown != isShown) SDL_QuitSubSystem(SDL_INIT_VIDEO);
    wasShown = isShown;
    if (isShown) {
        SDL_ResetHint(SDL_HINT_VIDEODRIVER);
        SDL_ResetHint(SDL_HINT_NO_SIGNAL_HANDLERS);
    } else {
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // nobody asks for events here, and Ctrl+C must still end it
    }
    if (SDL_WasInit(SDL_INIT_VIDEO)) return;
    if (SDL_InitSubSystem(SDL_INIT_VIDEO)) Fail("There is no display");
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 24);
    SDL_GL_SetAttribute(SDL_GL_ALPHA_SIZE, 0);
    if (!LoadOpenGl()) Fail("There is no OpenGL ES");
}

void CreateWindow(const RuntimeSettings& settings) {
    // Who has no visible window draws elsewhere and needs this one only to speak to the driver.
    const Vector2Int size = display.isShown ? FitToDisplay(display.size) : Vector2Int(1);
    const Uint32 flags =
        SDL_WINDOW_OPENGL | (display.isShown ? SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI : SDL_WINDOW_HIDDEN);
    for (const int samples : {display.isShown ? 4 : 0, 0}) {  // smooth edges where the driver has them
        SDL_GL_SetAttribute(SDL_GL_MULTISAMPLEBUFFERS, samples ? 1 : 0);
        SDL_GL_SetAttribute(SDL_GL_MULTISAMPLESAMPLES, samples);
        display.window = SDL_CreateWindow(settings.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                          size.x, size.y, flags);
        if (display.window) display.context = SDL_GL_CreateContext(display.window);
        if (display.context) return;
        if (display.window) SDL_DestroyWindow(std::exchange(display.window, nullptr));
    }
    Fail("No window with OpenGL ES 3.0 could be opened");
}

void MeasureWindow() {
    constexpr int widest[] = {3, 4};  // a tablet's proportions
    Vector2Int whole;
    SDL_GL_GetDrawableSize(display.window, &whole.x, &whole.y);
    display.barWidth = std::max(0, whole.x - whole.y * widest[0] / widest[1]) / 2;
    display.size = glm::max({whole.x - 2 * display.barWidth, whole.y}, Vector2Int(1));  // canvases divide by it
}

void SetMinimised(bool isMinimised) {
    if (std::exchange(display.isMinimised, isMinimised) != isMinimised) Scene::RunPause(isMinimised);
}

// SDL counts in points from the upper left, everyone else in pixels from the lower left.
Vector2 ToPixels(float shareX, float shareY) {
    return {shareX * static_cast<float>(display.size.x + 2 * display.barWidth) - static_cast<float>(display.barWidth),
            (1 - shareY) * static_cast<float>(display.size.y)};
}
Vector2 MousePosition(int x, int y) {
    int width = 1, height = 1;
    SDL_GetWindowSize(display.window, &width, &height);
    return ToPixels((static_cast<float>(x) + 0.5f) / static_cast<float>(width),
                    (static_cast<float>(y) + 0.5f) / static_cast<float>(height));
}

void HandleWindow(const SDL_WindowEvent& event) {
    switch (event.event) {
        case SDL_WINDOWEVENT_SIZE_CHANGED: MeasureWindow(); break;
        case SDL_WINDOWEVENT_MINIMIZED: SetMinimised(true); break;
        case SDL_WINDOWEVENT_RESTORED:
        case SDL_WINDOWEVENT_MAXIMIZED: SetMinimised(false); break;
        case SDL_WINDOWEVENT_FOCUS_GAINED: Scene::RunFocus(true); break;
        case SDL_WINDOWEVENT_FOCUS_LOST: Scene::RunFocus(false); break;
        case SDL_WINDOWEVENT_CLOSE: display.isClosed = true; break;
        default: break;
    }
}

void HandleFinger(const SDL_TouchFingerEvent& finger, TouchPhase phase) {
    Input::Inject(finger.fingerId, phase, ToPixels(finger.x, finger.y));
}

void Handle(const SDL_Event& event) {
    // A finger also comes as a mouse, and must not count twice.
    switch (event.type) {
        case SDL_QUIT: display.isClosed = true; break;
        case SDL_WINDOWEVENT: HandleWindow(event.window); break;
        case SDL_FINGERDOWN: HandleFinger(event.tfinger, TouchPhase::Began); break;
        case SDL_FINGERMOTION: HandleFinger(event.tfinger, TouchPhase::Moved); break;
        case SDL_FINGERUP: HandleFinger(event.tfinger, TouchPhase::Ended); break;
        case SDL_MOUSEMOTION:
            if (event.motion.which == SDL_TOUCH_MOUSEID) break;
            Input::Inject(Input::mouse, TouchPhase::Moved, MousePosition(event.motion.x, event.motion.y));
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_RIGHT) {
                Input::InjectKey(Key::RightMouseButton, event.button.state == SDL_PRESSED);
            }
            if (event.button.which == SDL_TOUCH_MOUSEID || event.button.button != SDL_BUTTON_LEFT) break;
            Input::Inject(Input::mouse, event.button.state == SDL_PRESSED ? TouchPhase::Began : TouchPhase::Ended,
                          MousePosition(event.button.x, event.button.y));
            break;
        case SDL_KEYDOWN:
        case SDL_KEYUP:
            Input::InjectKey(static_cast<Key>(event.key.keysym.scancode), event.key.state == SDL_PRESSED);
            break;
        case SDL_TEXTINPUT: Input::InjectText(event.text.text); break;
        default: break;
    }
}

// SDL makes events of these signals, which nobody reads meanwhile, and shows the box from a process of its own.
void ShowBox(const std::string& title, const std::string& text) {
    const auto onInterrupt = std::signal(SIGINT, SIG_DFL);
    const auto onTermination = std::signal(SIGTERM, SIG_DFL);
#ifdef __linux__
    pthread_atfork(nullptr, nullptr, [] { prctl(PR_SET_PDEATHSIG, SIGTERM); });
#endif
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), display.window);
    std::signal(SIGINT, onInterrupt);
    std::signal(SIGTERM, onTermination);
}

}  // namespace

void Window::Open(const RuntimeSettings& settings) {
    display = {};
    display.size = {settings.width, settings.height};
    if (!settings.hasWindow && !settings.canDraw) return;

    StartVideo(settings.hasWindow);
    // With SDL_VIDEODRIVER=offscreen a whole game runs where nobody sees it. SDL also takes that way by itself when it
    // finds no display, and then the player would wait for nothing.
    const bool isSeen = std::string_view(SDL_GetCurrentVideoDriver()) != "offscreen";
    if (settings.hasWindow && !isSeen && !std::getenv("SDL_VIDEODRIVER")) {
        throw InvalidOperation("There is no display. SDL_VIDEODRIVER=offscreen runs the game without one.");
    }
    display.isShown = settings.hasWindow && isSeen;
    CreateWindow(settings);
    if (display.isShown) {
        MeasureWindow();
        SDL_GL_SetSwapInterval(display.refreshesEach);
    }
}

bool Window::PumpEvents() {
    for (SDL_Event event; display.window && SDL_PollEvent(&event);) Handle(event);
    return !display.isClosed;
}

void Window::Close() {
    if (display.context) SDL_GL_DeleteContext(display.context);
    if (display.window) SDL_DestroyWindow(display.window);
    display = {};
}

Vector2Int Window::Size() { return display.size; }

int Window::BarWidth() { return display.barWidth; }

bool Window::IsShown() { return display.isShown; }
bool Window::IsMinimised() { return display.isMinimised; }

void Window::ShowMessage(const std::string& title, const std::string& text) {
    if (display.isShown) ShowBox(title, text);
}

void Window::ShowMessageWithoutWindow(const std::string& title, const std::string& text) {
    const char* driver = std::getenv("SDL_VIDEODRIVER");
    if (!driver || std::string_view(driver) != "offscreen") ShowBox(title, text);
}

void Window::ShowPicture() {
    if (display.isShown) SDL_GL_SwapWindow(display.window);
}

double Window::LimitPictures(int most) {
    SDL_DisplayMode mode{};
    if (display.isShown) SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(display.window), &mode);
    if (mode.refresh_rate <= 0) return 1.0 / most;  // it doesn't say
    const int refreshes = FramePace::RefreshesEach(mode.refresh_rate, most);
    if (std::exchange(display.refreshesEach, refreshes) != refreshes) SDL_GL_SetSwapInterval(refreshes);
    return std::max(1.0 / most, static_cast<double>(refreshes) / mode.refresh_rate);
}

}  // namespace Engine
