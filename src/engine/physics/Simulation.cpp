/*
 * Moves the game's bodies with the Bullet library. Each step, Gather sorts the colliders into one
 * Solid for each body, or for each collider without one, Update brings the library's rigid bodies
 * in line with the game, and the world takes a single step. Then the velocities and places of free
 * bodies are written back to the game. Versions of poses and shapes tell what the game has
 * changed, so that a shape is rebuilt only when it differs and what sleeps is left asleep. The
 * world is made when a free body first needs it and lasts until Clear.
 */
#include "engine/physics/Simulation.h"

#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/MeshHull.h"
#include "engine/physics/PiecesOnWalls.h"
#include "engine/scene/SceneObject.h"

#include <BulletCollision/CollisionDispatch/btCompoundCompoundCollisionAlgorithm.h>
#include <btBulletDynamicsCommon.h>

#include <algorithm>
#include <memory>
#include <unordered_map>

namespace Engine {

namespace {

constexpr Vector3 gravity{0, -9.81f, 0};
constexpr float margin = 0.01f;             // how far apart things come to rest
constexpr float secondsUntilAsleep = 0.5f;  // of hardly moving; what sleeps costs next to nothing

btVector3 ToBullet(const Vector3& v) { return {v.x, v.y, v.z}; }
btQuaternion ToBullet(const Quaternion& q) { return {q.x, q.y, q.z, q.w}; }
Vector3 FromBullet(const btVector3& v) { return {v.x(), v.y(), v.z()}; }

// Where a thing is, without its scale.
struct Frame {
    Vector3 position;
    Quaternion rotation;

    explicit Frame(const Transform& pose) : position(pose.Position()), rotation(pose.Rotation()) {}
    // For a rotation of length 1 the conjugate is the inverse, so this undoes the turn after
    // taking off the position.
    Vector3 ToLocal(const Vector3& world) const { return glm::conjugate(rotation) * (world - position); }
};

// Places are worked out anew from poses that have been turned and moved, so rounding shifts them a
// little. An exact comparison would take that for a change and rebuild the shape. A difference of
// 0.0005 passes, one of 0.002 doesn't.
bool AreSimilar(const Matrix4& a, const Matrix4& b) {
    for (int column = 0; column < 4; ++column) {
        if (glm::any(glm::greaterThan(glm::abs(a[column] - b[column]), Vector4(1e-3f)))) return false;
    }
    return true;
}

bool MayTouch(const btCollisionShape* a, const btCollisionShape* b) {
    const auto *first = static_cast<const Collider*>(a->getUserPointer()),
               *second = static_cast<const Collider*>(b->getUserPointer());
    // A compound as a whole carries no collider and so passes here; its parts are asked about one
    // by one later.
    return !first || !second || !first->Ignores(*second);
}

// By itself the library asks MayTouch only about the parts of compounds.
void TouchIfTheyMay(btBroadphasePair& pair, btCollisionDispatcher& dispatcher, const btDispatcherInfo& info) {
    const auto shapeOf = [](const btBroadphaseProxy* proxy) {
        return static_cast<const btCollisionObject*>(proxy->m_clientObject)->getCollisionShape();
    };
    if (!MayTouch(shapeOf(pair.m_pProxy0), shapeOf(pair.m_pProxy1))) return;
    btCollisionDispatcher::defaultNearCallback(pair, dispatcher, info);
}

// The library works out where each body is going three times a step, also for those that sleep.
class ThriftyWorld final : public btDiscreteDynamicsWorld {
public:
    using btDiscreteDynamicsWorld::btDiscreteDynamicsWorld;

private:
    void createPredictiveContacts(btScalar) override {}  // for swept bodies, and there are none
    void predictUnconstraintMotion(btScalar seconds) override {
        for (int i = 0; i < m_nonStaticRigidBodies.size(); ++i) {
            btRigidBody& body = *m_nonStaticRigidBodies[i];
            // Sleepers and kinematic bodies are passed over, so the interpolated place of a
            // sleeper stays as it was until someone sets it.
            if (!body.isActive() || body.isStaticOrKinematicObject()) continue;
            body.applyDamping(seconds);
            body.predictIntegratedTransform(seconds, body.getInterpolationWorldTransform());
        }
    }
};

}  // namespace

// What the simulation knows of a body, or of a collider that belongs to none.
struct Simulation::Solid {
    struct Part {
        int64_t collider;
        uint32_t shapeVersion;
        Matrix4 place;  // in the solid's frame
        bool HasShapeOf(const Colliders::Entry& entry) const {
            return collider == entry.collider->InstanceId() && shapeVersion == entry.shapeVersion;
        }
        bool operator==(const Part& other) const {
            return collider == other.collider && shapeVersion == other.shapeVersion && AreSimilar(place, other.place);
        }
    };

    Body* body = nullptr;
    bool isFree = false, isDebris = false;
    float mass = 0;
    // Set anew in each step by SolidOf.
    const Transform* pose = nullptr;
    // They point into the current list of colliders, so they are good for one step only.
    std::vector<const Colliders::Entry*> entries;  // of this step
    std::vector<Part> parts;                       // of which the shape was made
    // The version of the pose at which the rigid body stands. Another one means that the game has
    // moved it.
    uint32_t poseVersion = 0;
    bool isWanted = false;

    // The compound and the rigid body only point to these, and a triangle shape only points to its
    // mesh. The rigid body is declared last so that it is destroyed first.
    std::vector<std::unique_ptr<btCollisionShape>> shapes;
    std::vector<std::unique_ptr<btTriangleMesh>> meshes;
    btCompoundShape whole;
    Vector3 middle{0};  // centre of mass in the frame
    std::unique_ptr<btRigidBody> rigid;

    std::vector<Part> PartsNow() const;
    void AddShape(const Colliders::Entry& entry, const Frame& frame);
    void SendMotion(bool wasMoved);
    btTransform Place() const {
        const Frame frame(*pose);
        // The library puts a body's origin at its centre of mass. A position of (0, 1, 0) with a
        // middle of (0, 0.5, 0) and no turn gives (0, 1.5, 0); Step takes the middle off again.
        return btTransform(ToBullet(frame.rotation), ToBullet(frame.position + frame.rotation * middle));
    }
};

// Room for this many touching pairs from the start; more cost a little each.
static btDefaultCollisionConstructionInfo RoomForPairs() {
    btDefaultCollisionConstructionInfo room;
    room.m_defaultMaxPersistentManifoldPoolSize = room.m_defaultMaxCollisionAlgorithmPoolSize = 256;
    return room;
}

struct Simulation::World {
    // Each of these must be built before the world that uses it, and outlive it.
    btDefaultCollisionConfiguration configuration{RoomForPairs()};
    btCollisionDispatcher dispatcher{&configuration};
    btDbvtBroadphase broadphase;
    btSequentialImpulseConstraintSolver solver;
    ThriftyWorld world{&dispatcher, &broadphase, &solver, &configuration};
    std::vector<std::unique_ptr<Solid>> solids;
    std::unordered_map<int64_t, Solid*> byOwner;  // only looked up in: its order differs from run to run

    World() {
        // These callbacks and the time until sleep are globals of the library, not settings of
        // this world.
        gCompoundChildShapePairCallback = MayTouch;
        gCompoundCompoundChildShapePairCallback = MayTouch;
        broadphase.m_deferedcollide = true;  // pairs are looked for once a step, not at each move of each body
        dispatcher.setNearCallback(TouchIfTheyMay);
        gDeactivationTime = secondsUntilAsleep;
        TreatWallsAsPlanesForPieces(dispatcher);
        // The library then refreshes the bounds of active bodies only, so Update has to do it for
        // whatever it moves.
        world.setForceUpdateAllAabbs(false);  // what the game moves is told to it
    }
    ~World() {
        // The solids are destroyed before the world, which would otherwise still hold pointers to
        // their rigid bodies.
        for (const auto& solid : solids) Leave(*solid);
    }

    Solid& SolidOf(const Component& owner);
    void Gather();
    void Update(Solid& solid);
    void Rebuild(Solid& solid, std::vector<Solid::Part> parts);
    void Leave(Solid& solid) {
        if (solid.rigid) world.removeRigidBody(solid.rigid.get());
        solid.rigid.reset();
    }
    void WakeNeighbours(const Solid& solid);
};

namespace {

// Not owned: a body has to be removed before it is destroyed, as each step goes through this list.
std::vector<Body*> bodies;

}  // namespace

void Simulation::Add(Body& body) { bodies.push_back(&body); }
void Simulation::Remove(Body& body) { std::erase(bodies, &body); }

Simulation::Solid& Simulation::World::SolidOf(const Component& owner) {
    // A new owner gets an empty entry here, which the next line fills. The solid itself is on the
    // heap, so the pointer holds while the vector grows.
    Solid*& solid = byOwner[owner.InstanceId()];
    if (!solid) solid = solids.emplace_back(std::make_unique<Solid>()).get();
    solid->pose = &owner.Pose();
    solid->isWanted = true;
    return *solid;
}

// Who is there in this step, and with which colliders.
void Simulation::World::Gather() {
    // All start as unwanted, and SolidOf marks those that still have an owner. What stays unmarked
    // is taken out below.
    for (const auto& solid : solids) {
        solid->isWanted = false;
        solid->entries.clear();
    }
    for (Body* body : bodies) SolidOf(*body).body = body;
    for (const Colliders::Entry& entry : Colliders::Current()) {
        if (entry.collider->IsTrigger() || entry.points.empty()) continue;
        // All colliders of a body go into its one solid; a collider without a body is a solid by
        // itself.
        SolidOf(entry.body ? static_cast<const Component&>(*entry.body) : *entry.collider).entries.push_back(&entry);
    }
    // This has to come before the solids are erased, since the test looks into them.
    std::erase_if(byOwner, [](const auto& entry) { return !entry.second->isWanted; });
    for (const auto& solid : solids) {
        if (solid->isWanted) continue;
        // Before it leaves, because its bounds are gone along with the rigid body.
        WakeNeighbours(*solid);
        Leave(*solid);
    }
    std::erase_if(solids, [](const std::unique_ptr<Solid>& solid) { return !solid->isWanted; });
}

// Something may have stood on it, and whatever touches that wakes along with it.
void Simulation::World::WakeNeighbours(const Solid& solid) {
    if (!solid.rigid) return;
    const btBroadphaseProxy& place = *solid.rigid->getBroadphaseProxy();
    for (const auto& other : solids) {
        if (!other->rigid || !other->isFree) continue;
        const btBroadphaseProxy& near = *other->rigid->getBroadphaseProxy();
        // Compares bounding boxes, so a near neighbour may wake without touching. That costs a
        // little time, while one left asleep would hang in the air.
        if (TestAabbAgainstAabb2(place.m_aabbMin, place.m_aabbMax, near.m_aabbMin, near.m_aabbMax)) {
            other->rigid->activate();
        }
    }
}

std::vector<Simulation::Solid::Part> Simulation::Solid::PartsNow() const {
    const Frame frame(*pose);
    // Moves first, then turns back. The frame has no scale, so the scale stays in each part's
    // place, and a change of it shows up as a different part.
    const Matrix4 toFrame = glm::translate(glm::mat4_cast(glm::conjugate(frame.rotation)), -frame.position);
    std::vector<Part> now;
    for (const Colliders::Entry* entry : entries) {
        now.push_back(
            {entry->collider->InstanceId(), entry->shapeVersion, toFrame * entry->collider->Pose().LocalToWorld()});
    }
    return now;
}

void Simulation::Solid::AddShape(const Colliders::Entry& entry, const Frame& frame) {
    std::vector<Vector3> corners;
    std::vector<btVector3> points;
    for (const Vector3& point : entry.points) {
        // Relative to the centre of mass, because that is the origin the library turns a body
        // around.
        corners.push_back(frame.ToLocal(point) - middle);
        points.push_back(ToBullet(corners.back()));
    }
    btTransform place = btTransform::getIdentity();
    std::unique_ptr<btCollisionShape> shape;
    // Triangle meshes are for things that forces don't move. A hollow collider on a free body goes
    // on to the cases below.
    if (entry.isHollow && !isFree) {
        auto mesh = std::make_unique<btTriangleMesh>();
        for (size_t i = 0; i + 2 < points.size(); i += 3) mesh->addTriangle(points[i], points[i + 1], points[i + 2]);
        shape = std::make_unique<btBvhTriangleMeshShape>(mesh.get(), true);
        meshes.push_back(std::move(mesh));
    } else if (dynamic_cast<const BoxCollider*>(entry.collider)) {
        // The corners run along x, then y, then z.
        const btVector3 x = points[1] - points[0], y = points[2] - points[0], z = points[4] - points[0];
        // Corners 1, 2 and 4 each differ from corner 0 along one edge, so the edges give the size
        // and the turn. Corner 7 lies opposite, and halfway to it is the middle.
        const btVector3 size(x.length(), y.length(), z.length());
        shape = std::make_unique<btBoxShape>(size * 0.5f);
        place.setOrigin((points[0] + points[7]) * 0.5f);
        // A box without width or height has no edge to divide by and keeps the identity. The third
        // axis comes from the cross product, so the basis is a rotation even when the depth is
        // zero or mirrored. The matrix is given by rows, with the three axes as its columns.
        if (size.x() > 0 && size.y() > 0) {
            const btVector3 right = x / size.x(), up = y / size.y(), forward = right.cross(up);
            place.setBasis(
                {right.x(), up.x(), forward.x(), right.y(), up.y(), forward.y(), right.z(), up.z(), forward.z()});
        }
    } else if (entry.radius > 0) {
        const std::vector<btScalar> radii(points.size(), entry.radius);
        // The library wraps a hull round the balls, so one makes a ball and two make a capsule.
        shape = std::make_unique<btMultiSphereShape>(points.data(), radii.data(), static_cast<int>(points.size()));
    } else {
        // What tumbles needs no finer hull, and the simulation's time goes with the number of corners.
        auto hull = std::make_unique<btConvexHullShape>();
        // With false the bounds aren't worked out at each point, so the call after the loop must
        // do it.
        for (const Vector3& corner : OutermostOf(corners)) hull->addPoint(ToBullet(corner), false);
        hull->recalcLocalAabb();
        shape = std::move(hull);
    }
    // A box keeps its outer size, as the margin is taken from within, while a hull grows by it.
    if (entry.radius == 0) shape->setMargin(margin);
    // MayTouch reads it to find out which colliders ignore each other.
    shape->setUserPointer(entry.collider);
    whole.addChildShape(place, shape.get());
    shapes.push_back(std::move(shape));
}

void Simulation::World::Rebuild(Solid& solid, std::vector<Solid::Part> parts) {
    // Wakes those at the old place, while the old bounds are still there. The last line does the
    // same at the new place.
    WakeNeighbours(solid);
    Leave(solid);
    while (solid.whole.getNumChildShapes()) solid.whole.removeChildShapeByIndex(solid.whole.getNumChildShapes() - 1);
    solid.shapes.clear();
    solid.meshes.clear();
    solid.parts = std::move(parts);

    const Frame frame(*solid.pose);
    Bounds bounds;
    for (const Colliders::Entry* entry : solid.entries) {
        for (const Vector3& point : entry->points) bounds.Add(frame.ToLocal(point));
    }
    // The middle of the box around all points serves as the centre of mass, however the colliders
    // are spread: points from x = 0 to x = 4 give 2.
    solid.middle = bounds.Centre();
    for (const Colliders::Entry* entry : solid.entries) solid.AddShape(*entry, frame);

    btVector3 inertia(0, 0, 0);
    if (solid.isFree && !solid.entries.empty()) solid.whole.calculateLocalInertia(solid.mass, inertia);
    // Pieces are many, and a bare hull on a bare wall is far quicker than two compounds of one.
    const int loneShape = solid.shapes.size() == 1 ? solid.shapes[0]->getShapeType() : INVALID_SHAPE_PROXYTYPE;
    const bool isPiece = solid.isDebris && loneShape == CONVEX_HULL_SHAPE_PROXYTYPE;
    // A bare shape loses the place it had in the compound, so that place must be the identity. The
    // choice of the middle already puts a lone box at the origin, and a hull's corners are in the
    // frame's axes, so only the box's turn needs a look.
    const bool isWall = !solid.body && loneShape == BOX_SHAPE_PROXYTYPE &&
                        solid.whole.getChildTransform(0).getRotation().getAngle() < 1e-3f;  // not sheared by a parent
    btCollisionShape* shape = isPiece || isWall ? solid.shapes[0].get() : &solid.whole;
    // A mass of 0 makes it immovable to the library, which is what all but free bodies have.
    btRigidBody::btRigidBodyConstructionInfo info(solid.mass, nullptr, shape, inertia);
    info.m_startWorldTransform = solid.Place();
    solid.rigid = std::make_unique<btRigidBody>(info);
    // Each free body gets its own gravity in SendMotion, so the world's is kept off it.
    solid.rigid->setFlags(BT_DISABLE_WORLD_GRAVITY);
    // The game moves such a body, and it pushes others without being pushed. It must not fall
    // asleep, as it may be moved at any step.
    if (solid.body && !solid.isFree) {
        solid.rigid->setCollisionFlags(solid.rigid->getCollisionFlags() | btCollisionObject::CF_KINEMATIC_OBJECT);
        solid.rigid->setActivationState(DISABLE_DEACTIVATION);
    }
    if (solid.isDebris) {
        using Filter = btBroadphaseProxy;
        // Each ^ clears one bit out of all of them. Debris passes through other debris, and debris
        // that isn't free also leaves out what is static or kinematic.
        const int others = Filter::AllFilter ^ Filter::DebrisFilter ^ (solid.isFree ? 0 : Filter::StaticFilter);
        world.addRigidBody(solid.rigid.get(), Filter::DebrisFilter, others);
    } else {
        world.addRigidBody(solid.rigid.get());
    }
    solid.poseVersion = solid.pose->PoseVersion();
    WakeNeighbours(solid);
}

void Simulation::World::Update(Solid& solid) {
    const bool isFree = solid.body && solid.body->MovesFreely();
    const bool isDebris = solid.body && solid.body->IsDebris();
    const float mass = isFree ? solid.body->Mass() : 0;
    const uint32_t poseVersion = solid.pose->PoseVersion();
    const bool wasMoved = poseVersion != solid.poseVersion;

    // Equal sizes are settled here first, so that the look at parts[0] below has something to
    // find.
    bool isOther = !solid.rigid || isFree != solid.isFree || isDebris != solid.isDebris || mass != solid.mass ||
                   solid.parts.size() != solid.entries.size();
    std::vector<Solid::Part> parts;
    // Most have a single collider, which needs no look at where it is.
    const bool isSame = !isOther && solid.entries.size() == 1 && solid.parts[0].HasShapeOf(*solid.entries[0]) &&
                        (!isFree || &solid.entries[0]->collider->Pose() == solid.pose);
    // A move may also be a change of scale, so the places are compared even when the collider is
    // the same.
    if (!isSame || wasMoved) {
        parts = solid.PartsNow();
        isOther = isOther || parts != solid.parts;
    }
    // Rebuild and AddShape read these, so they are set before it is called.
    solid.isFree = isFree;
    solid.isDebris = isDebris;
    solid.mass = mass;
    if (isOther) Rebuild(solid, std::move(parts));

    btRigidBody& rigid = *solid.rigid;
    if (wasMoved && !isOther) {
        // The bounds are still the old ones here, so this wakes what stood on it; the call at the
        // end wakes what it now meets.
        if (!solid.body) WakeNeighbours(solid);
        rigid.setWorldTransform(solid.Place());
        // The library draws the bounds round the interpolated place as well, and the old one would
        // stretch them back to where the body came from.
        if (isFree) rigid.setInterpolationWorldTransform(rigid.getWorldTransform());
        world.updateSingleAabb(&rigid);
        solid.poseVersion = poseVersion;
        if (!solid.body) WakeNeighbours(solid);
    }
    // After a rebuild too, since the new rigid body starts without velocity.
    if (isFree) solid.SendMotion(wasMoved);
}

// As the game has set it on the body since the last step.
void Simulation::Solid::SendMotion(bool wasMoved) {
    btVector3 moves(1, 1, 1), turns(1, 1, 1);
    for (const BodyAxis axis : body->Frozen()) {
        // Numbers below 3 are moves and the others turns: 4 clears turns[1], and a factor of 0
        // holds that axis still.
        const int number = static_cast<int>(axis);
        (number < 3 ? moves : turns)[number % 3] = 0;
    }
    rigid->setLinearFactor(moves);
    rigid->setAngularFactor(turns);
    rigid->setDamping(body->drag, body->angularDrag);
    rigid->setGravity(ToBullet(body->UsesGravity() ? gravity : Vector3(0)));
    const btVector3 velocity = ToBullet(body->velocity), angular = ToBullet(body->angularVelocity);
    // Step has written the last velocities back to the body, so a difference means that the game
    // has set new ones. This must come before they are passed on, or nothing would differ.
    if (wasMoved || velocity != rigid->getLinearVelocity() || angular != rigid->getAngularVelocity()) rigid->activate();
    rigid->setLinearVelocity(velocity);
    rigid->setAngularVelocity(angular);
}

std::unique_ptr<Simulation::World> Simulation::current;

void Simulation::Step(float seconds) {
    // With nothing to move there is nothing to work out, and no world is made for it.
    if (std::ranges::none_of(bodies, &Body::MovesFreely)) return;
    if (!current) current = std::make_unique<World>();
    current->Gather();
    for (const auto& solid : current->solids) current->Update(*solid);
    // With 0 substeps the library takes one step of exactly this length, and doesn't split or save
    // up time.
    current->world.stepSimulation(seconds, 0);

    for (const auto& solid : current->solids) {
        if (!solid->isFree) continue;
        // Sleepers get theirs back too. Otherwise SendMotion would see a difference in the next
        // step and wake them.
        solid->body->velocity = FromBullet(solid->rigid->getLinearVelocity());
        solid->body->angularVelocity = FromBullet(solid->rigid->getAngularVelocity());
        if (!solid->rigid->isActive()) continue;
        const btTransform& place = solid->rigid->getWorldTransform();
        const btQuaternion turned = place.getRotation();
        // The quaternion's constructor takes w first, the library's takes it last.
        const Quaternion rotation(turned.w(), turned.x(), turned.y(), turned.z());
        Transform& pose = solid->body->Pose();
        pose.SetPositionAndRotation(FromBullet(place.getOrigin()) - rotation * solid->middle, rotation);
        // Takes note of the simulation's own move, so that Update doesn't mistake it for one by
        // the game.
        solid->poseVersion = pose.PoseVersion();
    }
}

// The bodies stay on the list, so the next step with a free one builds a new world from them.
void Simulation::Clear() { current.reset(); }

}  // namespace Engine
