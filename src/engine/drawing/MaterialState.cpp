#include "engine/drawing/MaterialState.h"

#include "engine/drawing/Material.h"
#include "engine/drawing/gles/Program.h"

namespace Engine {

namespace {

std::vector<std::unique_ptr<Material>> standards;
uint32_t lastNumber = 0;

}  // namespace

const Material& MaterialState::Standard(std::string_view shader) {
    for (const auto& material : standards) {
        if (material->Shader() == shader) return *material;
    }
    return *standards.emplace_back(std::make_unique<Material>(std::string(shader)));
}

void MaterialState::ForgetAll() {
    standards.clear();
    ++Material::globalVersion;
}

const MaterialState& MaterialState::Of(const Material& material) {
    auto* state = static_cast<MaterialState*>(material.drawingData.get());
    if (!state) {
        auto made = std::make_shared<MaterialState>();
        made->number = ++lastNumber;
        made->version = material.version - 1;
        state = made.get();
        material.drawingData = std::move(made);
    }
    if (state->version != material.version || state->globalVersion != Material::globalVersion) state->Refresh(material);
    return *state;
}

void MaterialState::Refresh(const Material& material) {
    version = material.version;
    globalVersion = Material::globalVersion;
    values.clear();
    pictures.clear();

    Engine::Shader& found = Engine::Shader::Find(material.shader);
    shader = &found;
    program = nullptr;
    if (found.draws == Engine::Shader::Draws::Nothing) return;

    uint32_t keywords = 0;
    for (size_t i = 0; i < found.keywords.size(); ++i) {
        if (material.HasKeyword(found.keywords[i])) keywords |= 1u << i;
    }
    program = &Program::Of(found, keywords);
    for (const Program::Value& slot : program->values) {
        if (!slot.numbers) {
            pictures.push_back({slot.unit, slot.name == Material::mainPicture, material.GetPicture(slot.name)});
            continue;
        }
        Vector4 value = slot.standard;
        material.FindValue(slot.name, value);
        values.push_back({slot.place, slot.numbers, value});
    }
}

}  // namespace Engine
