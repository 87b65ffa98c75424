#pragma once
#include "host/io/Stream.h"

#include <string>

namespace Host {

// An open file. What doesn't work is a FileError.
class FileStream final : public Stream {
public:
    enum class Mode {
        Open,    // one that exists, for reading
        Create,  // a new or emptied one, for writing
    };

    FileStream(std::string path, Mode mode);
    ~FileStream() override;

    bool CanRead() const override { return CanSeek() && mode == Mode::Open; }
    bool CanWrite() const override { return CanSeek() && mode == Mode::Create; }
    bool CanSeek() const override { return number >= 0; }
    size_t Read(std::span<uint8_t> bytes) override;
    void Write(std::span<const uint8_t> bytes) override;
    size_t Length() const override;
    void SetLength(size_t length) override;
    size_t Position() const override;
    void SetPosition(size_t position) override;

    // What was written is on the disk when this returns. Some disks tell only here that they are full.
    void Dispose() override;

private:
    int Number() const;
    size_t Checked(int64_t result) const;

    std::string path;
    Mode mode;
    int number = -1;
};

}  // namespace Host
