/*
 * Compiles a shader's single source into one program for every combination of its keywords and
 * finds out which uniforms each has. Program::Of gives out a variant by its keyword bits and
 * builds the whole set when there is none. PrepareAll works in two rounds, Build for all and then
 * Finish for all, where the first errors show.
 */
#include "engine/drawing/gles/Program.h"

#include "engine/core/Errors.h"

#include <algorithm>
#include <array>

namespace Engine {

namespace {

struct Programs {
    std::vector<Program> variants;  // by their keyword bits
};

// Both stages share one source and tell themselves apart by VERTEX or FRAGMENT. The version has to
// be the first line, so everything else follows it.
GLuint Compile(GLenum stage, const Shader& shader, const std::string& defines) {
    const char* const name = stage == GL_VERTEX_SHADER ? "#define VERTEX\n" : "#define FRAGMENT\n";
    const std::array<const char*, 4> parts = {"#version 300 es\n", name, defines.c_str(), shader.source.c_str()};
    const GLuint id = glCreateShader(stage);
    glShaderSource(id, parts.size(), parts.data(), nullptr);
    glCompileShader(id);
    return id;
}

Program Build(const Shader& shader, uint32_t keywords) {
    std::string defines;
    for (size_t i = 0; i < shader.keywords.size(); ++i) {
        // With keywords {A, B}, the number 2 defines only B, and 3 defines both.
        if (keywords >> i & 1) defines += "#define " + shader.keywords[i] + "\n";
    }
    // Lets the compiler's messages count lines from the start of the shader's own source, not from
    // the lines put before it.
    defines += "#line 1\n";

    Program program{.id = CardObject(CardObject::Kind::Program)};
    for (const GLenum stage : {GL_VERTEX_SHADER, GL_FRAGMENT_SHADER}) {
        const GLuint part = Compile(stage, shader, defines);
        glAttachShader(program.id.Id(), part);
        // Only marks the stage: it lives on while attached, which is how MessageOf can still read
        // its log.
        glDeleteShader(part);
    }
    glLinkProgram(program.id.Id());
    return program;
}

std::string MessageOf(const Program& program) {
    std::array<GLuint, 2> stages{};
    std::array<char, 2000> text{};
    std::string message;
    glGetAttachedShaders(program.id.Id(), stages.size(), nullptr, stages.data());
    for (const GLuint stage : stages) {
        glGetShaderInfoLog(stage, text.size(), nullptr, text.data());
        message += text.data();
    }
    glGetProgramInfoLog(program.id.Id(), text.size(), nullptr, text.data());
    return message + text.data();
}

// 0 marks a picture for Finish, so every type other than a float or float vector is treated as
// one.
int NumbersOf(GLenum type) {
    switch (type) {
        case GL_FLOAT: return 1;
        case GL_FLOAT_VEC2: return 2;
        case GL_FLOAT_VEC3: return 3;
        case GL_FLOAT_VEC4: return 4;
        default: return 0;
    }
}

// Waits for the compiler, so all variants are begun before the first is finished.
void Finish(Program& program, const Shader& shader) {
    const GLuint id = program.id.Id();
    GLint isLinked = 0;
    glGetProgramiv(id, GL_LINK_STATUS, &isLinked);
    if (!isLinked) throw InvalidOperation("Shader " + shader.name + ": " + MessageOf(program));

    glUseProgram(id);
    if (const GLuint frame = glGetUniformBlockIndex(id, "Frame"); frame != GL_INVALID_INDEX) {
        glUniformBlockBinding(id, frame, 0);
    }
    // A shader without one of these gets place -1, which glUniform1i ignores.
    glUniform1i(glGetUniformLocation(id, "shadowMap"), Program::shadowUnit);
    glUniform1i(glGetUniformLocation(id, "shadowSpread"), Program::shadowSpreadUnit);
    glUniform1i(glGetUniformLocation(id, "depthPicture"), Program::depthUnit);
    program.receivesShadows = glGetUniformLocation(id, "receivesShadows");

    GLint count = 0;
    glGetProgramiv(id, GL_ACTIVE_UNIFORMS, &count);
    int unit = Program::firstPictureUnit;
    for (GLint i = 0; i < count; ++i) {
        std::array<char, 100> name{};
        GLint size = 0;
        GLenum type = 0;
        glGetActiveUniform(id, static_cast<GLuint>(i), name.size(), nullptr, &size, &type, name.data());
        if (name[0] != '_') continue;
        Program::Value value{name.data(), glGetUniformLocation(id, name.data()), NumbersOf(type), 0, Vector4(0)};
        if (!value.numbers) {
            // Pictures get units in the order in which the driver lists them, from
            // firstPictureUnit on: the first has 3, the next 4.
            glUniform1i(value.place, value.unit = unit++);
        } else if (const auto found = std::ranges::find(shader.values, value.name, &Shader::Value::name);
                   found != shader.values.end()) {
            value.standard = found->value;
        }
        program.values.push_back(std::move(value));
    }
}

}  // namespace

const Program& Program::Of(Shader& shader, uint32_t keywords) {
    const auto* programs = static_cast<const Programs*>(shader.programs.get());
    // The variants are made together, so the first one answers for all.
    if (!programs || !programs->variants.front().id.IsThere()) {
        PrepareAll(shader);
        programs = static_cast<const Programs*>(shader.programs.get());
    }
    return programs->variants[keywords];
}

void Program::PrepareAll(Shader& shader) {
    auto programs = std::make_shared<Programs>();
    // Each keyword doubles the number: 3 keywords make 8 variants, and a variant's index equals
    // its bits.
    for (uint32_t keywords = 0; keywords < 1u << shader.keywords.size(); ++keywords) {
        programs->variants.push_back(Build(shader, keywords));
    }
    for (Program& program : programs->variants) Finish(program, shader);
    // Stored last, so if Finish throws, the shader keeps what it had.
    shader.programs = std::move(programs);
}

}  // namespace Engine
