#pragma once
#include <memory>

namespace Engine {

class Body;

// Lets bodies fall and bump. It costs nothing while none moves freely.
class Simulation {
public:
    static void Add(Body& body);
    static void Remove(Body& body);
    static void Step(float seconds);
    static void Clear();

private:
    struct Solid;
    struct World;
    static std::unique_ptr<World> current;  // made for the first body that moves freely
};

}  // namespace Engine
