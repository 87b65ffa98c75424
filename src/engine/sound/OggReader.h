#pragma once
#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>
#include <variant>
#include <vector>

namespace Engine {

// Unpacks Ogg Vorbis from memory, or from a file that it reads as it goes. A moment is one number for each channel.
class OggReader {
public:
    using Bytes = std::shared_ptr<const std::vector<uint8_t>>;
    using Source = std::variant<Bytes, std::string>;
    explicit OggReader(const Source& source);
    ~OggReader();

    bool IsOpen() const { return file != nullptr; }  // false when there is something else, or nothing
    int Channels() const { return channels; }
    int Frequency() const { return frequency; }
    size_t Moments() const { return moments; }

    void GoTo(size_t moment);
    // Adds the next moments to the values; fewer at the end.
    void Read(size_t count, std::vector<int16_t>& values);

private:
    struct File;
    std::unique_ptr<File> file;
    int channels = 0, frequency = 0;
    size_t moments = 0;
};

}  // namespace Engine
