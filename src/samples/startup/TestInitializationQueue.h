#pragma once
#include "engine/resources/Template.h"
#include "engine/scene/Component.h"

namespace Tambrel::Samples {

// Fills the start-up queue from code instead of from its settings, and shows in the debug log what comes of it.
class TestInitializationQueue final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TestInitializationQueue>& type);

private:
    void OnWake() override;

    std::shared_ptr<Engine::Template> serviceCTemplate;
};

}  // namespace Tambrel::Samples
