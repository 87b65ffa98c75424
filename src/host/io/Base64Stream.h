#pragma once
#include "host/io/Base64Reader.h"
#include "host/io/Base64Writer.h"

#include <optional>

namespace Host {

enum class Base64StreamMode { Encode = 0, Decode = 1 };

// A Base64Writer or a Base64Reader as a stream that goes one way. The base stream must outlive it, and stays open.
class Base64Stream final : public Stream {
public:
    Base64Stream(Stream& baseStream, Base64StreamMode mode);

    bool CanRead() const override { return reader && baseStream.CanRead(); }
    bool CanWrite() const override { return writer && baseStream.CanWrite(); }
    bool CanSeek() const override { return false; }

    size_t Read(std::span<uint8_t> bytes) override { return Reader().Read(bytes); }
    int ReadByte() override { return Reader().ReadByte(); }
    void Write(std::span<const uint8_t> bytes) override { Writer().Write(bytes); }
    void WriteByte(uint8_t byte) override { Writer().Write(byte); }
    void Flush() override;
    void Dispose() override;

    size_t Length() const override { Refuse("tell its length"); }
    void SetLength(size_t) override { Refuse("change its length"); }
    size_t Position() const override { Refuse("tell its position"); }
    void SetPosition(size_t) override { Refuse("seek"); }

private:
    [[noreturn]] static void Refuse(const std::string& what);
    Base64Reader& Reader();
    Base64Writer& Writer();

    Stream& baseStream;
    std::optional<Base64Reader> reader;
    std::optional<Base64Writer> writer;
};

}  // namespace Host
