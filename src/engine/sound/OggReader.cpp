/*
 * Unpacks Ogg Vorbis to 16-bit numbers with vorbisfile. The constructor opens either bytes in
 * memory, by way of the callbacks in File, or a path that vorbisfile reads itself. GoTo and Read
 * share the decoder's position, so each Read goes on where the last call ended. After a failed
 * opening file is null, and both do nothing.
 */
#include "engine/sound/OggReader.h"

#include <vorbis/vorbisfile.h>

#include <algorithm>

namespace Engine {

// The file in memory, as the decoder wants to read it.
struct OggReader::File {
    Bytes bytes;
    size_t place = 0;
    OggVorbis_File vorbis{};

    static size_t Read(void* target, size_t size, size_t count, void* file) {
        auto& self = *static_cast<File*>(file);
        const size_t got = std::min(size * count, self.bytes->size() - self.place);
        std::copy_n(self.bytes->data() + self.place, got, static_cast<uint8_t*>(target));
        self.place += got;
        return size ? got / size : 0;
    }
    // Like fseek: a target outside the bytes gives -1 and leaves the place as it was.
    static int Seek(void* file, ogg_int64_t offset, int from) {
        auto& self = *static_cast<File*>(file);
        const size_t start = from == SEEK_SET ? 0 : from == SEEK_CUR ? self.place : self.bytes->size();
        const ogg_int64_t place = static_cast<ogg_int64_t>(start) + offset;
        if (place < 0 || place > static_cast<ogg_int64_t>(self.bytes->size())) return -1;
        self.place = static_cast<size_t>(place);
        return 0;
    }
    static long Tell(void* file) { return static_cast<long>(static_cast<File*>(file)->place); }
};

OggReader::OggReader(const Source& source) : file(std::make_unique<File>()) {
    // There is no function for closing, as the bytes belong to File and go with it.
    const ov_callbacks calls = {&File::Read, &File::Seek, nullptr, &File::Tell};
    if (const Bytes* bytes = std::get_if<Bytes>(&source)) file->bytes = *bytes;
    const int fault = file->bytes ? ov_open_callbacks(file.get(), &file->vorbis, nullptr, 0, calls)
                                  : ov_fopen(std::get<std::string>(source).c_str(), &file->vorbis);
    if (fault) {
        // vorbisfile cleans up after a failed opening itself, so the destructor must not call
        // ov_clear; null makes it skip that.
        file = nullptr;
        return;
    }
    channels = ov_info(&file->vorbis, -1)->channels;
    frequency = static_cast<int>(ov_info(&file->vorbis, -1)->rate);
    moments = static_cast<size_t>(std::max<ogg_int64_t>(0, ov_pcm_total(&file->vorbis, -1)));
}

OggReader::~OggReader() {
    if (file) ov_clear(&file->vorbis);
}

void OggReader::GoTo(size_t moment) {
    if (file) ov_pcm_seek(&file->vorbis, static_cast<ogg_int64_t>(moment));
}

void OggReader::Read(size_t count, std::vector<int16_t>& values) {
    if (!file) return;
    const size_t before = values.size();
    values.resize(before + count * static_cast<size_t>(channels));
    auto* target = reinterpret_cast<char*>(values.data() + before);
    size_t left = (values.size() - before) * sizeof(int16_t);
    while (left) {
        int part = 0;
        const int most = static_cast<int>(std::min<size_t>(left, 1 << 16));
        const long got = ov_read(&file->vorbis, target, most, 0, sizeof(int16_t), 1, &part);
        // A gap in the data: the decoder can go on behind it, unlike after other errors.
        if (got == OV_HOLE) continue;
        if (got <= 0) break;
        target += got;
        left -= static_cast<size_t>(got);
    }
    // Cuts off what was not filled. With 100 stereo moments asked for and 60 left, 160 of 400
    // bytes are missing, so 80 of the 200 new values go.
    values.resize(values.size() - left / sizeof(int16_t));
}

}  // namespace Engine
