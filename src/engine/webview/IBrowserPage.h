#pragma once
#include "engine/input/Input.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace Engine {

// One page in the platform's browser, as far as a web view needs it. It works elsewhere and never keeps the main thread
// waiting. With it goes all that the page has stored.
class IBrowserPage {
public:
    struct Settings {
        std::string address;
        Vector2Int size{0};  // in the screen's pixels
        bool hasToolbar = false, hasVerticalScrollBar = true, hasHorizontalScrollBar = true;
        bool isSilent = false;
    };
    using Opener = std::function<std::unique_ptr<IBrowserPage>(const Settings&)>;

    struct Notice {
        enum class Kind { Started, Finished, Error, Message, WantsToClose };
        Kind kind;
        std::string text;  // the address, or what went wrong
        int code = 0;      // the status of a finished page, or the error's
    };
    struct Frame {
        int width = 0, height = 0;
        std::vector<uint8_t> rgba;  // row 0 is the lowest
    };

    virtual ~IBrowserPage() = default;

    virtual std::vector<Notice> TakeNotices() = 0;
    virtual bool TakeFrame(Frame& frame) = 0;                        // false when nothing has changed
    virtual void Touch(TouchPhase phase, const Vector2& share) = 0;  // from (0, 0) at the lower left to (1, 1)
    virtual void SetVisible(bool isVisible) = 0;                     // at first it isn't, and sends no frames
    virtual void StopLoading() = 0;
    virtual void ClearCache() = 0;
};

}  // namespace Engine
