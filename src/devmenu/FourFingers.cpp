#include "devmenu/FourFingers.h"

#include "engine/input/Input.h"

#include <algorithm>

using namespace Engine;

namespace DevMenu {

// A finger that went down and up within this frame has two entries.
static int CountFingers() {
    const std::vector<Touch>& touches = Input::Touches();
    int count = 0;
    for (auto touch = touches.begin(); touch != touches.end(); ++touch) {
        if (std::ranges::find(touches, touch->id, &Touch::id) == touch) ++count;
    }
    return count;
}

bool FourFingers::AreDown() { return CountFingers() == 4; }

bool FourFingers::WereLiftedTogether() {
    return AreDown() && std::ranges::count(Input::Touches(), TouchPhase::Ended, &Touch::phase) == 4;
}

bool FourFingers::WasKeyPressed() { return Input::WasPressed(Key::F1); }

}  // namespace DevMenu
