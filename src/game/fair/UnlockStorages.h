#pragma once
#include <string>
#include <vector>

// What of the fun fair is the player's, as the preferences have it.
namespace Tambrel {

class FunFairData;
class IPrefsService;

class ItemsUnlockStorage {
public:
    explicit ItemsUnlockStorage(IPrefsService& prefs);

    std::vector<std::string> GetUnlockedVariantIds(const std::string& itemId) const;  // in the data's order
    void UnlockVariantId(const std::string& itemId, const std::string& variantId);
    static std::string GetPrefsKey(const std::string& itemId, const std::string& variantId);

private:
    IPrefsService& prefsService;
    const FunFairData& funFairData;
};

class LocationsUnlockStorage {
public:
    explicit LocationsUnlockStorage(IPrefsService& prefs) : prefsService(prefs) {}

    std::vector<std::string> GetUnlockedLocationIds() const;
    void UnlockLocation(const std::string& locationId);
    static std::string GetPrefsKey(const std::string& locationId);

private:
    IPrefsService& prefsService;
};

}  // namespace Tambrel
