#pragma once
#include "app/App.h"
#include "engine/drawing/gles/WithoutPainting.h"
#include "robot/AdViewer.h"
#include "robot/Bookkeeper.h"
#include "robot/GameWatcher.h"
#include "robot/HeapWatch.h"
#include "robot/LevelPlayer.h"
#include "robot/MemoryWatch.h"
#include "robot/RobotOptions.h"
#include "robot/RobotScript.h"
#include "robot/ScreenTally.h"
#include "robot/SlowFrames.h"
#include "robot/WildFinger.h"

#include <limits>
#include <optional>
#include <unordered_map>

namespace Tambrel {

// Plays the real game without a window: the clock goes in steps, chance has a seed, and the only thing that the robot
// ever does to the game is to touch it. It draws only the frames that a picture needs, so playing takes little time.
class Robot {
public:
    explicit Robot(const RobotOptions& options);

    // Plays the script; false when something that it waited for never came.
    bool Play(const std::vector<RobotStep>& steps);

    // Anything worth a line: printed with the game's time, and waited for by its name.
    void Notice(const std::string& event, const std::string& details = {}, bool isQuiet = false);

    // Plays this many levels by itself; false when it got stuck in one.
    bool PlayLevels(int count);

    // Waits for the pictures whose event has come; false, and stuck, when others are left.
    bool TakeLastPictures();

    void PrintSlowestFrames();
    const Engine::AssetMemory& MostMemory() const { return memory.Most(); }
    const HeapWatch& Heap() const { return heap; }
    std::string ScreensSeen() const { return screens ? screens->ToText() : ""; }
    std::string Tickets() const { return books ? books->ToText() : ""; }
    int LevelCount() const { return levelsPlayed; }
    int HiddenByBannerCount() const { return ads.HiddenCount(); }
    int StuckCount() const { return stuck; }

private:
    void Do(const RobotStep& step);
    void StartGame();
    void WaitForStart(float patience);
    bool PlayLevel(const std::function<bool()>& stopsEarly = [] { return false; });
    bool PlayUntil(const std::function<bool()>& hasCome, int mostLevels);
    void ReportStuck(const std::string& why);
    void ReportNeverCame(const RobotStep& step);
    void Step();  // one frame, and what is to be done after each
    void Wait(float seconds);
    void Touch(bool down, const Engine::Vector2& pixel);
    void Tap(const Engine::Vector2& pixel);
    void Follow(const LevelPlayer::Wish& wish);
    void CancelTouch();
    bool ActWildly();  // false while the wild finger rests
    void Click(const RobotStep& step);
    bool WaitUntil(const RobotStep& step, const std::function<bool()>& hasCome);  // stuck when it doesn't
    void GoToBackground(bool goes);
    bool AnswerDialog(const std::string& label);
    void WatchDialogs();
    void MoveFinger(const Engine::Vector2& to, float seconds);
    bool WaitFor(const std::string& event, float seconds);
    void TakePicture(const std::string& name);
    void TakePicturesThatAreDue();
    void Film();
    void SitThroughAds();
    Engine::Vector2 Find(const RobotTarget& target) const;

    RobotOptions options;
    App runtime;
    std::optional<Engine::WithoutPainting> withoutPainting;  // these two while it measures
    std::optional<SlowFrames> slowFrames;
    MemoryWatch memory;
    HeapWatch heap;
    Engine::Vector2 finger{0};
    bool isFingerDown = false;
    std::unordered_map<std::string, int> seen;  // events by name, and how often
    std::optional<GameWatcher> watcher;
    std::string flowState;  // of the UI kit's flow
    Engine::Subscription flowStateEntered;
    std::optional<ScreenTally> screens;
    std::optional<Bookkeeper> books;
    struct PlannedPicture {
        RobotStep step;
        double due = std::numeric_limits<double>::infinity();  // set when the event comes
    };
    std::vector<PlannedPicture> planned;
    Engine::Ref<Engine::Component> lastDialog;
    double nextFilmPicture = 0;
    int filmPictures = 0;
    LevelPlayer player;
    WildFinger wildFinger;
    AdViewer ads;
    bool isLost = false;  // a button or a state never came, so the rest of the script would mean nothing
    bool closesAds = true;
    bool playsLevels = false;  // then it skips a video now and then, and may be wild
    int stuck = 0, levelsPlayed = 0;
};

}  // namespace Tambrel
