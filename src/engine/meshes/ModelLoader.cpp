/*
 * Loads binary glTF files as meshes through tinygltf. LoadModel gets the file from ReadModel,
 * which keeps the last one, then gathers either all scenes or one named node into Parts. Each
 * primitive is read through Numbers, moved by its node's pose, mirrored from glTF's handedness
 * into the engine's and appended to the part for its material. The result becomes one Mesh, with
 * positions, normals, poses and triangle directions all mirrored alike.
 */
#include "engine/core/Errors.h"
#include "engine/core/Run.h"
#include "engine/maths/Rotation.h"
#include "engine/meshes/Mesh.h"
#include "engine/resources/Resources.h"

#define TINYGLTF_IMPLEMENTATION
#define TINYGLTF_NO_STB_IMAGE
#define TINYGLTF_NO_STB_IMAGE_WRITE
#define TINYGLTF_NO_EXTERNAL_IMAGE
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wall"
#pragma GCC diagnostic ignored "-Wextra"
#include <tiny_gltf.h>
#pragma GCC diagnostic pop

#include <cstring>

// Models are binary glTF files. "Models/Cannons/Star" is everything in the file as one mesh,
// "Models/Cannons/Star:Barrel" the node of that name, around its own origin.

namespace Engine {

namespace {

// The file's numbers of one kind, whatever type they are stored as.
class Numbers {
public:
    // A negative accessor means the file has no such numbers: Count stays 0 and the readers below
    // must not be called. Other numbers that point nowhere make at() throw. The bytes stay in the
    // model, which has to outlive this.
    Numbers(const tinygltf::Model& model, int accessor) {
        if (accessor < 0) return;
        const tinygltf::Accessor& stored = model.accessors.at(static_cast<size_t>(accessor));
        const tinygltf::BufferView& view = model.bufferViews.at(static_cast<size_t>(stored.bufferView));
        const std::vector<unsigned char>& bytes = model.buffers.at(static_cast<size_t>(view.buffer)).data;
        type = stored.componentType;
        size = tinygltf::GetComponentSizeInBytes(static_cast<uint32_t>(type));
        // Normalised integers stand for fractions of their largest value: in one byte that is 255,
        // so 51 reads as 0.2. The shift is done in 64 bits because four bytes would overflow 32.
        if (stored.normalized) whole = static_cast<float>((uint64_t{1} << size * 8) - 1);
        width = tinygltf::GetNumComponentsInType(static_cast<uint32_t>(stored.type));
        stride = static_cast<size_t>(stored.ByteStride(view));
        count = stored.count;
        const size_t begin = view.byteOffset + stored.byteOffset;
        // The last row need not be padded to the full stride. Three rows of three floats with a
        // stride of 16 need 2 * 16 + 12 = 44 bytes, not 48.
        if (count && begin + (count - 1) * stride + static_cast<size_t>(size * width) > bytes.size()) {
            throw FormatError("The model's data ends early.");
        }
        data = bytes.data() + begin;
    }

    size_t Count() const { return count; }
    int Width() const { return width; }

    uint32_t Integer(size_t row) const { return IntegerAt(data + row * stride); }
    float At(size_t row, int column) const {
        const unsigned char* place = data + row * stride + column * size;
        if (type == TINYGLTF_COMPONENT_TYPE_FLOAT) return Read<float>(place);
        return static_cast<float>(IntegerAt(place)) / whole;
    }

private:
    template <class T>
    static T Read(const unsigned char* place) {
        T value;
        // Copied byte by byte, since the place may not be aligned for the type.
        std::memcpy(&value, place, sizeof value);
        return value;
    }
    uint32_t IntegerAt(const unsigned char* place) const {  // little end first, here and in the file
        return size == 1 ? *place : size == 2 ? Read<uint16_t>(place) : Read<uint32_t>(place);
    }

    const unsigned char* data = nullptr;
    size_t count = 0, stride = 0;
    int type = 0, size = 0, width = 0;
    float whole = 1;  // the integer that stands for 1
};

// glTF's world is right-handed, ours left-handed: everything is its own mirror image in x.
Vector3 Mirrored(const Vector3& vector) { return {-vector.x, vector.y, vector.z}; }

// The node's pose relative to its parent, already mirrored. A node gives either a whole matrix or
// separate parts, where missing ones take the values that change nothing.
Matrix4 PoseOf(const tinygltf::Node& node) {
    const auto number = [](const std::vector<double>& numbers, size_t i, float other) {
        return i < numbers.size() ? static_cast<float>(numbers[i]) : other;
    };
    if (node.matrix.size() == 16) {
        Matrix4 matrix;
        for (int i = 0; i < 16; ++i) {
            // Mirroring before and after changes the sign where just one of column and row is x.
            // Number 12, the shift in x, is flipped; number 0 is x in both and stays.
            const bool isFlipped = (i / 4 == 0) != (i % 4 == 0);
            matrix[i / 4][i % 4] = number(node.matrix, static_cast<size_t>(i), 0) * (isFlipped ? -1.0f : 1.0f);
        }
        return matrix;
    }
    const Vector3 place(number(node.translation, 0, 0), number(node.translation, 1, 0), number(node.translation, 2, 0));
    const Vector3 scale(number(node.scale, 0, 1), number(node.scale, 1, 1), number(node.scale, 2, 1));
    // The file keeps w last, the constructor takes it first. A mirror in x leaves turns about x
    // alone and reverses those about y and z.
    const Quaternion turn(number(node.rotation, 3, 1), number(node.rotation, 0, 0), -number(node.rotation, 1, 0),
                          -number(node.rotation, 2, 0));
    Matrix4 matrix = glm::mat4_cast(turn);
    // Scaling the columns applies the scale before the turn. It needs no mirroring, as stretching
    // along x is the same in both directions.
    for (int axis = 0; axis < 3; ++axis) matrix[axis] *= scale[axis];
    matrix[3] = Vector4(Mirrored(place), 1);
    return matrix;
}

struct Parts {
    std::vector<Vertex> vertices;
    std::vector<Mesh::Triangles> subMeshes;  // by the file's material
    std::vector<int> materials;
};

void AddPrimitive(const tinygltf::Model& model, const tinygltf::Primitive& primitive, const Matrix4& pose, Parts& to) {
    const auto attribute = [&](const char* name) {
        const auto found = primitive.attributes.find(name);
        return Numbers(model, found == primitive.attributes.end() ? -1 : found->second);
    };
    const Numbers positions = attribute("POSITION"), normals = attribute("NORMAL"), uvs = attribute("TEXCOORD_0"),
                  colours = attribute("COLOR_0"), corners(model, primitive.indices);
    // Normals need the inverse transpose to stay at right angles to their surface when the scale
    // is uneven.
    const glm::mat3 turn = glm::transpose(glm::inverse(glm::mat3(pose)));
    // The primitive counts its vertices from 0, so its corners are shifted past those already
    // gathered.
    const auto first = static_cast<uint32_t>(to.vertices.size());

    to.vertices.reserve(first + positions.Count());
    for (size_t i = 0; i < positions.Count(); ++i) {
        Vertex& vertex = to.vertices.emplace_back();
        const Vector3 position(positions.At(i, 0), positions.At(i, 1), positions.At(i, 2));
        vertex.position = pose * Vector4(Mirrored(position), 1);
        if (i < normals.Count()) {
            vertex.normal = Normalise(turn * Mirrored({normals.At(i, 0), normals.At(i, 1), normals.At(i, 2)}));
        }
        if (i < uvs.Count()) vertex.uv = {uvs.At(i, 0), 1 - uvs.At(i, 1)};  // our pictures begin at the bottom
        if (i < colours.Count()) {
            // Adding a half rounds to the nearest step: 0.5 gives 32767.5 and so becomes 32768.
            // Colours without a fourth part get the full 65535.
            const auto part = [&](int column) { return static_cast<uint16_t>(colours.At(i, column) * 65535 + 0.5f); };
            vertex.colour = {part(0), part(1), part(2), colours.Width() > 3 ? part(3) : uint16_t{65535}};
        }
    }

    // Primitives with the same material share a part, also across nodes. The parts are ordered by
    // when a material first turns up, not by its number in the file.
    size_t subMesh = 0;
    while (subMesh < to.materials.size() && to.materials[subMesh] != primitive.material) ++subMesh;
    if (subMesh == to.materials.size()) {
        to.materials.push_back(primitive.material);
        to.subMeshes.emplace_back();
    }
    // The mirror image turns each triangle over; taking its corners the other way turns it back.
    Mesh::Triangles& triangles = to.subMeshes[subMesh];
    // Without indices the vertices themselves are the corners, in order.
    const size_t count = corners.Count() ? corners.Count() : positions.Count();
    triangles.reserve(triangles.size() + count);
    for (size_t i = 0; i + 2 < count; i += 3) {
        // With first at 100, the corners 0, 1, 2 become 100, 102, 101.
        for (const size_t corner : {i, i + 2, i + 1}) {
            triangles.push_back(first + (corners.Count() ? corners.Integer(corner) : static_cast<uint32_t>(corner)));
        }
    }
}

void AddMeshOf(const tinygltf::Model& model, const tinygltf::Node& node, const Matrix4& pose, Parts& to) {
    if (node.mesh < 0) return;
    for (const tinygltf::Primitive& primitive : model.meshes.at(static_cast<size_t>(node.mesh)).primitives) {
        AddPrimitive(model, primitive, pose, to);
    }
}

// Poses multiply down the tree, so vertices end up in the space of the scene. Nodes without a mesh
// still pass their pose on to their children.
void AddTree(const tinygltf::Model& model, int node, const Matrix4& parent, Parts& to) {
    const tinygltf::Node& here = model.nodes.at(static_cast<size_t>(node));
    const Matrix4 pose = parent * PoseOf(here);
    AddMeshOf(model, here, pose, to);
    for (const int child : here.children) AddTree(model, child, pose, to);
}

// The parts of a model are asked for one after the other, so the last file stays.
const tinygltf::Model& ReadModel(const std::string& file) {
    static tinygltf::Model last;
    static std::string lastFile;
    if (file == lastFile) return last;

    // Read into a fresh model, so a failed file throws and leaves the kept one and its name as
    // they were.
    tinygltf::Model model;
    std::string error, warning;
    if (!tinygltf::TinyGLTF().LoadBinaryFromFile(&model, &error, &warning, file)) throw FormatError(error);
    // Clearing the name at the end of a run makes the next request read the file again. An empty
    // name also means nothing is registered any more, so the next read registers it anew.
    if (lastFile.empty()) Run::AtEnd([] { lastFile.clear(); });
    last = std::move(model);
    lastFile = file;
    return last;
}

// Returns null when no node has the name asked for; with several of that name the first is taken.
// A named node comes without its own pose and without its children.
std::shared_ptr<Asset> LoadModel(const std::string& file, const std::string& part) {
    const tinygltf::Model& model = ReadModel(file);
    Parts parts;
    if (part.empty()) {
        for (const tinygltf::Scene& scene : model.scenes) {
            for (const int node : scene.nodes) AddTree(model, node, Matrix4(1), parts);
        }
    } else {
        const auto node = std::ranges::find(model.nodes, part, &tinygltf::Node::name);
        if (node == model.nodes.end()) return nullptr;
        AddMeshOf(model, *node, Matrix4(1), parts);
    }
    return std::make_shared<Mesh>(std::move(parts.vertices), std::move(parts.subMeshes));
}

// The variable is there for its initialiser, which registers the loader while the program starts.
[[maybe_unused]] const bool loads = Resources::RegisterLoader(".glb", &ClassOf<Mesh>, LoadModel);

}  // namespace

ENGINE_REGISTER(Mesh);

}  // namespace Engine
