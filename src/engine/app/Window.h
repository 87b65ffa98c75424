#pragma once
#include "engine/core/Run.h"
#include "engine/maths/Vector.h"

namespace Engine {

// The window on the desktop or the phone, and what the system tells the game through it.
// Without a display, or for pictures in tests, it is as large as asked for and nobody sees it.
class Window {
public:
    static void Open(const RuntimeSettings& settings);  // an error when the system gives no window
    static bool PumpEvents();                           // false once it was closed
    static void Close();

    // What the cameras fill, in pixels.
    static Vector2Int Size();
    // The picture stays upright: a window that is too wide has a bar of this many pixels at each side.
    static int BarWidth();

    // Shows what was drawn since the last call; for a window that nobody sees it does nothing.
    static void ShowPicture();
    // Lets shown pictures wait for the display, on a fast one for every second refresh or fewer. Returns the seconds
    // that should lie from one to the next, so that no more than `most` come in a second.
    static double LimitPictures(int most);
    static bool IsShown();
    static bool IsMinimised();

    // Tells the player in a box of the system why the program ends, and waits until it was read. Ctrl+C and SIGTERM end
    // both at once. Nothing without a window: a script waits for no click.
    static void ShowMessage(const std::string& title, const std::string& text);
    // The same for a player whose window is gone or never came.
    static void ShowMessageWithoutWindow(const std::string& title, const std::string& text);
};

}  // namespace Engine
