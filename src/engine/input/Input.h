#pragma once
#include "engine/describe/Enumeration.h"
#include "engine/maths/Vector.h"

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

ENGINE_ENUM(TouchPhase, int, Began = 0, Moved, Stationary, Ended, Cancelled)

// What one finger did in this frame. One that went down and up within the frame has two entries.
struct Touch {
    int64_t id = 0;
    TouchPhase phase = TouchPhase::Began;
    Vector2 position{0};       // pixels from the lower left corner of the screen
    Vector2 movement{0};       // since the frame before
    Vector2 pressPosition{0};  // where it went down
};

// Keys by their place on the keyboard, with the numbers of the USB standard, which SDL's scancodes follow.
ENGINE_ENUM(Key, int, None = 0, A = 4, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
            One = 30, Two, Three, Four, Five, Six, Seven, Eight, Nine, Zero, Enter = 40, Escape, Backspace, Tab, Space,
            F1 = 58, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12, Home = 74, Delete = 76, End, Right = 79, Left, Down,
            Up, LeftControl = 224, LeftShift, RightControl = 228, RightShift, Back = 270, RightMouseButton = 512)

// Fingers, the mouse that stands in for one, and keys. Everything holds for the length of a frame.
class Input {
public:
    // The primary pointer: the first finger that went down. A press and a release within one frame count as both.
    static Vector2 PointerPosition();
    static bool IsPointerHeld();
    static bool WasPointerPressed();
    static bool WasPointerReleased();

    static const std::vector<Touch>& Touches();

    // Without it a finger is ignored while another one is down.
    static void SetMultiTouch(bool on);

    static bool IsHeld(Key key);
    static bool WasPressed(Key key);
    static const std::vector<Key>& TypedKeys();  // with the repeats of a held key
    static const std::string& TypedText();       // UTF-8
    static void ShowKeyboard(bool show);         // on phones

    // Whoever asks later in this frame finds no finger and no key.
    static void IgnoreRestOfFrame();

    // What the window reports, and what tests and the robot do. It counts from the next frame on. A press that
    // follows a release waits for one more, and with it all that comes after.
    // A mouse that moves without a button down only moves the pointer.
    static constexpr int64_t mouse = -1;
    static void Inject(int64_t id, TouchPhase phase, const Vector2& position);
    static void CancelTouches();  // of all fingers: whatever held them is lost
    static void InjectKey(Key key, bool down);
    static void InjectText(std::string_view text);

    static void BeginFrame();
    static void Clear();
};

}  // namespace Engine
