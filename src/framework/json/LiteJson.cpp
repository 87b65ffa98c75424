#include "framework/json/LiteJson.h"

#include "framework/json/JSONParser.h"

using namespace Engine;

namespace Tambrel {

namespace {

const JSONDateTimeConverter dateTimeConverter;
const JSONAnimationCurveConverter curveConverter;
const JSONKeyFrameConverter keyFrameConverter;

bool WasValueStored(JSONParser::Result result) {
    if (result == JSONParser::Result::OtherType) throw InvalidCast("The JSON holds a value of another type.");
    return result == JSONParser::Result::Stored;
}

}  // namespace

bool LiteJson::Deserialize(std::string_view text, const ValueType& type, void* variable) {
    return WasValueStored(JSONParser(text).ParseValue(type, variable));
}

std::shared_ptr<void> LiteJson::Deserialize(std::string_view text, const Class& type) {
    const std::shared_ptr<void> object = type.Create();
    return WasValueStored(JSONParser(text).ParseMembers(JSONMembersOf(type, object.get()))) ? object : nullptr;
}

const Dictionary<const ValueType*, const JSONCustomConverter*>& LiteJson::JsonConverters() {
    static const Dictionary<const ValueType*, const JSONCustomConverter*> byType = {
        {ValueTypeOf<DateTime>(), &dateTimeConverter},
        {ValueTypeOf<Curve>(), &curveConverter},
        {ValueTypeOf<Curve::Key>(), &keyFrameConverter},
    };
    return byType;
}

const Dictionary<std::string, const JSONCustomConverter*>& LiteJson::JsonConvertersString() {
    static const Dictionary<std::string, const JSONCustomConverter*> byName = {
        {"DateTime", &dateTimeConverter},
        {"AnimationCurve", &curveConverter},
        {"Keyframe", &keyFrameConverter},
    };
    return byName;
}

}  // namespace Tambrel
