#pragma once

namespace Tambrel {

// Asks players for a rating, once and not too early.
class IRateUsService {
public:
    virtual ~IRateUsService() = default;
    virtual bool TryShowRateUs() = 0;
};

// What the question must remember.
class IRateUsPersistence {
public:
    virtual ~IRateUsPersistence() = default;
    virtual bool WasRateUsShown() const = 0;
    virtual void SetRateUsShown() = 0;
    virtual void SetGameRated() = 0;
};

// The question itself. Whoever has such a popup adds it to `Services`; without one nobody is asked.
class IRateUsPopup {
public:
    virtual ~IRateUsPopup() = default;
    virtual void Show(IRateUsPersistence& persistence) = 0;
};

}  // namespace Tambrel
