#pragma once
#include "devmenu/models/WidgetModel.h"
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "engine/text/Label.h"

namespace DevMenu {

// The row that shows a model. What the tester does to its controls goes through the model's setters.
class WidgetView : public Engine::Component {
public:
    static void Describe(Engine::Describer<WidgetView>& type);

    // A model of another kind leaves the view as it is.
    virtual void Init(const std::shared_ptr<WidgetModel>& model) = 0;
    // For a label that has an outline.
    virtual void SetOutline(const Engine::Colour& colour, const Engine::Vector2& distance);

    void Bind(const std::shared_ptr<WidgetModel>& model);  // becomes the model's view, and shows it
    bool Shows(const WidgetModel& model) const { return shown.get() == &model; }
    void SetLabel(const std::string& text);

protected:
    // Begins Init: keeps the model and shows its label. Null for one of another kind.
    template <class Model>
    Model* Accept(const std::shared_ptr<WidgetModel>& model) {
        auto* accepted = dynamic_cast<Model*>(model.get());
        if (accepted) Keep(model);
        return accepted;
    }

    Engine::Subscriptions controls;  // they end before the model goes, so their handlers may point to it

private:
    void Keep(const std::shared_ptr<WidgetModel>& model);

    Engine::Ref<Engine::Label> label;  // set in the template
    std::shared_ptr<WidgetModel> shown;
};

}  // namespace DevMenu
