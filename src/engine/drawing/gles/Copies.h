#pragma once
#include "engine/drawing/DrawList.h"
#include "engine/drawing/gles/Card.h"

#include <vector>

namespace Engine {

class Mesh;
class Picture;

// Which number a vertex value has in every shader.
namespace VertexPlace {
constexpr GLuint position = 0, normal = 1, uv = 2, colour = 3, pose = 4;  // the pose takes three
}

// A mesh on the graphics card. It is copied there when it is first drawn and never changes.
struct MeshCopy {
    CardObject vertices, indices, layout;
    struct Part {
        size_t offset;
        GLsizei count;
    };
    std::vector<Part> parts;  // one for each sub-mesh
    GLenum indexType = GL_UNSIGNED_INT;

    static const MeshCopy& Of(const Mesh& mesh);
};

// A picture on the graphics card, its colours multiplied with their opacity. Null is plain white.
GLuint TextureOf(const Picture* picture);

}  // namespace Engine
