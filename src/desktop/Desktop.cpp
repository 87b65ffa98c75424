#include "desktop/Desktop.h"

namespace Desktop {

void Install() {}

}  // namespace Desktop
