#pragma once
#include <sys/resource.h>

#include <csignal>

// While it lives, nothing that this process writes reaches a file.
class FullDisk {
public:
    FullDisk() : handler(std::signal(SIGXFSZ, SIG_IGN)) {
        getrlimit(RLIMIT_FSIZE, &usual);
        const rlimit noRoom{0, usual.rlim_max};
        setrlimit(RLIMIT_FSIZE, &noRoom);
    }
    FullDisk(const FullDisk&) = delete;
    ~FullDisk() {
        setrlimit(RLIMIT_FSIZE, &usual);
        std::signal(SIGXFSZ, handler);
    }

private:
    rlimit usual{};
    void (*handler)(int);
};
