#include "host/io/Base64Stream.h"

namespace Host {

Base64Stream::Base64Stream(Stream& baseStream, Base64StreamMode mode) : baseStream(baseStream) {
    if (mode == Base64StreamMode::Encode) writer.emplace(baseStream, false);
    else if (mode == Base64StreamMode::Decode) reader.emplace(baseStream, false);
    else throw Engine::NotImplemented("A Base64Stream either encodes or decodes.");
}

void Base64Stream::Flush() {
    if (writer) writer->Flush();
    baseStream.Flush();
}

void Base64Stream::Dispose() {
    if (writer) writer->Dispose();
    if (reader) reader->Dispose();
}

void Base64Stream::Refuse(const std::string& what) {
    throw Engine::NotSupported("This Base64Stream can't " + what + ".");
}

Base64Reader& Base64Stream::Reader() {
    if (!reader) Refuse("read");
    return *reader;
}

Base64Writer& Base64Stream::Writer() {
    if (!writer) Refuse("write");
    return *writer;
}

}  // namespace Host
