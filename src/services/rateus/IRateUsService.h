#pragma once

namespace Tambrel {

// Asks players for a rating, once and not too early.
class IRateUsService {
public:
    virtual ~IRateUsService() = default;
    virtual bool TryShowRateUs() = 0;
};

}  // namespace Tambrel
