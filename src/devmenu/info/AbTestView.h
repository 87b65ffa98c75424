#pragma once
#include "devmenu/views/ButtonViews.h"
#include "devmenu/views/ChoiceViews.h"

#include <optional>

namespace Tambrel {
class IAbTestService;
}

namespace DevMenu {

// Lets a tester choose the A/B group, ask the test server, or begin again. All of it counts from the next start.
// Choosing a group and resetting both delete the player's progress.
class AbTestModel : public WidgetModel {
public:
    static void Describe(Engine::Describer<AbTestModel>& type) { type.Base<WidgetModel>(); }
    const Engine::Class& GetClass() const override { return Engine::ClassOf<AbTestModel>(); }
    AbTestModel() : WidgetModel(Saved::No) {}

    Engine::Delegate<> onGroupChanged, onReset;
};

class AbTestView final : public WidgetView {
public:
    static void Describe(Engine::Describer<AbTestView>& type);

    void Init(const std::shared_ptr<WidgetModel>& model) override;  // works with any model

private:
    void OnEnable() override { InitializeGroups(); }
    void OnUpdate() override { InitializeGroups(); }

    Tambrel::IAbTestService& Service();
    void InitializeGroups();
    void SelectStoredGroup();
    void OnTestUrlChanged(bool use);
    void OnGroupChosen(int index);
    void OnReset();
    void AskForRestart(bool AbTestView::*dontShow);

    // Set in the template
    Engine::Ref<TumblerView> testUrlTumbler;
    Engine::Ref<DropdownView> groupsDropdown;
    Engine::Ref<ButtonView> resetButton;

    std::shared_ptr<TumblerModel> testUrlModel;
    std::shared_ptr<DropdownModel> groupsModel;
    std::shared_ptr<ButtonModel> resetModel;
    std::shared_ptr<AbTestModel> abTestModel;
    Tambrel::IAbTestService* abTestInstance = nullptr;
    bool groupsInitialized = false;
    int groupAtStart = 0;
    std::optional<std::string> localManifestETag;
    bool dontShowTestUrlNotification = false, dontShowGroupNotification = false;
};

}  // namespace DevMenu
