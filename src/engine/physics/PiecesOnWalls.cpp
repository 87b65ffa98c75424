/*
 * Gives the collision library a short way to find contacts between convex hulls and boxes. The
 * maker is registered for both orders of the pair and creates a PieceAndBox for each. That first
 * tries TouchPlane, which treats one face of the box as a plane, and falls back on the library's
 * algorithm when the hull isn't bare, reaches past an edge or has no manifold yet.
 */
#include "engine/physics/PiecesOnWalls.h"

#include <BulletCollision/CollisionDispatch/btCollisionObjectWrapper.h>
#include <BulletCollision/CollisionDispatch/btConvexConvexAlgorithm.h>
#include <BulletCollision/NarrowPhaseCollision/btGjkEpaPenetrationDepthSolver.h>
#include <btBulletCollisionCommon.h>

#include <cmath>
#include <optional>

namespace Engine {

namespace {

// The one axis along which a ball reaches out of a box, both around the origin of the box.
std::optional<int> AxisOfFace(const btVector3& centre, float radius, const btVector3& halfSize) {
    std::optional<int> found;
    for (int axis = 0; axis < 3; ++axis) {
        // With half sizes (5, 0.5, 5), a ball of radius 0.25 at (1, 0.7, 2) reaches out along y
        // only. At x = 4.9 it reaches out along x too, which is an edge and no single face. A ball
        // wholly inside has no axis either.
        if (std::abs(centre[axis]) + radius < halfSize[axis]) continue;
        if (found) return std::nullopt;
        found = axis;
    }
    return found;
}

class PieceAndBox final : public btConvexConvexAlgorithm {
public:
    using btConvexConvexAlgorithm::btConvexConvexAlgorithm;
    using Shape = const btCollisionObjectWrapper*;

    void processCollision(Shape a, Shape b, const btDispatcherInfo& info, btManifoldResult* result) override {
        if (!TouchPlane(a, b, *result)) btConvexConvexAlgorithm::processCollision(a, b, info, result);
    }

private:
    bool TouchPlane(Shape a, Shape b, btManifoldResult& result) {
        const bool isBoxFirst = a->getCollisionShape()->getShapeType() == BOX_SHAPE_PROXYTYPE;
        const Shape box = isBoxFirst ? a : b, piece = isBoxFirst ? b : a;
        auto* contacts = const_cast<btPersistentManifold*>(getManifold());  // there once the usual way has been gone
        if (!contacts || piece->m_parent) return false;

        const auto& hull = *static_cast<const btConvexShape*>(piece->getCollisionShape());
        const btVector3 halfSize = static_cast<const btBoxShape*>(box->getCollisionShape())->getHalfExtentsWithMargin();
        const btTransform &boxPlace = box->getWorldTransform(), &piecePlace = piece->getWorldTransform();
        const btVector3 centre = boxPlace.invXform(piecePlace.getOrigin());
        // The disc is the radius of a ball round the hull's origin that holds the hull however it
        // is turned.
        const std::optional<int> axis = AxisOfFace(centre, hull.getAngularMotionDisc(), halfSize);
        if (!axis) return false;

        const btVector3 outwards = boxPlace.getBasis().getColumn(*axis) * (centre[*axis] < 0 ? -1.0f : 1.0f);
        const btVector3 corner = piecePlace(hull.localGetSupportingVertex(-outwards * piecePlace.getBasis()));
        // Below zero when the corner is inside: with a half size of 0.5, a corner 0.45 from the
        // middle gives -0.05.
        const float gap = outwards.dot(corner - boxPlace.getOrigin()) - halfSize[*axis];
        result.setPersistentManifold(contacts);
        // The library wants the normal to point from the second shape to the first, and the point
        // to lie on the second. That is the hull's corner when the box comes first, else the
        // corner moved onto the face.
        if (isBoxFirst) result.addContactPoint(-outwards, corner, gap);
        else result.addContactPoint(outwards, corner - outwards * gap, gap);
        // Each call adds one corner, and the manifold gathers up to four over the steps. This
        // drops those that have come apart since.
        result.refreshContactPoints();
        return true;
    }
};

struct PieceAndBoxMaker final : btCollisionAlgorithmCreateFunc {
    btGjkEpaPenetrationDepthSolver depthSolver;

    btCollisionAlgorithm* CreateCollisionAlgorithm(btCollisionAlgorithmConstructionInfo& info, PieceAndBox::Shape a,
                                                   PieceAndBox::Shape b) override {
        constexpr int perturbations = 0, fewestPointsWithout = 3;  // the library's own
        return new (info.m_dispatcher1->allocateCollisionAlgorithm(sizeof(PieceAndBox)))
            PieceAndBox(info.m_manifold, info, a, b, &depthSolver, perturbations, fewestPointsWithout);
    }
};

}  // namespace

void TreatWallsAsPlanesForPieces(btCollisionDispatcher& dispatcher) {
    // Static because the dispatcher keeps only the pointer.
    static PieceAndBoxMaker maker;
    dispatcher.registerCollisionCreateFunc(CONVEX_HULL_SHAPE_PROXYTYPE, BOX_SHAPE_PROXYTYPE, &maker);
    dispatcher.registerCollisionCreateFunc(BOX_SHAPE_PROXYTYPE, CONVEX_HULL_SHAPE_PROXYTYPE, &maker);
}

}  // namespace Engine
