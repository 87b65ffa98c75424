#pragma once
#include "engine/maths/Vector.h"

#include <cstdint>
#include <vector>

namespace Engine {

// Fills flat outlines with triangles between the outlines' own points. It never makes a point and never leaves one
// out, whatever the outline looks like, so faces that share the outline stay joined to the filling.
class OutlineFiller {
public:
    using Outline = std::vector<uint32_t>;  // point numbers, counter-clockwise; a hole runs clockwise

    explicit OutlineFiller(const std::vector<Vector2>& points) : points(points) {}

    // Adds the triangles of one outline, counter-clockwise too.
    void Fill(const Outline& outline, std::vector<uint32_t>& triangles);

    // Makes outline and holes one line, which runs to each hole and back along the same way.
    void JoinHoles(Outline& outline, std::vector<Outline>& holes);

    double Area(const Outline& outline) const;  // negative for a hole
    bool Contains(const Outline& outline, const Vector2& point) const;

private:
    struct Node {
        uint32_t point, before, after;
        bool isHollow;  // the outline turns inwards here
    };

    // Twice the area of the triangle; positive when it runs counter-clockwise.
    double Turn(uint32_t a, uint32_t b, uint32_t c) const;
    bool IsRound(const Outline& outline) const;
    void FillRound(const Outline& outline, std::vector<uint32_t>& triangles) const;
    bool FillByEars(const Outline& outline, std::vector<uint32_t>& triangles);
    bool CutOffLoopCorner(Outline& outline, std::vector<uint32_t>& triangles) const;
    void JoinHole(Outline& outline, const Outline& hole) const;
    size_t CornerInSight(const Outline& outline, uint32_t point) const;
    bool FacesInto(const Outline& outline, size_t corner, uint32_t point) const;
    uint32_t NextEar(uint32_t at, uint32_t left) const;
    bool IsEar(const Node& node) const;

    const std::vector<Vector2>& points;
    std::vector<Node> nodes;
    std::vector<uint32_t> hollows;
};

}  // namespace Engine
