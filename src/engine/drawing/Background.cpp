#include "engine/drawing/Background.h"

namespace Engine {

void Skybox::Describe(Describer<Skybox>& type) {
    type.Base<Component>();
    type.Field("material", &Skybox::material);
}
ENGINE_REGISTER(Skybox);

void GradientBackground::Describe(Describer<GradientBackground>& type) {
    type.Base<Component>();
    type.Field("kind", &GradientBackground::kind);
    type.Field("gradient", &GradientBackground::gradient);
}
ENGINE_REGISTER(GradientBackground);

}  // namespace Engine
