#include "engine/drawing/gles/Copies.h"

#include "engine/drawing/Picture.h"
#include "engine/meshes/Mesh.h"

namespace Engine {

namespace {

constexpr GLenum makingUnit = 15;  // no shader reads it, so making a texture never takes another's place

void DescribeVertices() {
    const auto describe = [](GLuint place, GLint numbers, GLenum type, size_t offset) {
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, numbers, type, type == GL_UNSIGNED_SHORT, sizeof(Vertex),
                              reinterpret_cast<const void*>(offset));
    };
    describe(VertexPlace::position, 3, GL_FLOAT, offsetof(Vertex, position));
    describe(VertexPlace::normal, 3, GL_FLOAT, offsetof(Vertex, normal));
    describe(VertexPlace::uv, 2, GL_FLOAT, offsetof(Vertex, uv));
    describe(VertexPlace::colour, 4, GL_UNSIGNED_SHORT, offsetof(Vertex, colour));
    for (GLuint row = 0; row < 3; ++row) {
        glEnableVertexAttribArray(VertexPlace::pose + row);
        glVertexAttribDivisor(VertexPlace::pose + row, 1);
    }
}

// Half as wide and high, down to one pixel; an odd row or column more is left out.
void Halve(std::vector<uint8_t>& pixels, int& width, int& height) {
    const size_t right = width > 1 ? 4 : 0, below = height > 1 ? static_cast<size_t>(width) * 4 : 0;
    const size_t row = static_cast<size_t>(width) * 4;
    width = std::max(width / 2, 1);
    height = std::max(height / 2, 1);
    uint8_t* to = pixels.data();
    for (int y = 0; y < height; ++y) {
        const uint8_t* from = pixels.data() + static_cast<size_t>(y) * 2 * row;
        for (int x = 0; x < width; ++x, from += 8) {
            for (size_t c = 0; c < 4; ++c) {
                const int sum = from[c] + from[c + right] + from[c + below] + from[c + right + below];
                *to++ = static_cast<uint8_t>((sum + 2) / 4);
            }
        }
    }
}

std::shared_ptr<CardObject> MakeTexture(int width, int height, const std::vector<uint8_t>& rgba) {
    std::vector<uint8_t> pixels = rgba;
    for (size_t i = 0; i < pixels.size(); i += 4) {
        const unsigned alpha = pixels[i + 3];
        if (alpha == 255) continue;
        for (size_t c = 0; c < 3; ++c) pixels[i + c] = static_cast<uint8_t>((pixels[i + c] * alpha + 127) / 255);
    }
    auto texture = std::make_shared<CardObject>(CardObject::Kind::Texture);
    glActiveTexture(GL_TEXTURE0 + makingUnit);
    glBindTexture(GL_TEXTURE_2D, texture->Id());
    // The smaller copies are made here, because the driver would first have to compile a program for them.
    for (int level = 0;; ++level) {
        glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
        if (width == 1 && height == 1) break;
        Halve(pixels, width, height);
    }
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return texture;
}

}  // namespace

const MeshCopy& MeshCopy::Of(const Mesh& mesh) {
    const auto* known = static_cast<const MeshCopy*>(mesh.drawingData.get());
    if (known && known->layout.IsThere()) return *known;

    auto copy = std::make_shared<MeshCopy>();
    copy->layout = CardObject(CardObject::Kind::VertexArray);
    copy->vertices = CardObject(CardObject::Kind::Buffer);
    copy->indices = CardObject(CardObject::Kind::Buffer);
    glBindVertexArray(copy->layout.Id());
    glBindBuffer(GL_ARRAY_BUFFER, copy->vertices.Id());
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(mesh.Vertices().size() * sizeof(Vertex)),
                 mesh.Vertices().data(), GL_STATIC_DRAW);
    DescribeVertices();

    size_t bytes = 0;
    for (size_t i = 0; i < mesh.SubMeshCount(); ++i) {
        copy->parts.push_back({bytes, static_cast<GLsizei>(mesh.SubMesh(i).size())});
        bytes += mesh.SubMesh(i).size() * sizeof(uint32_t);
    }
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, copy->indices.Id());
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(bytes), nullptr, GL_STATIC_DRAW);
    for (size_t i = 0; i < mesh.SubMeshCount(); ++i) {
        glBufferSubData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLintptr>(copy->parts[i].offset),
                        static_cast<GLsizeiptr>(mesh.SubMesh(i).size() * sizeof(uint32_t)), mesh.SubMesh(i).data());
    }
    mesh.drawingData = copy;
    return *copy;
}

GLuint TextureOf(const Picture* picture) {
    static std::shared_ptr<void> white;
    std::shared_ptr<void>& data = picture ? picture->drawingData : white;
    if (const auto* known = static_cast<const CardObject*>(data.get()); known && known->IsThere()) return known->Id();
    const std::shared_ptr<CardObject> made =
        picture ? MakeTexture(picture->Width(), picture->Height(), picture->Pixels())
                : MakeTexture(1, 1, {255, 255, 255, 255});
    data = made;
    return made->Id();
}

}  // namespace Engine
