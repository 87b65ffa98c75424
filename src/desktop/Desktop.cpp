#include "desktop/Desktop.h"

#include "desktop/plugins/Plugins.h"

namespace Desktop {

void Install() { InstallPlugins(); }

}  // namespace Desktop
