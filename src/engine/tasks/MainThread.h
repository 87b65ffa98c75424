#pragma once
#include <functional>

namespace Engine {

// Hands calls from any thread to the frame loop.
//
//     MainThread::Post([bytes] { ShowPicture(bytes); });
//
// The call never runs inside the post. The loop empties the queue once a frame; what is posted meanwhile waits for the
// next frame.
class MainThread {
public:
    static void Post(std::function<void()> call);  // any thread

    static void SetHere();  // a `Runtime` does: phones start the game on another thread than they load it on
    static bool IsHere();

    // What the frame loop does; tests without one call it themselves. An error in a call is logged and ends only that.
    static void RunPosted();

    // Drops what was posted and all waiting tasks with it, once the workers have finished what they are at.
    static void Clear();
};

}  // namespace Engine
