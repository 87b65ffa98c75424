#pragma once
#include "engine/json/JsonForward.h"

#include <string>

namespace Engine {

// Content that people write in YAML. A phone reads it slowly, so a worker may do that before it is needed.
class YamlFiles {
public:
    static Json Read(const std::string& file);

    // Reads all that lies under the content's root and keeps it in a compact form until the run ends.
    static void ReadAhead();
    static void StopReadingAhead();  // when a run ends, which waits for its workers
};

}  // namespace Engine
