#pragma once
#include "host/serialization/ISerializer.h"

namespace Host {

// Streams and texts through either form of a serializer, for data sources. Each does nothing and gives false when the
// serializer lacks that form. The text form in a stream is UTF-8; the stream form in a text is Base64.
struct SerializerForms {
    static bool TryWriteInStreamForm(const ISerializer& serializer, Stream& stream, const AnyObject& data);
    static bool TryWriteInTextForm(const ISerializer& serializer, Stream& stream, const AnyObject& data);
    static bool TryWriteInStreamForm(const ISerializer& serializer, std::string& text, const AnyObject& data);
    static bool TryWriteInTextForm(const ISerializer& serializer, std::string& text, const AnyObject& data);

    static bool TryReadInStreamForm(const ISerializer& serializer, Stream& stream, const AnyType& type,
                                    AnyObject& data);
    static bool TryReadInTextForm(const ISerializer& serializer, Stream& stream, const AnyType& type, AnyObject& data);
    static bool TryReadInStreamForm(const ISerializer& serializer, std::string_view text, const AnyType& type,
                                    AnyObject& data);
    static bool TryReadInTextForm(const ISerializer& serializer, std::string_view text, const AnyType& type,
                                  AnyObject& data);
};

}  // namespace Host
