#pragma once

namespace Kit {

// What the question for a rating must remember.
class IRateUsPersistence {
public:
    virtual ~IRateUsPersistence() = default;
    virtual bool WasRateUsShown() const = 0;
    virtual void SetRateUsShown() = 0;
    virtual void SetGameRated() = 0;
};

}  // namespace Kit
