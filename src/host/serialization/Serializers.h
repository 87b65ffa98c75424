#pragma once
#include "host/serialization/AnyObject.h"
#include "host/serialization/ISerializer.h"
#include "host/serialization/JsonSerializerSettings.h"

#include <optional>

namespace Host {

// Objects as JSON values and back, with the settings' converters at every depth. None is null.
class ObjectSerializer {
public:
    explicit ObjectSerializer(JsonSerializerSettings settings) : settings(std::move(settings)) {}

    const JsonSerializerSettings& Settings() const { return settings; }
    Engine::Json Serialize(const AnyObject& value) const;
    // Into a new object. What doesn't fit the type is a FormatError.
    AnyObject Deserialize(const Engine::Json& json, const AnyType& type) const;

private:
    JsonSerializerSettings settings;
};

// The settings that the JSON and the BSON serializer work by. They keep nothing between calls, so threads may share
// one.
class JsonStringSerializerBase {
public:
    explicit JsonStringSerializerBase(std::optional<JsonSerializerSettings> settings = std::nullopt)
        : serializerSettings(settings ? std::move(*settings) : CreateDefaultSettings()) {}
    virtual ~JsonStringSerializerBase() = default;

    static JsonSerializerSettings CreateDefaultSettings();  // with a ColorConverter
    virtual ObjectSerializer CreateDefaultSerializer() const { return ObjectSerializer(serializerSettings); }

protected:
    JsonSerializerSettings serializerSettings;
};

// Objects as JSON text; in a stream as UTF-8. A text that isn't JSON, or doesn't fit the type, is a FormatError.
class JsonStringSerializer : public JsonStringSerializerBase, public IStreamSerializer, public IStringSerializer {
public:
    using JsonStringSerializerBase::JsonStringSerializerBase;

    void Serialize(Stream& stream, const AnyObject& value) const override;
    AnyObject Deserialize(Stream& stream, const AnyType& type) const override;
    std::string Serialize(const AnyObject& value) const override;
    AnyObject Deserialize(std::string_view text, const AnyType& type) const override;
};

// Objects with members as BSON documents; as text, the Base64 of that. What is damaged, or doesn't fit the type, is a
// FormatError.
class BsonStreamSerializer : public JsonStringSerializerBase, public IStreamSerializer, public IStringSerializer {
public:
    using JsonStringSerializerBase::JsonStringSerializerBase;

    void Serialize(Stream& stream, const AnyObject& value) const override;
    AnyObject Deserialize(Stream& stream, const AnyType& type) const override;
    std::string Serialize(const AnyObject& value) const override;
    AnyObject Deserialize(std::string_view text, const AnyType& type) const override;
};

}  // namespace Host
