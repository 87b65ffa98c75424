#pragma once
#include "engine/json/JsonForward.h"
#include "engine/maths/Vector.h"
#include "engine/storage/TemporaryFolder.h"

#include <sys/types.h>

#include <optional>
#include <string>

namespace Desktop {

// A browser without a window as a child process, steered by JSON messages. It has a profile of its own, which goes with
// it, and reaches no network. When the game is killed, the line between them closes and the browser ends by itself.
class BrowserProcess {
public:
    static constexpr const char* program = "chromium-headless-shell";  // looked for on the PATH

    struct Options {
        std::string folder;          // the profile is made in it
        Engine::Vector2Int size{0};  // in the page's units
        float pixelsPerUnit = 1;
        bool hasSound = false;
    };
    explicit BrowserProcess(const Options& options);  // an error when it can't be started
    ~BrowserProcess();
    BrowserProcess(const BrowserProcess&) = delete;
    BrowserProcess& operator=(const BrowserProcess&) = delete;

    // Both raise an error once the browser is gone. Sending never waits: one that has stopped reading counts as gone.
    void Send(const Engine::Json& message);
    std::optional<Engine::Json> Receive(int waitMilliseconds);

private:
    void Start(const Options& options);
    void CleanUp();

    Engine::TemporaryFolder profile;
    pid_t process = 0;
    int line = -1;
    std::string received;  // not yet a whole message
};

}  // namespace Desktop
