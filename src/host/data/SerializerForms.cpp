#include "host/data/SerializerForms.h"

#include "engine/core/Base64.h"
#include "host/io/MemoryStream.h"

namespace Host {

namespace {

const IStreamSerializer* StreamFormOf(const ISerializer& serializer) {
    return dynamic_cast<const IStreamSerializer*>(&serializer);
}
const IStringSerializer* TextFormOf(const ISerializer& serializer) {
    return dynamic_cast<const IStringSerializer*>(&serializer);
}

}  // namespace

bool SerializerForms::TryWriteInStreamForm(const ISerializer& serializer, Stream& stream, const AnyObject& data) {
    const IStreamSerializer* form = StreamFormOf(serializer);
    if (form) form->Serialize(stream, data);
    return form != nullptr;
}

bool SerializerForms::TryWriteInTextForm(const ISerializer& serializer, Stream& stream, const AnyObject& data) {
    const IStringSerializer* form = TextFormOf(serializer);
    if (form) stream.DisposeAfter([&] { stream.Write(BytesOf(form->Serialize(data))); });
    return form != nullptr;
}

bool SerializerForms::TryWriteInStreamForm(const ISerializer& serializer, std::string& text, const AnyObject& data) {
    MemoryStream stream;
    if (!TryWriteInStreamForm(serializer, stream, data)) return false;
    text = Engine::ToBase64(stream.Bytes());
    return true;
}

bool SerializerForms::TryWriteInTextForm(const ISerializer& serializer, std::string& text, const AnyObject& data) {
    const IStringSerializer* form = TextFormOf(serializer);
    if (form) text = form->Serialize(data);
    return form != nullptr;
}

bool SerializerForms::TryReadInStreamForm(const ISerializer& serializer, Stream& stream, const AnyType& type,
                                          AnyObject& data) {
    const IStreamSerializer* form = StreamFormOf(serializer);
    if (form) data = form->Deserialize(stream, type);
    return form != nullptr;
}

bool SerializerForms::TryReadInTextForm(const ISerializer& serializer, Stream& stream, const AnyType& type,
                                        AnyObject& data) {
    return TextFormOf(serializer) && TryReadInTextForm(serializer, TextOf(stream.ReadToEndAndDispose()), type, data);
}

bool SerializerForms::TryReadInStreamForm(const ISerializer& serializer, std::string_view text, const AnyType& type,
                                          AnyObject& data) {
    if (!StreamFormOf(serializer)) return false;
    MemoryStream stream(Engine::FromBase64(text));
    return TryReadInStreamForm(serializer, stream, type, data);
}

bool SerializerForms::TryReadInTextForm(const ISerializer& serializer, std::string_view text, const AnyType& type,
                                        AnyObject& data) {
    const IStringSerializer* form = TextFormOf(serializer);
    if (form) data = form->Deserialize(text, type);
    return form != nullptr;
}

}  // namespace Host
