#pragma once

namespace Tambrel {

// Names the plug-in that knows the advertising identifier and the package's meta-data.
class Utilities {};

}  // namespace Tambrel
