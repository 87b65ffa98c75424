#include "desktop/browser/BrowserProcess.h"

#include "engine/core/Errors.h"
#include "engine/json/Json.h"
#include "engine/text/Format.h"

#include <fcntl.h>
#include <poll.h>
#include <signal.h>
#include <spawn.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstring>

using namespace Engine;

namespace Desktop {

static std::vector<std::string> BrowserArguments(const BrowserProcess::Options& options, const std::string& profile) {
    std::vector<std::string> arguments = {
        BrowserProcess::program,
        "--remote-debugging-pipe",
        "--user-data-dir=" + profile,
        "--disable-background-networking",
        "--host-resolver-rules=MAP * ~NOTFOUND",
        "--no-proxy-server",
        "--force-webrtc-ip-handling-policy=disable_non_proxied_udp",  // its packets need no name resolved
        "--block-new-web-contents",
        "--disable-gpu",
        Format("--window-size={0},{1}", options.size.x, options.size.y),
        Format("--force-device-scale-factor={0}", options.pixelsPerUnit),
    };
    if (!options.hasSound) arguments.emplace_back("--mute-audio");
    if (geteuid() == 0) arguments.emplace_back("--no-sandbox");  // as root it won't start with one
    arguments.emplace_back("about:blank");
    return arguments;
}

BrowserProcess::BrowserProcess(const Options& options) : profile(options.folder) {
    try {
        Start(options);
    } catch (...) {
        CleanUp();
        throw;
    }
}

BrowserProcess::~BrowserProcess() { CleanUp(); }

void BrowserProcess::Start(const Options& options) {
    // A socket, because writing to a pipe that nobody reads any more would end the game.
    int ends[2];
    if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends) != 0) throw NotSupported(std::strerror(errno));
    line = ends[0];

    constexpr int readsFrom = 3, writesTo = 4;  // the browser's own choice
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_adddup2(&files, ends[1], readsFrom);
    posix_spawn_file_actions_adddup2(&files, readsFrom, writesTo);
    posix_spawn_file_actions_addclosefrom_np(&files, writesTo + 1);
    for (const int standard : {STDIN_FILENO, STDOUT_FILENO, STDERR_FILENO}) {
        posix_spawn_file_actions_addopen(&files, standard, "/dev/null", O_RDWR, 0);
    }
    // A group of its own, so that its helpers can be ended with it.
    posix_spawnattr_t attributes;
    posix_spawnattr_init(&attributes);
    posix_spawnattr_setflags(&attributes, POSIX_SPAWN_SETPGROUP);

    std::vector<std::string> arguments = BrowserArguments(options, profile.Path());
    std::vector<char*> pointers;
    for (std::string& argument : arguments) pointers.push_back(argument.data());
    pointers.push_back(nullptr);
    pid_t started = 0;
    const int error = posix_spawnp(&started, program, &files, &attributes, pointers.data(), environ);
    posix_spawnattr_destroy(&attributes);
    posix_spawn_file_actions_destroy(&files);
    close(ends[1]);
    if (error) throw NotSupported(Format("The browser {0} can't be started: {1}", program, std::strerror(error)));
    process = started;
}

void BrowserProcess::CleanUp() {
    if (process > 0) {
        kill(-process, SIGKILL);
        while (waitpid(process, nullptr, 0) < 0 && errno == EINTR) {
        }
        // This process may only have been a script that started the browser, which writes into its profile until it is
        // gone too.
        constexpr int patienceMilliseconds = 500;
        pollfd hungUp{line, POLLRDHUP, 0};
        poll(&hungUp, 1, patienceMilliseconds);
    }
    if (line >= 0) close(line);
}

void BrowserProcess::Send(const Json& message) {
    const std::string text = PrintJson(message) + '\0';
    for (size_t sent = 0; sent < text.size();) {
        const ssize_t count = send(line, text.data() + sent, text.size() - sent, MSG_NOSIGNAL | MSG_DONTWAIT);
        if (count < 0 && errno != EINTR) throw Error("The browser has ended, or hangs.");
        if (count > 0) sent += static_cast<size_t>(count);
    }
}

std::optional<Json> BrowserProcess::Receive(int waitMilliseconds) {
    size_t end = received.find('\0');
    while (end == std::string::npos) {
        pollfd readable{line, POLLIN, 0};
        if (poll(&readable, 1, waitMilliseconds) <= 0) return std::nullopt;
        char piece[1 << 16];
        const ssize_t count = read(line, piece, sizeof(piece));
        if (count <= 0) throw Error("The browser has ended.");
        received.append(piece, static_cast<size_t>(count));
        end = received.find('\0', received.size() - static_cast<size_t>(count));
    }
    Json message = ParseJson(std::string_view(received).substr(0, end));
    received.erase(0, end + 1);
    return message;
}

}  // namespace Desktop
