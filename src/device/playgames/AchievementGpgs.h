/*
 * Puts a native achievement record behind the game's achievement interface. The getters mostly
 * read the record, while the percentage is kept beside it: the constructor derives it, and
 * afterwards only its setter changes it.
 */
#pragma once
#include "framework/contracts/PlayGames.h"

namespace Tambrel {

class AchievementGpgs final : public IAchievementGpgs {
public:
    // Without a platform it can't report. An empty one is a plain achievement that isn't unlocked.
    explicit AchievementGpgs(std::shared_ptr<ISocialGpgs> social);
    explicit AchievementGpgs(NativeAchievement native, std::shared_ptr<ISocialGpgs> social = nullptr);

    std::string Id() const override { return native.id; }
    void SetId(std::string id) override { native.id = std::move(id); }
    std::string Title() const override { return native.name; }
    std::string AchievedDescription() const override { return native.description; }
    // The record has a single description, so the text is the same before and after the
    // achievement is unlocked.
    std::string UnachievedDescription() const override { return native.description; }
    // Callers have to be ready for null, as no picture is loaded here.
    std::shared_ptr<Engine::Picture> Image() const override { return nullptr; }
    int Points() const override { return static_cast<int>(native.xpValue); }
    bool IsIncremental() const override { return native.type == AchievementType::Incremental; }

    bool Hidden() const override { return native.state == AchievementState::Hidden; }
    bool Completed() const override { return native.state == AchievementState::Unlocked; }
    Engine::DateTime LastReportedDate() const override { return native.LastReportedDate(); }
    double PercentCompleted() const override { return percentCompleted; }
    // Changes only the number that ReportProgress will send. Completed goes on reading the state
    // in the record, so it doesn't turn true at 100.
    void SetPercentCompleted(double percent) override { percentCompleted = percent; }

    void ReportProgress(Engine::SocialCallback callback) override;  // not implemented for incremental ones

private:
    NativeAchievement native;
    std::shared_ptr<ISocialGpgs> social;
    double percentCompleted = 0;
};

}  // namespace Tambrel
