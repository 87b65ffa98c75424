#pragma once
#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/describe/Enumeration.h"

namespace DevMenu {

// In lower case these are the names of the pictures.
ENGINE_ENUM(TabIcon, int, Cart = 0, Cross, Dice, Flask, Gear, Home, Image, Images, Palette, Wrench)

// The head of a tab, with a button beside it.
class Tab final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Tab>& type);

    Engine::Event<Tab&> OnTabClicked;

    void SetActiveTab(bool isSelected);
    void SetIcon(const std::shared_ptr<Engine::Picture>& sprite);  // none changes nothing
    void OnClick() { OnTabClicked.Raise(*this); }

private:
    void OnWake() override;

    // Set in the template
    Engine::Ref<Engine::SceneObject> activeState, inactiveState;
    std::vector<Engine::Ref<Engine::Image>> icons;

    bool selected = false;
};

// The page of a tab.
class TabPanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TabPanel>& type);

    Engine::Transform& Container() const { return *container; }  // where its rows go

private:
    Engine::Ref<Engine::Transform> container;
};

// A strip of tabs, and the page of the selected one.
class TabsWidget final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TabsWidget>& type);

    Engine::Event<int> OnTabChanged;  // also when the same one is selected again

    // These give the new tab's index, and select the first tab. An icon that isn't there leaves the head without one.
    int AddTab(TabIcon icon);
    int AddTab(int iconIndex);
    int AddTab(std::string_view spriteName);
    int AddTab(const std::shared_ptr<Engine::Picture>& sprite);

    // That of the first tab when there is no such one; the first is made when it has to be.
    Engine::Transform& GetTabContainer(int index);

    int SelectedTab() const { return selectedTab; }  // -1 while there is none
    void SelectTab(int index);                       // nothing for one that isn't there

private:
    // Set in the template
    Engine::Ref<TabPanel> tabTemplate;
    Engine::Ref<Tab> tabHeaderTemplate;
    Engine::Ref<Engine::Transform> container, tabsContainer;  // of the pages, and of the heads
    std::vector<std::shared_ptr<Engine::Picture>> icons;

    std::vector<Engine::Ref<Tab>> tabs;
    std::vector<Engine::Ref<TabPanel>> tabsContainers;
    int selectedTab = -1;
};

}  // namespace DevMenu
