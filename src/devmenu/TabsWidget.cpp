/*
 * Builds a strip of tab heads and their pages from two templates, and shows one page at a time.
 * The AddTab overloads narrow down to the one that takes a picture, which makes a head and a page
 * under the same index. A click on a head travels through OnTabClicked to SelectTab, which
 * switches the pages and then raises OnTabChanged. Heads and pages lie in two parallel lists,
 * which must grow together.
 */
#include "devmenu/TabsWidget.h"

#include "engine/core/Text.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/TreeCopy.h"

using namespace Engine;

namespace DevMenu {

void Tab::Describe(Describer<Tab>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Tab, icons, activeState, inactiveState);
}
ENGINE_REGISTER(Tab);

void Tab::OnWake() {
    if (auto* button = Get<Button>()) button->Clicked.Add({this, &Tab::OnClick});
}

void Tab::SetActiveTab(bool isSelected) {
    selected = isSelected;
    activeState->SetActive(selected);
    inactiveState->SetActive(!selected);
}

void Tab::SetIcon(const std::shared_ptr<Picture>& sprite) {
    if (!sprite) return;
    for (const Ref<Image>& icon : icons) icon->SetSprite(sprite);
}

void TabPanel::Describe(Describer<TabPanel>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TabPanel, container);
}
ENGINE_REGISTER(TabPanel);

void TabsWidget::Describe(Describer<TabsWidget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TabsWidget, icons, tabTemplate, container, tabHeaderTemplate, tabsContainer);
}
ENGINE_REGISTER(TabsWidget);

// TabIcon::Cart looks for a picture named "cart".
int TabsWidget::AddTab(TabIcon icon) { return AddTab(ToLower(NameOf(icon))); }

int TabsWidget::AddTab(int iconIndex) {
    return AddTab(iconIndex >= 0 && iconIndex < std::ssize(icons) ? icons[static_cast<size_t>(iconIndex)] : nullptr);
}

int TabsWidget::AddTab(std::string_view spriteName) {
    const auto found =
        std::ranges::find_if(icons, [&](const auto& icon) { return icon && icon->Name() == spriteName; });
    // When nothing matches, this is the size of the list, which the overload for an index turns
    // into no picture.
    return AddTab(static_cast<int>(found - icons.begin()));
}

int TabsWidget::AddTab(const std::shared_ptr<Picture>& sprite) {
    const int index = static_cast<int>(tabs.size());
    Tab& tab = Instantiate(*tabHeaderTemplate, &*tabsContainer);
    tab.Owner().SetName("Tab" + std::to_string(index));
    // The index can be captured for good, as tabs are only ever appended.
    tab.OnTabClicked.Add([this, index](Tab&) { SelectTab(index); });
    tab.SetIcon(sprite);
    tabs.push_back(&tab);
    tabsContainers.push_back(&Instantiate(*tabTemplate, &*container));
    // Only after both lists have grown, since SelectTab walks them together. Listeners hear of tab
    // 0 with every tab added.
    SelectTab(0);
    return index;
}

Transform& TabsWidget::GetTabContainer(int index) {
    // The typed null picks the overload that takes a picture.
    if (tabs.empty()) AddTab(std::shared_ptr<Picture>());
    return tabsContainers[index >= 0 && index < std::ssize(tabs) ? static_cast<size_t>(index) : 0]->Container();
}

void TabsWidget::SelectTab(int index) {
    if (index < 0 || index >= std::ssize(tabs)) return;
    for (size_t i = 0; i < tabs.size(); ++i) {
        const bool isSelected = i == static_cast<size_t>(index);
        tabsContainers[i]->Owner().SetActive(isSelected);
        tabs[i]->SetActiveTab(isSelected);
    }
    // Stored before the event, so that a listener who asks for SelectedTab gets the new one.
    selectedTab = index;
    OnTabChanged.Raise(index);
}

}  // namespace DevMenu
