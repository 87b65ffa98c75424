#pragma once
#include "engine/json/JsonForward.h"

namespace DevMenu {

class WidgetModel;

// A model's properties as a JSON object, and back.
class WidgetSerializer {
public:
    static Engine::Json Write(const WidgetModel& model);
    // Through the setters, in the order of the members; unknown ones are passed over. One that can't be read is a
    // FormatError, and those before it stay set. Options that the model has stay as they are, and a choice that is no
    // longer among them is passed over.
    static void Populate(WidgetModel& model, Engine::Json members);
};

}  // namespace DevMenu
