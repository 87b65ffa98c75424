/*
 * Copies meshes and pictures to the graphics card when they are first asked for, and afterwards
 * hands out the same copy. A copy is kept as drawing data of the mesh or picture it belongs to,
 * and is made again once its IsThere() turns false. Pictures that stream take a path of their own,
 * where one texture is kept and its pixels are overwritten with new frames. Making or refilling a
 * texture leaves unit 15 active, so callers have to select their own unit after TextureOf, not
 * before.
 */
#include "engine/drawing/gles/Copies.h"

#include "engine/drawing/Picture.h"
#include "engine/drawing/TextureLevels.h"
#include "engine/meshes/CardIndexBytes.h"
#include "engine/meshes/Mesh.h"

namespace Engine {

namespace {

constexpr GLenum makingUnit = 15;  // no shader reads it, so making a texture never takes another's place

// Needs the vertex array and the vertex buffer bound already: each pointer remembers the buffer
// bound to GL_ARRAY_BUFFER at the time of the call.
void DescribeVertices() {
    const auto describe = [](GLuint place, GLint numbers, GLenum type, size_t offset) {
        glEnableVertexAttribArray(place);
        // Colours come as 16-bit integers and are scaled to 0..1, so 65535 arrives in the shader
        // as 1; the floats pass as they are.
        glVertexAttribPointer(place, numbers, type, type == GL_UNSIGNED_SHORT, sizeof(Vertex),
                              reinterpret_cast<const void*>(offset));
    };
    describe(VertexPlace::position, 3, GL_FLOAT, offsetof(Vertex, position));
    describe(VertexPlace::normal, 3, GL_FLOAT, offsetof(Vertex, normal));
    describe(VertexPlace::uv, 2, GL_FLOAT, offsetof(Vertex, uv));
    describe(VertexPlace::colour, 4, GL_UNSIGNED_SHORT, offsetof(Vertex, colour));
    // The three rows of the pose move on once per instance instead of once per vertex. Where they
    // are read from is set in ListPainter::DrawMeshes, as it differs between draws.
    for (GLuint row = 0; row < 3; ++row) {
        glEnableVertexAttribArray(VertexPlace::pose + row);
        glVertexAttribDivisor(VertexPlace::pose + row, 1);
    }
}

// Joins the triangles of all sub-meshes in one buffer, the one bound to the vertex array. A part's
// offset is in bytes but its count in indices: sub-meshes of 6 and 3 indices at 16 bits become {0,
// 6} and {12, 3}.
template <class Index>
void CopyIndices(const Mesh& mesh, MeshCopy& copy) {
    static std::vector<Index> indices;  // kept for its memory: a toy gets a new mesh in every frame of grinding
    indices.clear();
    for (size_t i = 0; i < mesh.SubMeshCount(); ++i) {
        const Mesh::Triangles& triangles = mesh.SubMesh(i);
        copy.parts.push_back({indices.size() * sizeof(Index), static_cast<GLsizei>(triangles.size())});
        indices.insert(indices.end(), triangles.begin(), triangles.end());
    }
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(Index)), indices.data(),
                 GL_STATIC_DRAW);
    copy.indexType = sizeof(Index) == sizeof(uint16_t) ? GL_UNSIGNED_SHORT : GL_UNSIGNED_INT;
}

struct Texture {
    std::shared_ptr<CardObject> object;
    size_t bytes = 0;
};

Texture MakeTexture(const TextureLevels& levels) {
    const bool hasColours = levels.tones == TextureLevels::Tones::Colours;
    Texture texture{std::make_shared<CardObject>(CardObject::Kind::Texture)};
    glActiveTexture(GL_TEXTURE0 + makingUnit);
    glBindTexture(GL_TEXTURE_2D, texture.object->Id());
    // Rows are packed without gaps. With the usual alignment of 4, a one-byte picture 5 pixels
    // wide would be read as if each row took 8 bytes.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    for (GLint number = 0; const auto& [width, height, bytes] : levels.levels) {
        glTexImage2D(GL_TEXTURE_2D, number++, hasColours ? GL_RGBA8 : GL_R8, width, height, 0,
                     hasColours ? GL_RGBA : GL_RED, GL_UNSIGNED_BYTE, bytes.data());
        texture.bytes += bytes.size();
    }
    // One byte v per pixel is spread over all channels on reading: White gives (v, v, v, v), which
    // is white multiplied with its opacity, and the other single tone gives (v, v, v, 1).
    if (!hasColours) {
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_SWIZZLE_G, GL_RED);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_SWIZZLE_B, GL_RED);
        const bool isWhite = levels.tones == TextureLevels::Tones::White;
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_SWIZZLE_A, isWhite ? GL_RED : GL_ONE);
    }
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return texture;
}

GLuint StreamedTextureOf(const Picture& picture) {
    const auto* texture = static_cast<const CardObject*>(picture.DrawingData().get());
    const bool isThere = texture && texture->IsThere();
    // TakeNewFrame() stands first so that it is asked in every call, even when a missing texture
    // forces an upload anyway.
    if (!picture.TakeNewFrame() && isThere) return texture->Id();

    if (!isThere) {
        const auto made = std::make_shared<CardObject>(CardObject::Kind::Texture);
        picture.SetDrawingData(made, picture.Pixels().size());
        // The picture has to hold the object from here on, as `made` ends with this block.
        texture = made.get();
    }
    glActiveTexture(GL_TEXTURE0 + makingUnit);
    glBindTexture(GL_TEXTURE_2D, texture->Id());
    // isThere still tells how things were on entry, so a texture made just now gets its storage
    // here. That storage has a fixed size, and later frames must keep to it.
    if (!isThere) {
        glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, picture.Width(), picture.Height());
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    }
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, picture.Width(), picture.Height(), GL_RGBA, GL_UNSIGNED_BYTE,
                    picture.Pixels().data());
    return texture->Id();
}

}  // namespace

const MeshCopy& MeshCopy::Of(const Mesh& mesh) {
    const auto* known = static_cast<const MeshCopy*>(mesh.drawingData.get());
    if (known && known->layout.IsThere()) return *known;

    auto copy = std::make_shared<MeshCopy>();
    copy->layout = CardObject(CardObject::Kind::VertexArray);
    copy->vertices = CardObject(CardObject::Kind::Buffer);
    copy->indices = CardObject(CardObject::Kind::Buffer);
    // The layout is bound first because it records both the vertex pointers and the index buffer;
    // DrawMeshes later binds nothing else to find them.
    glBindVertexArray(copy->layout.Id());
    glBindBuffer(GL_ARRAY_BUFFER, copy->vertices.Id());
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(mesh.Vertices().size() * sizeof(Vertex)),
                 mesh.Vertices().data(), GL_STATIC_DRAW);
    DescribeVertices();

    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, copy->indices.Id());
    // The width follows from the number of vertices, and CopyIndices notes it in indexType for the
    // draw call.
    if (CardIndexBytes(mesh.Vertices().size()) == sizeof(uint16_t)) CopyIndices<uint16_t>(mesh, *copy);
    else CopyIndices<uint32_t>(mesh, *copy);
    mesh.drawingData = copy;
    return *copy;
}

GLuint TextureOf(const Picture* picture) {
    if (picture && picture->IsStreaming()) return StreamedTextureOf(*picture);
    static std::shared_ptr<void> white;
    const std::shared_ptr<void>& data = picture ? picture->DrawingData() : white;
    if (const auto* known = static_cast<const CardObject*>(data.get()); known && known->IsThere()) return known->Id();
    const Texture made = picture ? MakeTexture(*picture->ForCard()) : MakeTexture({1, 1, {255, 255, 255, 255}});
    if (picture) picture->SetDrawingData(made.object, made.bytes);
    else white = made.object;
    return made.object->Id();
}

}  // namespace Engine
