#include "engine/drawing/Shader.h"

#include "engine/core/Errors.h"
#include "engine/core/Log.h"
#include "engine/resources/Resources.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <sstream>

namespace Engine {

namespace {

constexpr std::string_view standard = "Toy";

// Held by pointer, so that what Find returned stays in place while the list grows.
std::vector<std::unique_ptr<Shader>> known;

std::filesystem::path Folder() { return std::filesystem::path(Resources::Root()) / "Shaders"; }

void ReadPragma(Shader& shader, std::istringstream line) {
    std::string kind, word;
    line >> kind;
    if (kind == "draws") {
        line >> word;
        shader.draws = word == "nothing"       ? Shader::Draws::Nothing
                       : word == "transparent" ? Shader::Draws::Transparent
                                               : Shader::Draws::Solid;
    } else if (kind == "keywords") {
        while (line >> word) {
            if (std::ranges::find(shader.keywords, word) == shader.keywords.end()) shader.keywords.push_back(word);
        }
    } else if (kind == "value") {
        Shader::Value value;
        line >> value.name;
        // Stops at the first missing number, and the rest stay 0: "1 0.5" gives 1 0.5 0 0.
        for (int i = 0; i < 4 && line >> value.value[i]; ++i) {
        }
        shader.values.push_back(std::move(value));
    }
}

void ReadFile(Shader& shader, const std::string& name) {
    std::ifstream file(Folder() / name);
    if (!file) throw InvalidOperation("There is no shader file " + name + ".");
    for (std::string line; std::getline(file, line);) {
        if (line.starts_with("#include")) {
            const size_t begin = line.find('"') + 1;
            ReadFile(shader, line.substr(begin, line.rfind('"') - begin));
            continue;
        }
        if (line.starts_with("#pragma ")) ReadPragma(shader, std::istringstream(line.substr(8)));
        else shader.source += line;
        shader.source += '\n';
    }
}

Shader* FindKnown(std::string_view name) {
    for (const auto& shader : known) {
        if (shader->name == name) return shader.get();
    }
    return nullptr;
}

}  // namespace

Shader Shader::Read(std::string_view name) {
    Shader shader;
    shader.name = name;
    ReadFile(shader, shader.name + ".glsl");
    return shader;
}

Shader& Shader::Find(std::string_view name) {
    if (Shader* shader = FindKnown(name)) return *shader;
    try {
        return *known.emplace_back(std::make_unique<Shader>(Read(name)));
    } catch (const Error& error) {
        // Without this, a missing standard shader would look for itself forever.
        if (name == standard) throw;
        Log::Error(error.what());
        // A copy, since the standard one must keep its name. Stored under the name asked for, it
        // is found next time without another log line.
        Shader stand = Find(standard);
        stand.name = name;
        return *known.emplace_back(std::make_unique<Shader>(std::move(stand)));
    }
}

// Files that begin with a small letter are parts of others.
std::vector<Shader*> Shader::ReadAll() {
    std::vector<Shader*> all;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Folder())) {
        const std::filesystem::path file = entry.path().lexically_relative(Folder());
        if (file.extension() == ".glsl" && std::isupper(static_cast<unsigned char>(file.filename().string()[0]))) {
            all.push_back(&Find(std::filesystem::path(file).replace_extension().string()));
        }
    }
    return all;
}

// Ends every reference and pointer that Find and ReadAll gave out.
void Shader::ForgetAll() { known.clear(); }

}  // namespace Engine
