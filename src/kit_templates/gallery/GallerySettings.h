#pragma once
#include "engine/describe/Enumeration.h"
#include "kit/items/IScreenSettings.h"
#include "kit_templates/gallery/GalleryItemData.h"

namespace Kit {

ENGINE_ENUM(GalleryScrollDirection, int, Default = 0, Horizontal = 1, Vertical = 2)

// How many placeholders follow a tab's items: `fillCount`, up to `fillCount` cells, or to the end of the row or page.
enum class GalleryFillMode { None = 0, AddCount = 1, MatchCount = 2, Fit = 3 };

struct GalleryTabData {
    std::shared_ptr<Engine::Picture> icon;  // without one the tab keeps the template's
    std::vector<std::shared_ptr<GalleryItemData>> itemsData;
    int randomUnlockPrice = 0;
    GalleryFillMode fillMode = GalleryFillMode::None;
    int fillCount = 0;
    bool isButtonsVisible = true;
    bool isItemsClickable = true;
};

// What there is to collect, how it is laid out, and how the game hears of what the player does.
class IGallerySettings : public IScreenSettings {
public:
    virtual std::vector<GalleryTabData>& Data() = 0;
    virtual void OnItemOpened(int tab, int index, const std::any& customData) = 0;
    virtual void OnItemSelected(int tab, int index, const std::any& customData) = 0;
    virtual int Reward() const = 0;     // money for a video
    virtual int RowsCount() const = 0;  // the number of columns; 0 leaves it to the template
    virtual GalleryScrollDirection ScrollDirection() const = 0;
    virtual std::string Title() const = 0;  // empty leaves it to the template
    virtual int SelectedTab() const = 0;
    virtual void AdvertisingRewardCallback(const std::string& placement, int reward) = 0;
    virtual void AddCurrency(int delta) = 0;  // negative when money is spent
    virtual int GetCurrency() const = 0;
};

// Unless the game says otherwise, the money is the statistics manager's.
class GallerySettings final : public IGallerySettings {
public:
    std::vector<GalleryTabData>& Data() override { return data; }
    void OnItemOpened(int tab, int index, const std::any& own) override { onItemOpened(tab, index, own); }
    void OnItemSelected(int tab, int index, const std::any& own) override { onItemSelected(tab, index, own); }
    int Reward() const override { return reward; }
    int RowsCount() const override { return rowsCount; }
    GalleryScrollDirection ScrollDirection() const override { return scrollDirection; }
    std::string Title() const override { return title; }
    int SelectedTab() const override { return selectedTab; }
    void AdvertisingRewardCallback(const std::string& placement, int amount) override {
        advertisingRewardCallback(placement, amount);
    }
    void AddCurrency(int delta) override;
    int GetCurrency() const override;

    std::vector<GalleryTabData> data;
    Engine::Delegate<int, int, const std::any&> onItemOpened, onItemSelected;
    int reward = 0, rowsCount = 0;
    GalleryScrollDirection scrollDirection = GalleryScrollDirection::Default;
    std::string title;
    int selectedTab = 0;
    Engine::Delegate<const std::string&, int> advertisingRewardCallback;
    Engine::Delegate<int> addCurrency;
    std::function<int()> getCurrency;
};

}  // namespace Kit
