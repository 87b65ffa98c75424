#pragma once
#include <memory>
#include <string>
#include <vector>

namespace Engine {

class Asset;

// Loads content before it is needed, a little in each frame, and holds it. What a template is made of comes first, file
// by file, so that no frame has much to do. Whoever needs something sooner simply loads it.
//
//     ahead.Load({"Prefabs/Levels/Beach", "Textures/Boss"});
//     ahead.Step();  // in every frame
class Preloader {
public:
    // Instead of those wanted before, in this order. Paths without content are passed over.
    void Load(const std::vector<std::string>& paths);
    void Step();  // of all preloaders, only the first that has something to do works in a frame
    bool IsDone() const { return steps.empty(); }

    bool preparesMeshes = true;  // they go to the graphics card as pictures do, which doubles their memory

private:
    struct PlannedStep {
        std::string path;
        bool hasParts = false;  // they are loaded, or planned before it
    };
    bool PlanParts();
    bool IsWaitingForParts(const std::string& path) const;

    std::vector<PlannedStep> steps;  // the next is the last
    std::vector<std::shared_ptr<Asset>> held;
};

}  // namespace Engine
