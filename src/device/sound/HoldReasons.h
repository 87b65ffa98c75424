#pragma once
#include <string>
#include <vector>

namespace Tambrel {

// Why something is paused or muted. It is held until the last reason is taken back; a hold without a reason lets go as
// soon as any is taken back and none is left.
class HoldReasons {
public:
    void Add(const std::string& reason) {
        if (!reason.empty()) reasons.push_back(reason);
        isHeld = true;
    }
    void Remove(const std::string& reason) {
        std::erase(reasons, reason);
        isHeld = !reasons.empty();
    }
    bool IsHeld() const { return isHeld; }

private:
    std::vector<std::string> reasons;
    bool isHeld = false;
};

}  // namespace Tambrel
