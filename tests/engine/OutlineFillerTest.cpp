#include "engine/meshes/OutlineFiller.h"

#include "engine/maths/Random.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace Engine;

// Jagged discs with up to four holes: the triangles cover exactly what is inside, and lie on no other.
TEST(OutlineFiller, FillsJaggedOutlinesAroundTheirHoles) {
    Random random(5);
    for (int round = 0; round < 500; ++round) {
        std::vector<Vector2> points;
        const auto addRing = [&](const Vector2& centre, float radius, float jags, int count, float turn) {
            OutlineFiller::Outline ring;
            for (int i = 0; i < count; ++i) {
                const float angle = turn * 6.2831853f * float(i) / float(count);
                ring.push_back(static_cast<uint32_t>(points.size()));
                const float reach = radius * (1 - jags * random.Unit());
                points.push_back(centre + reach * Vector2(std::cos(angle), std::sin(angle)));
            }
            return ring;
        };
        OutlineFiller::Outline outline = addRing({0, 0}, 10, 0.5f, random.Int(8, 60), 1);
        std::vector<OutlineFiller::Outline> holes;
        for (int i = random.Int(0, 5); i > 0; --i) {
            holes.push_back(addRing({-3.5f + 1.4f * float(i), random.Float(-1, 1)}, 0.6f, 0.4f, random.Int(3, 12), -1));
        }
        OutlineFiller filler(points);
        double expected = filler.Area(outline);
        for (const OutlineFiller::Outline& hole : holes) expected += filler.Area(hole);

        std::vector<uint32_t> triangles;
        filler.JoinHoles(outline, holes);
        filler.Fill(outline, triangles);
        double covered = 0;
        for (size_t i = 0; i < triangles.size(); i += 3) {
            covered += std::abs(filler.Area({triangles[i], triangles[i + 1], triangles[i + 2]}));
        }
        ASSERT_NEAR(covered, expected, expected * 1e-5) << "round " << round;
    }
}
