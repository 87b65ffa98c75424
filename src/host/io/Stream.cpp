/*
 * Builds the shared helpers on the virtual Read, SetPosition and Dispose, so a derived stream
 * supplies only the primitives.
 */
#include "host/io/Stream.h"

namespace Host {

int Stream::ReadByte() {
    uint8_t byte = 0;
    return Read({&byte, 1}) ? byte : -1;
}

size_t Stream::ReadFully(std::span<uint8_t> bytes) {
    size_t filled = 0;
    while (filled < bytes.size()) {
        const size_t count = Read(bytes.subspan(filled));
        if (count == 0) break;
        filled += count;
    }
    return filled;
}

std::vector<uint8_t> Stream::ReadToEnd() {
    std::vector<uint8_t> bytes;
    size_t filled = 0;
    // A buffer that was filled to the brim may have more behind it, so it grows from 4096 to 12288
    // bytes and on. A short fill means the end.
    while (filled == bytes.size()) {
        bytes.resize(filled * 2 + 4096);
        filled += ReadFully(std::span(bytes).subspan(filled));
    }
    bytes.resize(filled);
    return bytes;
}

size_t Stream::Seek(int64_t offset, SeekOrigin origin) {
    const size_t from = origin == SeekOrigin::Begin ? 0 : origin == SeekOrigin::Current ? Position() : Length();
    const int64_t position = static_cast<int64_t>(from) + offset;
    // A stream that can't seek skips this test and lets its SetPosition answer. A disposed
    // MemoryStream thus reports ObjectDisposed, not a bad offset.
    if (position < 0 && CanSeek()) throw Engine::ArgumentOutOfRange("offset");
    SetPosition(static_cast<size_t>(position));
    return static_cast<size_t>(position);
}

std::vector<uint8_t> Stream::ReadToEndAndDispose() {
    std::vector<uint8_t> bytes;
    DisposeAfter([&] { bytes = ReadToEnd(); });
    return bytes;
}

void Stream::DisposeQuietly() {
    try {
        Dispose();
    } catch (const std::exception&) {
        // The error that came first says more.
    }
}

std::string_view TextOf(std::span<const uint8_t> bytes) {
    const std::string_view text(reinterpret_cast<const char*>(bytes.data()), bytes.size());
    // The view points into the given bytes, which must outlive it.
    return text.substr(text.starts_with("\xEF\xBB\xBF") ? 3 : 0);
}

}  // namespace Host
