#pragma once

namespace DevMenu::V1 {

class BaseDevContent;

// The first developer menu: one list that remembers nothing. New code uses the overlay, DevContent.
class DevMenuManager {
public:
    // Appends the content's rows, in order. A descriptor of an unknown kind is an error; the rows before it stay.
    static void Initialize(const BaseDevContent& content);
    static void HideDevMenu();
};

}  // namespace DevMenu::V1
