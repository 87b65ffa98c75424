#pragma once

namespace Tambrel {

// How much the shot in flight can still break. A target takes as much as it has health; the rest flies on.
class IShootingService {
public:
    virtual ~IShootingService() = default;

    virtual float Damage() const = 0;
    virtual void DecreaseDamage(float damage) = 0;
};

}  // namespace Tambrel
