/*
 * Turns a sorted DrawList into OpenGL calls. Poses are sent first, in drawing order; then solids
 * go out as instanced runs of like parts, and transparents follow in their given order, blended.
 * The draw calls find their poses and indices by counting along, so the functions that send and
 * those that draw must walk the list in the same way. The fields for program, material, picture,
 * mirroring and clip mirror the card's state and let repeated settings be skipped; whoever changes
 * one of these on the card must go through the setters or reset the field.
 */
#include "engine/drawing/gles/ListPainter.h"

#include "engine/drawing/MaterialState.h"
#include "engine/drawing/gles/Copies.h"
#include "engine/drawing/gles/Program.h"

#include <cmath>

namespace Engine {

namespace {

const void* Offset(size_t bytes) { return reinterpret_cast<const void*>(bytes); }

template <class T>
void Send(GLenum target, const CardObject& buffer, const std::vector<T>& data) {
    glBindBuffer(target, buffer.Id());
    glBufferData(target, static_cast<GLsizeiptr>(data.size() * sizeof(T)), data.data(), GL_STREAM_DRAW);
}

// Compares what one instanced call has in common for all its copies. The pose is left out, as it
// is what may differ.
bool AreAlike(const DrawList::MeshPart& a, const DrawList::MeshPart& b) {
    return a.mesh == b.mesh && a.material == b.material && a.subMesh == b.subMesh && a.isMirrored == b.isMirrored &&
           a.receivesShadows == b.receivesShadows;
}
bool AreAlike(const DrawList::TrianglePart& a, const DrawList::TrianglePart& b) {
    return a.material == b.material && a.picture == b.picture && a.clip == b.clip;
}

}  // namespace

ListPainter::ListPainter()
    : poses(CardObject::Kind::Buffer),
      vertices(CardObject::Kind::Buffer),
      indices(CardObject::Kind::Buffer),
      layout(CardObject::Kind::VertexArray) {
    // The layout must be bound before the index buffer, which becomes part of it.
    glBindVertexArray(layout.Id());
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices.Id());
    glBindBuffer(GL_ARRAY_BUFFER, vertices.Id());
    const auto describe = [](GLuint place, GLint numbers, size_t offset) {
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, numbers, GL_FLOAT, GL_FALSE, sizeof(CanvasVertex), Offset(offset));
    };
    describe(VertexPlace::position, 3, offsetof(CanvasVertex, position));
    describe(VertexPlace::uv, 2, offsetof(CanvasVertex, uv));
    describe(VertexPlace::colour, 4, offsetof(CanvasVertex, colour));

    // Triangles made for one view stand in the world already.
    glVertexAttrib4f(VertexPlace::normal, 0, 1, 0, 0);
    // This layout enables no arrays for normal and pose, so the shader gets these constants: the
    // three rows of a pose that neither turns, scales nor moves.
    glVertexAttrib4f(VertexPlace::pose, 1, 0, 0, 0);
    glVertexAttrib4f(VertexPlace::pose + 1, 0, 1, 0, 0);
    glVertexAttrib4f(VertexPlace::pose + 2, 0, 0, 1, 0);
}

void ListPainter::Draw(const DrawList& list, const std::array<int, 4>& newArea) {
    area = newArea;
    // Others call glUseProgram between two lists, as ShadowMap::Spread does. Forgetting the
    // program makes the next Use set it again, along with the material's values.
    program = nullptr;
    SendPoses(list);
    DrawSolids(list, nullptr);
    if (list.Transparents().empty()) return;

    SendTriangles(list);
    // Transparent things are still tested against the depth of the solids but leave none of their
    // own, so they don't cut holes into each other.
    glDepthMask(GL_FALSE);
    glEnable(GL_BLEND);
    DrawTransparents(list);
    glDisable(GL_BLEND);
    // Must be on again before the next depth clear, because glClear obeys the mask.
    glDepthMask(GL_TRUE);
}

void ListPainter::DrawShapes(const DrawList& list, const Program& shape) {
    program = nullptr;
    SendPoses(list);
    DrawSolids(list, &shape);
    SetMirrored(false);  // for who goes on without a mesh, as ShadowMap does
}

// In the order of drawing, so that equal things can be drawn as one.
void ListPainter::SendPoses(const DrawList& list) {
    // Solids come first, then the meshes among the transparents: with 3 solids and 2 such meshes,
    // the transparent ones have poses 3 and 4, which is where DrawTransparents begins to count.
    orderedPoses.clear();
    for (const uint32_t part : list.Solids()) orderedPoses.push_back(list.Poses()[list.MeshParts()[part].pose]);
    for (const DrawList::Entry& entry : list.Transparents()) {
        if (entry.isMesh) orderedPoses.push_back(list.Poses()[list.MeshParts()[entry.part].pose]);
    }
    if (!orderedPoses.empty()) Send(GL_ARRAY_BUFFER, poses, orderedPoses);
}

void ListPainter::SendTriangles(const DrawList& list) {
    // Only the indices are put in drawing order; they go on pointing into the list's vertices,
    // which are sent whole. Neighbouring parts thus lie side by side and can share one draw call.
    orderedIndices.clear();
    for (const DrawList::Entry& entry : list.Transparents()) {
        if (entry.isMesh) continue;
        const DrawList::TrianglePart& part = list.TriangleParts()[entry.part];
        const auto first = list.Indices().begin() + part.firstIndex;
        orderedIndices.insert(orderedIndices.end(), first, first + part.indexCount);
    }
    if (orderedIndices.empty()) return;
    // Without this the index buffer would be attached to whichever mesh's layout was bound last.
    glBindVertexArray(layout.Id());
    Send(GL_ARRAY_BUFFER, vertices, list.Vertices());
    Send(GL_ELEMENT_ARRAY_BUFFER, indices, orderedIndices);
}

void ListPainter::DrawSolids(const DrawList& list, const Program* shapesOnly) {
    const std::vector<uint32_t>& solids = list.Solids();
    if (shapesOnly) Use(*shapesOnly);
    for (size_t first = 0, end; first < solids.size(); first = end) {
        const DrawList::MeshPart& part = list.MeshParts()[solids[first]];
        // Finds the end of the run of like parts. For materials A, A, B on the same mesh, the
        // first round draws 2 instances from pose 0 and the second draws 1 from pose 2.
        for (end = first + 1; end < solids.size() && AreAlike(part, list.MeshParts()[solids[end]]);) ++end;
        if (!shapesOnly) {
            Use(MaterialState::Of(*part.material), nullptr);
            SetReceivesShadows(part.receivesShadows);
        }
        DrawMeshes(part, first, end - first);
    }
}

void ListPainter::DrawTransparents(const DrawList& list) {
    const std::vector<DrawList::Entry>& entries = list.Transparents();
    // `pose` counts on behind the solids, as SendPoses laid them out; `index` counts through what
    // SendTriangles sent.
    size_t pose = list.Solids().size(), index = 0;
    for (size_t i = 0; i < entries.size();) {
        if (entries[i].isMesh) {
            const DrawList::MeshPart& part = list.MeshParts()[entries[i++].part];
            Use(MaterialState::Of(*part.material), nullptr);
            SetReceivesShadows(part.receivesShadows);
            SetClip(list, 0);
            DrawMeshes(part, pose++, 1);
            continue;
        }
        const DrawList::TrianglePart& part = list.TriangleParts()[entries[i].part];
        size_t count = 0;
        // The first round compares the part with itself, so at least one entry is taken and the
        // outer loop moves on.
        while (i < entries.size() && !entries[i].isMesh && AreAlike(part, list.TriangleParts()[entries[i].part])) {
            count += list.TriangleParts()[entries[i++].part].indexCount;
        }
        Use(MaterialState::Of(*part.material), part.picture);
        SetClip(list, part.clip);
        // Triangles are drawn whichever way round their corners go; meshes need culling back on.
        glDisable(GL_CULL_FACE);
        glBindVertexArray(layout.Id());
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(count), GL_UNSIGNED_INT, Offset(index * sizeof(uint32_t)));
        glEnable(GL_CULL_FACE);
        index += count;
    }
    // An open scissor box would limit later clears too, and a clip number left over from this list
    // could pass for the same number in the next.
    SetClip(list, 0);
}

void ListPainter::DrawMeshes(const DrawList::MeshPart& part, size_t firstPose, size_t count) {
    const MeshCopy& mesh = MeshCopy::Of(*part.mesh);
    SetMirrored(part.isMirrored);
    glBindVertexArray(mesh.layout.Id());
    glBindBuffer(GL_ARRAY_BUFFER, poses.Id());
    // The draw call has no parameter for the first instance, so the pointers are moved instead.
    // With poses of 48 bytes and rows of 16, row 1 of pose 3 starts at 3 * 48 + 16 = 160.
    for (GLuint row = 0; row < 3; ++row) {
        glVertexAttribPointer(VertexPlace::pose + row, 4, GL_FLOAT, GL_FALSE, sizeof(DrawList::Pose),
                              Offset(firstPose * sizeof(DrawList::Pose) + row * sizeof(Vector4)));
    }
    const MeshCopy::Part& range = mesh.parts[part.subMesh];
    glDrawElementsInstanced(GL_TRIANGLES, range.count, mesh.indexType, Offset(range.offset),
                            static_cast<GLsizei>(count));
}

void ListPainter::Use(const Program& newProgram) {
    if (program == &newProgram) return;
    program = &newProgram;
    // Uniforms belong to a program, so what was set in the last one says nothing about this one. 0
    // and -1 mean that nothing is known.
    material = 0;
    receivesShadows = -1;
    glUseProgram(program->id.Id());
}

void ListPainter::Use(const MaterialState& newMaterial, const Picture* newPicture) {
    Use(*newMaterial.program);
    if (material == newMaterial.number && picture == newPicture) return;
    // The values depend on the material alone. If just the picture differs, only the textures are
    // bound again.
    if (material != newMaterial.number) {
        for (const MaterialState::Value& value : newMaterial.values) {
            switch (value.numbers) {
                case 1: glUniform1f(value.place, value.value.x); break;
                case 2: glUniform2fv(value.place, 1, &value.value.x); break;
                case 3: glUniform3fv(value.place, 1, &value.value.x); break;
                default: glUniform4fv(value.place, 1, &value.value.x); break;
            }
        }
    }
    for (const MaterialState::PictureSlot& slot : newMaterial.pictures) {
        // Has to come before glActiveTexture: TextureOf may make a texture, which switches to
        // another unit, and the bind below would then hit that one.
        const GLuint texture = TextureOf(slot.isMain && newPicture ? newPicture : slot.picture.get());
        glActiveTexture(GL_TEXTURE0 + static_cast<GLenum>(slot.unit));
        glBindTexture(GL_TEXTURE_2D, texture);
    }
    material = newMaterial.number;
    picture = newPicture;
}

void ListPainter::SetReceivesShadows(bool receives) {
    // A negative place means the program has no such switch. A program must have been chosen with
    // Use before.
    if (receivesShadows == receives || program->receivesShadows < 0) return;
    receivesShadows = receives;
    glUniform1f(program->receivesShadows, receives ? 1 : 0);
}

void ListPainter::SetMirrored(bool mirrored) {
    if (isMirrored == mirrored) return;
    isMirrored = mirrored;
    // Clockwise is the front here. A mirroring pose turns the order of the corners round, so the
    // front has to turn with it.
    glFrontFace(mirrored ? GL_CCW : GL_CW);
}

void ListPainter::SetClip(const DrawList& list, uint32_t newClip) {
    if (clip == newClip) return;
    clip = newClip;
    if (!clip) {
        glDisable(GL_SCISSOR_TEST);
        return;
    }
    const Vector4& box = list.Clip(clip);
    // Shares of the area become pixels of the target: with left 100 and width 800, a box from 0.25
    // to 0.75 runs from 300 to 700. Both edges are rounded the same way, so boxes that touch stay
    // without gap or overlap.
    const auto pixel = [this](float share, size_t axis) {
        return area[axis] + static_cast<int>(std::lround(share * static_cast<float>(area[axis + 2])));
    };
    const int left = pixel(box.x, 0), bottom = pixel(box.y, 1);
    glEnable(GL_SCISSOR_TEST);
    // A negative size is an error in OpenGL, so a box whose edges are swapped becomes empty.
    glScissor(left, bottom, std::max(0, pixel(box.z, 0) - left), std::max(0, pixel(box.w, 1) - bottom));
}

}  // namespace Engine
