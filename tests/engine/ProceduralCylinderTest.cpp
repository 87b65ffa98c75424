#include "engine/meshes/ProceduralCylinder.h"

#include "engine/meshes/MeshVolume.h"

#include <gtest/gtest.h>

using namespace Engine;

TEST(ProceduralCylinder, IsClosedAndFacesOutwards) {
    const auto prism = ProceduralCylinder::Create(3, 1, 4);  // on a square of area 2
    EXPECT_EQ(prism->Vertices().size(), 20u);
    std::vector<Vector3> corners;
    prism->CopyPositions(corners);
    for (Vector3& corner : corners) corner += Vector3(1, 2, 3);  // so that each face counts
    EXPECT_NEAR(MeshVolume::Calculate(corners, prism->SubMesh(0), 2), 12, 1e-4);
    EXPECT_NEAR(MeshVolume::Calculate(*prism, 2.0f), 12, 1e-4);
}
