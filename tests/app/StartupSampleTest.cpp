#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/Scene.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"
#include "framework/startup/InitializationQueue.h"
#include "samples/startup/SampleServices.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Tambrel;

TEST(StartupSampleTest, StartsItsServicesInTheirOrder) {
    const Runtime runtime;
    const LogCapture log;
    Scene::Load("Scenes/InitializationQueueTest");
    EXPECT_EQ(Services::GetRequiredService<Samples::IServiceC>().ObjectName(), "ServiceC");
    if (!CustomDebug::Enable) return;
    EXPECT_THAT(log.Text(), testing::ContainsRegex("A::ctor.*B::ctor.*C::registered.*B:: register.*A:: register.*"
                                                   "A::Test.*B::Test.*'ServiceC'"));
}

TEST(StartupSampleTest, AMockStandsInForItsService) {
    const Runtime runtime;
    const LogCapture log;
    InitializationQueue::Instance().AddService<Samples::ServiceAMock>().Apply();
    Services::GetRequiredService<Samples::IServiceA>().Test();
    EXPECT_EQ(log.Contains("ServiceAMock::Test"), CustomDebug::Enable);
}
