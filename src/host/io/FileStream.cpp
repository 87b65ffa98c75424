#include "host/io/FileStream.h"

#include "engine/storage/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <utility>

using namespace Engine;

namespace Host {

FileStream::FileStream(std::string file, Mode mode) : path(std::move(file)), mode(mode) {
    const int flags = mode == Mode::Open ? O_RDONLY : O_WRONLY | O_CREAT | O_TRUNC;
    number = static_cast<int>(Checked(open(path.c_str(), flags | O_CLOEXEC, 0644)));
}

FileStream::~FileStream() {
    if (number >= 0) close(number);
}

size_t FileStream::Read(std::span<uint8_t> bytes) {
    if (mode != Mode::Open) throw NotSupported("The file is open for writing.");
    return Checked(TEMP_FAILURE_RETRY(read(Number(), bytes.data(), bytes.size())));
}

void FileStream::Write(std::span<const uint8_t> bytes) {
    if (mode != Mode::Create) throw NotSupported("The file is open for reading.");
    while (!bytes.empty())
        bytes = bytes.subspan(Checked(TEMP_FAILURE_RETRY(write(Number(), bytes.data(), bytes.size()))));
}

size_t FileStream::Length() const {
    struct stat status {};
    Checked(fstat(Number(), &status));
    return static_cast<size_t>(status.st_size);
}

void FileStream::SetLength(size_t length) { Checked(ftruncate(Number(), static_cast<off_t>(length))); }
size_t FileStream::Position() const { return Checked(lseek(Number(), 0, SEEK_CUR)); }
void FileStream::SetPosition(size_t position) { Checked(lseek(Number(), static_cast<off_t>(position), SEEK_SET)); }

void FileStream::Dispose() {
    if (number < 0) return;
    const int error = mode == Mode::Create && fdatasync(number) < 0 ? errno : 0;
    Checked(close(std::exchange(number, -1)));
    if (error != 0 && error != EINVAL) throw FileError::FromSystem(error, path);  // EINVAL: no disk is behind it
}

int FileStream::Number() const {
    if (number < 0) throw ObjectDisposed("FileStream");
    return number;
}

size_t FileStream::Checked(int64_t result) const {
    if (result < 0) throw FileError::FromSystem(errno, path);
    return static_cast<size_t>(result);
}

}  // namespace Host
