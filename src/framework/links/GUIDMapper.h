#pragma once
#include <string>

// Knows the project path of each asset by its identifier, from the JSON object in the streaming asset "guids". Without
// that file it knows none. Main thread only.
namespace Tambrel::GUIDMapper {

std::string GUIDToAssetPath(const std::string& guid);  // empty for one that it doesn't know

void Parse();              // once a run; later calls do nothing
void RuntimeInitialize();  // the engine calls it before the first scene

}  // namespace Tambrel::GUIDMapper
