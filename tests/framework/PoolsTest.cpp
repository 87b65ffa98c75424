/*
 * Exercises two separate pooling systems: PoolManager with its Pool, and StackPools with its clone
 * helper and scene components. A template is handed in, the pool returns copies of it, and copies
 * given back are handed out again. PooledSpark notes the callbacks it receives from both systems,
 * so the tests can compare which ones ran and in what order. Destroyed objects are watched through
 * Ref and checked after a Step of the runtime.
 */
#include "TestFolder.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/pools/ObjectPoolManager.h"
#include "framework/pools/PoolManager.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

// Implements the callback interfaces of both systems; a word in heard tells which one was called,
// and their sequence gives the order.
struct PooledSpark : Component, IPoolRestorable, StackPools::IPoolCallback {
    static void Describe(Describer<PooledSpark>& type) { type.Base<Component>(); }
    void Restore() override { heard += "restore "; }
    void OnCreateFromPool() override { heard += "create "; }
    void OnReturnToPool() override { heard += "return "; }
    void OnPop() override { heard += "pop "; }
    void OnPush() override { heard += "push "; }
    std::string heard;
};

struct PoolsTest : testing::Test {
    // The order of these members matters: the runtime takes the content folder, and the spark and
    // the pool are made once the runtime exists.
    TestFolder content;
    Runtime runtime{{.contentFolder = content}};
    PooledSpark& spark = SceneObject::Create("Spark").Add<PooledSpark>();
    Pool& pool = PoolManager::Instance().Pool();
};

}  // namespace

TEST_F(PoolsTest, HandsOutWhatHasWaitedLongest) {
    PooledSpark *first = pool.TakeObject(&spark), *second = pool.TakeObject(&spark);
    // The template is not a copy from the pool, so giving it back is refused.
    EXPECT_FALSE(pool.Restore(&spark));
    // Giving first back twice reports success both times, but its Restore runs once and it is not
    // queued again.
    for (PooledSpark* back : {first, first, second}) EXPECT_TRUE(pool.Restore<IPoolRestorable>(back));
    EXPECT_EQ(first->heard, "restore ");
    EXPECT_FALSE(first->Owner().IsActive());

    // Copies come out in the order they were given back, first in, first out.
    EXPECT_EQ(pool.TakeObject(&spark), first);
    EXPECT_EQ(pool.TakeObject(&spark), second);
    EXPECT_TRUE(first->Owner().IsActive());
    pool.SetRestoreComponentsByDefault(false);
    pool.Restore(first);
    EXPECT_EQ(first->heard, "restore ");
    // The setting is made on the template, applies to its copies and overrides the default
    // switched off above.
    pool.SetRestoreComponentsForObject(spark, true);
    pool.Restore(second);
    EXPECT_EQ(second->heard, "restore restore ");

    const std::vector<int> buffer{1};
    std::vector<int>* taken = pool.TakeObject(&buffer);
    // The template holds {1}, yet the object handed out is empty: for a plain type a new one is
    // made, not a copy of the contents.
    EXPECT_TRUE(taken->empty());
    pool.Restore(taken);
    EXPECT_EQ(pool.TakeObject(&buffer), taken);
    // Two sparks and one vector; reuse does not count.
    EXPECT_EQ(pool.CreatedCount(), 3);
}

TEST_F(PoolsTest, ClearsWhatIsInUseOnlyWhenToldTo) {
    const Ref<SceneObject> idle = pool.TakeSceneObject(&spark.Owner()), working = pool.TakeSceneObject(&spark.Owner());
    pool.Restore(idle.Get());
    // Clear reports false because one copy is still in use. The idle one is destroyed and the
    // working one stays.
    EXPECT_FALSE(pool.Clear());
    runtime.Step();
    EXPECT_TRUE(working && !idle);

    // Passing true extends the clearing to copies in use.
    PoolManager::Instance().ClearPoolGroup("Pool", spark.Owner(), true);
    runtime.Step();
    EXPECT_FALSE(working);
    PoolManager::Instance().ClearPool("Pool");
    EXPECT_EQ(PoolManager::Instance().GetPool("Pool"), nullptr);
}

TEST_F(PoolsTest, OutlivesTheScene) {
    // The template has to survive the scene change, because it is used again afterwards.
    spark.Owner().KeepAcrossScenes();
    pool.Restore(pool.TakeObject(&spark));
    content.Write("Next.yaml", "name: Next");
    const LogCapture log;
    Scene::Load("Next");
    // The pool remains but starts from 0 in the new scene, and the next copy is made under the
    // manager's own object.
    EXPECT_EQ(pool.CreatedCount(), 0);
    EXPECT_EQ(pool.TakeObject(&spark)->Owner().Path(), "PoolManager/Work/Spark");
}

TEST_F(PoolsTest, AStackPoolTellsItsCopies) {
    using namespace StackPools::ObjectPoolHelper;
    SceneObject::Create("Glow", &spark.Pose()).Add<PooledSpark>();
    SceneObject& copy =
        Clone(spark.Owner(), true, [](SceneObject& made) { made.Get<PooledSpark>()->heard += "action "; });
    ReturnToPool(copy);
    ReturnToPool(copy);
    // The action runs before the callbacks, and the second return adds nothing. The child below
    // hears of creation and return, while pop and push go to the root of the copy.
    EXPECT_EQ(copy.Get<PooledSpark>()->heard, "action create pop return push ");
    EXPECT_EQ(copy.Pose().Child(0).Get<PooledSpark>()->heard, "create return ");
    EXPECT_EQ(copy.Path(), "PoolObjectsRoot/Spark");
    EXPECT_FALSE(copy.IsActive());

    // A clone made without the pooling flag does not enter a pool: returning it destroys it.
    const Ref<SceneObject> plain = &Clone(spark.Owner());
    ReturnToPool(*plain);
    runtime.Step();
    EXPECT_FALSE(plain);
    EXPECT_EQ(&Clone(spark.Owner(), true), &copy);
}

TEST_F(PoolsTest, StackPoolsComeFromContent) {
    // Balls and Twin share the template Ball. The second pool for it is reported as a duplicate,
    // and the lookup below gives Balls.
    content.Write("Pools.yaml", R"(
        components: [{class: Tambrel.StackPools.PoolManager}]
        children:
          - {name: Ball, active: false, components: [{class: Tambrel.StackPools.PoolableObjectInfo}]}
          - {name: Balls, components: [{class: Tambrel.StackPools.ObjectPool, template: Ball, preInstantiateCount: 1}]}
          - {name: Twin, components: [{class: Tambrel.StackPools.ObjectPool, template: Ball}]}
    )");
    const LogCapture log;
    const SceneObject& ball = Scene::Load("Pools")->Pose().Child(0).Owner();
    EXPECT_EQ(log.Contains("Duplicate : Ball"), CustomDebug::Enable);
    runtime.Step();
    StackPools::ObjectPool* balls = StackPools::PoolManager::Instance().FindPool(ball);
    ASSERT_NE(balls, nullptr);
    EXPECT_EQ(ball.Get<StackPools::PoolableObjectInfo>()->GetPool(), balls);
    ASSERT_EQ(balls->GetStackLength(), 1);
    // The one object made in advance is taken out, after which Pop returns null and makes no new
    // one.
    EXPECT_EQ(balls->PopObjectForUnload()->Path(), "Pools/Balls/Ball");
    EXPECT_EQ(balls->Pop(), nullptr);
    StackPools::PoolManager::Instance().RemoveObjectPool(balls);
    EXPECT_NE(&StackPools::PoolManager::Instance().PoolForObject(ball), balls);
}
