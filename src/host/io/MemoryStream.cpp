/*
 * Reads and writes share one position over a growing vector of bytes, and whatever moves that
 * position or changes the bytes requires an open stream first.
 */
#include "host/io/MemoryStream.h"

#include <algorithm>

namespace Host {

size_t MemoryStream::Read(std::span<uint8_t> bytes) {
    RequireOpen();
    // The position may lie past the end, so this test also keeps the subtraction below from
    // wrapping around.
    if (position >= held.size()) return 0;
    const size_t count = std::min(bytes.size(), held.size() - position);
    std::copy_n(held.data() + position, count, bytes.data());
    position += count;
    return count;
}

void MemoryStream::Write(std::span<const uint8_t> bytes) {
    RequireOpen();
    // Writing 2 bytes at position 6 of 4 held ones gives a size of 8, with zeros at 4 and 5.
    held.resize(std::max(held.size(), position + bytes.size()));
    std::copy_n(bytes.data(), bytes.size(), held.data() + position);
    position += bytes.size();
}

void MemoryStream::SetLength(size_t length) {
    RequireOpen();
    held.resize(length);
    position = std::min(position, length);
}

void MemoryStream::SetPosition(size_t to) {
    RequireOpen();
    position = to;
}

void MemoryStream::RequireOpen() const {
    if (!isOpen) throw Engine::ObjectDisposed("MemoryStream");
}

}  // namespace Host
