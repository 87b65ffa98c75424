#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Desktop {

// The system's own dialog. As on a phone it lies over everything that the game shows and takes all touches, while the
// game runs on behind it.
class SystemDialog final : public Engine::Component {
public:
    struct Choice {
        std::string label;
        std::function<void()> choose;
        bool standsOut = false;
    };
    struct Content {
        std::string title, message;
        bool isCancelable = false;  // a tap beside it closes it
        std::vector<Choice> choices;
    };

    static void Describe(Engine::Describer<SystemDialog>& type);

    static void Show(Content content);  // over those that are open
    static SystemDialog* Topmost();     // null when none is open

    const Content& Shown() const { return content; }
    Engine::Button* ButtonFor(const std::string& label) const;  // null when it has none

private:
    void Fill();
    void Close();

    // Set in the template
    Engine::Ref<Engine::Label> title, message;
    Engine::Ref<Engine::Button> outside;
    Engine::Ref<Engine::Button> plainButton, strongButton;  // inactive; each choice gets a copy

    Content content;
    std::vector<Engine::Ref<Engine::Button>> buttons;  // of the choices
    Engine::Subscriptions clicks;
};

}  // namespace Desktop
