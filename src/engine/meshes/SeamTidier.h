#pragma once
#include "engine/meshes/CutSeam.h"
#include "engine/meshes/OutlineFiller.h"

namespace Engine {

// Takes out points of a cut that shape nothing: where it crossed an older cut face, or came by a corner.
//
// Without this thousands of cuts would leave nothing but splinters. A point goes from the cut face and from the side
// faces of both halves together, so no gap opens.
class SeamTidier {
public:
    // `size` is the mesh's longest extent. What is shifted stays far below what anyone could measure of the volume.
    void Tidy(CutSeam& cutSeam, std::vector<OutlineFiller::Outline>& outlines, float size, double volume);

private:
    // Finds the triangles around each point: a use is a triangle's number * 3 + the corner.
    struct Uses {
        std::vector<uint32_t> first, next;
    };

    void TidyOutline(OutlineFiller::Outline& outline);
    bool ShapesNothing(uint32_t point, uint32_t before, uint32_t after) const;
    bool Merge(uint32_t point, uint32_t into);
    bool CanMerge(CutSeam::Side side, uint32_t point, uint32_t into, double& shift) const;
    void MergeOn(CutSeam::Side side, uint32_t point, uint32_t into);
    uint32_t Counterpart(CutSeam::Side side, uint32_t vertex, uint32_t point, uint32_t into) const;

    CutSeam* seam = nullptr;
    std::array<Uses, 2> uses;
    std::vector<uint8_t> isShared;  // points that the outlines pass more than once stay
    std::vector<std::pair<uint32_t, uint32_t>> moves;
    float tiny = 0, straight = 0;  // metres
    double allowance = 0;          // volume that may still be shifted
};

}  // namespace Engine
