/*
 * Runs the HTTP client, the repeaters, the reachability waiter and the downloading queue under a
 * Runtime that the tests step by hand, so nothing asynchronous finishes unless a test steps it.
 * The client tests and the queue tests talk to a TestServer and then compare what it recorded with
 * what the caller got back. The repeater and waiter tests put a scripted operation in the place of
 * the network, which makes the number and the times of the sends exact. Cancellation is checked at
 * several stages: before a request is queued, during a transfer and during a pause.
 */
#include "TestFolder.h"
#include "TestServer.h"
#include "device/http/DownloadingQueue.h"
#include "device/http/HttpExtensions.h"
#include "device/http/InternetReachabilityWaiter.h"
#include "device/http/Repeaters.h"
#include "device/http/WebRequestHttpClient.h"
#include "engine/app/Application.h"
#include "engine/core/Text.h"
#include "engine/loop/Time.h"
#include "engine/storage/Files.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Tambrel;

namespace {

struct HttpClient : testing::Test {
    // Steps the runtime until the task has ended in whatever way, then takes its Result(). A
    // failed or cancelled task raises its error there, which is why the tests can wrap Await in
    // EXPECT_THROW.
    template <class T>
    T Await(const Task<T>& task) {
        StepUntil(runtime, [&] { return task.IsOver(); });
        return task.Result();
    }

    // Must stay above the client, whose initialiser uses it: members are built in the order of
    // their declaration.
    TestServer server;
    TestFolder folder;
    Runtime runtime;
    // The base is given with two slashes and the tests add paths with one more, yet the server is
    // expected to see a plain "/ads".
    WebRequestHttpClient client{server / "//"};
};

// Answers at once with the codes that it was given, and notes when it was asked.
struct ScriptedOperation : IHttpOperation<IHttpResponse> {
    // Carries no more than a code and empty headers, which is enough for wrappers that judge an
    // answer by its status.
    struct Answer : IHttpResponse {
        int ResponseCode() const override { return code; }
        const WebHeaders& Headers() const override { return headers; }
        int code = 0;
        WebHeaders headers;
    };

    explicit ScriptedOperation(std::vector<int> codes) : codes(std::move(codes)) {}
    Task<std::shared_ptr<IHttpResponse>> SendAsync(CancellationSignal) override {
        const auto answer = std::make_shared<Answer>();
        // The number of earlier sends is the index of the next code, so the time must be noted
        // after this line. With {500, 200} the first send reads index 0 and the second index 1; a
        // third would make at() throw, so an unplanned send can't pass unnoticed.
        answer->code = codes.at(times.size());
        times.push_back(Time::SinceLaunch());
        co_return answer;
    }

    std::vector<int> codes;
    std::vector<double> times;
};

}  // namespace

// The order of the calls is what is tested here. A request takes over the client's headers when
// Get makes it, and what is set on the client later doesn't reach it, unless the request asks for
// the authorization again.
TEST_F(HttpClient, BuildsEachRequestFromItsOwnHeadersAndParameters) {
    server.Answer("/ads", 200, "list", {{"ETag", "\"v1\""}});
    HttpClientExtensions::SetBasicAuthorizationToken(client, "abc");
    const auto request = client.Get("/ads");
    HttpClientExtensions::SetHeader(client, "X-Late", "too late");
    // Values are escaped when they join the address: "a b&c" must arrive as a%20b%26c, or the
    // ampersand would begin a new parameter. The number 1080 is kept as text.
    HttpRequestExtensions::SetParameter(HttpRequestExtensions::SetParameter(request, "campaign", "a b&c"), "width",
                                        1080);
    // An empty optional leaves the header as it was, so X-Own still arrives as "1".
    HttpRequestExtensions::SetHeader(HttpRequestExtensions::SetHeader(request, "X-Own", "1"), "X-Own", std::nullopt);
    // Without a tag the header is still sent, as a pair of quotes with nothing between them.
    HttpGetRequestExtensions::IfNonMatch(request, std::nullopt);
    EXPECT_EQ(HttpRequestExtensions::GetParameter(request, "width"), "1080");
    EXPECT_EQ(HttpRequestExtensions::GetParameter(request, "height"), std::nullopt);
    EXPECT_THROW(HttpRequestExtensions::GetHeader(request, ""), ArgumentError);
    HttpClientExtensions::SetBasicAuthorizationToken(client, "def");
    // The name is found whatever its case, and the value is still the one from before the client's
    // token became "def".
    EXPECT_EQ(HttpRequestExtensions::GetHeader(request, "authorization"), "Basic abc");
    // Fetches the client's present token, so the server gets "Basic def" and not "Basic abc".
    HttpRequestExtensions::UseAuthorizationHeader(request);

    const auto response = Await(HttpOperationExtensions::SendAsync(request));
    EXPECT_EQ(response->Body(), "list");
    // The quotes around a plain tag are taken off for the caller.
    EXPECT_EQ(response->ETag(), "v1");
    // A full address works as well as a path. This request is made after the header X-Own was set
    // on the first one, and must not inherit it.
    const auto seen = client.Post(server / "/ads", "{}");
    seen->SetPostData(seen->PostData() + "[]");
    EXPECT_EQ(Await(seen->SendAsync({}))->ResponseCode(), 200);

    const TestServer::Request get = server.Requests().at(0), post = server.Requests().at(1);
    EXPECT_EQ(get.target, "/ads?campaign=a%20b%26c&width=1080");
    EXPECT_EQ(get.Header("Authorization"), "Basic def");
    EXPECT_EQ(get.Header("X-Own"), "1");
    EXPECT_EQ(get.Header("If-None-Match"), "\"\"");
    EXPECT_FALSE(get.HasHeader("X-Late"));
    EXPECT_FALSE(post.HasHeader("X-Own"));
    EXPECT_EQ(post.Header("Content-Type"), "application/json");
    EXPECT_EQ(post.body, "{}[]");
    // This is neither a path with a leading slash nor a full address.
    EXPECT_THROW(Await(client.Get("nowhere")->SendAsync({})), ArgumentError);
}

// Sends a tag out, reads it through ETag() and hands it to the next request. Strong and weak tags
// return unchanged, the weak one with its W/ prefix. One of 5000 characters and one with a byte
// beyond ASCII come back as the empty pair of quotes, as if there had been no tag.
TEST_F(HttpClient, AnEntityTagGoesBackAsItCame) {
    // A server may refuse an odd one for ever, so that isn't kept.
    const std::pair<std::string, std::string> tags[] = {
        {"\"5f-a\"", "\"5f-a\""}, {"W/\"5f-a\"", "W/\"5f-a\""}, {std::string(5000, 'a'), "\"\""}, {"\"\xe9\"", "\"\""}};
    for (const auto& [tag, sentBack] : tags) {
        server.Answer("/manifest", 200, "{}", {{"etag", tag}});
        const auto stored = Await(client.Get("/manifest")->SendAsync({}))->ETag();
        Await(HttpGetRequestExtensions::IfNonMatch(client.Get("/manifest"), stored)->SendAsync({}));
        EXPECT_EQ(server.Requests().back().Header("If-None-Match"), sentBack);
    }
}

TEST_F(HttpClient, ADownloadLeavesAFileOnlyWhenItIsWhole) {
    const LogCapture log;
    for (const int code : {200, 304, 400, 500}) server.Answer("/" + std::to_string(code), code, code == 304 ? "" : "x");
    // The path is the code that the caller should see: -1 stands for an answer that broke off
    // before its end.
    server.CutOff("/-1", "0123456789");
    // The log gathers over the whole loop, so -1 has to come last: its "Network exception" would
    // otherwise still be there when a later code expects none.
    for (const int code : {200, 304, 400, 500, -1}) {
        const std::string name = std::to_string(code);
        // Puts a user name and password behind the scheme and a key into the query. The log may
        // name the address just without these two parts, as the checks below demand.
        const std::string address = ReplaceAll(server / "/" + name, "//", "//maker:secret@") + "?key=secret";
        const auto response = Await(client.DownloadFile(address, folder / name)->SendAsync({}));
        EXPECT_EQ(response->ResponseCode(), code);
        // The path is reported even when no file was left there.
        EXPECT_EQ(response->OutputPath(), folder / name);
        EXPECT_EQ(Files::Exists(folder / name), code == 200) << code;
        EXPECT_EQ(log.Contains("Network exception"), code == -1);
        EXPECT_EQ(log.Contains(server / "/" + name + ": "), code == -1 || code >= 400) << "a maker wants to know";
    }
    EXPECT_FALSE(log.Contains("secret"));

    server.CutOff("/slow", "0123456789", true);
    const CancellationSource stop;
    const auto slow = client.DownloadFile("/slow", folder / "slow")->SendAsync(stop.Signal());
    // Cancelling has to wait until the server has seen the request; before that, it would test a
    // download that never began.
    ASSERT_TRUE(StepUntil(runtime, [&] { return server.Requests().back().path == "/slow"; }));
    stop.Cancel();
    EXPECT_THROW(Await(slow), Cancelled);
    EXPECT_FALSE(Files::Exists(folder / "slow"));
    EXPECT_FALSE(WebRequest::IsAnyUnderWay());
}

// Each case's codes serve three times: as the script, as the expected number of sends and, with
// the last one, as the expected result. The pauses are in seconds and one fewer than the codes,
// while the repeaters are set in milliseconds.
TEST_F(HttpClient, RepeatersSendAgainOnlyAfterAnErrorStatus) {
    using Operation = std::shared_ptr<IHttpOperation<IHttpResponse>>;
    using Uniform = UniformRepeaterExtensions;
    using Growing = IncrementalRepeaterExtensions;
    const auto uniform = [](Operation o) { return Uniform::AddUniformRepeater(o); };
    const auto growing = [](Operation o) { return Growing::AddIncrementalRepeater(o); };
    struct Case {
        const char* name;
        std::function<Operation(Operation)> wrap;
        std::vector<int> codes;  // all are asked for, and the last is the result
        std::vector<double> pauses;
    };
    // By default the uniform repeater sends twice, 1 second apart, and the growing one three
    // times. An attempt limit counts the first send too, so 1 means no repeat. Growing pauses are
    // multiples of the base: 250 gives 0.25, 0.5 and 0.75, not a doubling. With a cap of 1500 the
    // second pause of 2 seconds becomes 1.5. Neither 304 nor -1 is sent again.
    const Case cases[] = {
        {"mended", uniform, {500, 200}, {1}},
        {"given up", uniform, {500, 400}, {1}},
        {"unchanged", uniform, {304}, {}},
        {"no answer", uniform, {-1}, {}},
        {"once", [&](Operation o) { return Uniform::SetMaxAttempts(uniform(o), 1); }, {500}, {}},
        {"for ever",
         [&](Operation o) { return Uniform::MakeInfinity(Uniform::SetDelay(uniform(o), 250)); },
         {500, 500, 500, 200},
         {0.25, 0.25, 0.25}},
        {"growing", growing, {503, 503, 503}, {1, 2}},
        {"growing slowly, for ever",
         [&](Operation o) { return Growing::MakeInfinity(Growing::SetBaseDelay(growing(o), 250)); },
         {503, 503, 503, 200},
         {0.25, 0.5, 0.75}},
        {"capped", [&](Operation o) { return Growing::SetMaxDelay(growing(o), 1500); }, {503, 503, 503}, {1, 1.5}},
    };
    const LogCapture log;
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        const auto operation = std::make_shared<ScriptedOperation>(c.codes);
        const auto sending = c.wrap(operation)->SendAsync({});
        EXPECT_EQ(Await(sending)->ResponseCode(), c.codes.back());
        // Has to stop the test on failure, since the loop below reads times[i + 1].
        ASSERT_EQ(operation->times.size(), c.codes.size());
        for (size_t i = 0; i < c.pauses.size(); ++i) {
            EXPECT_NEAR(operation->times[i + 1] - operation->times[i], c.pauses[i], 0.05);
        }
    }
    EXPECT_TRUE(log.Contains("[BaseRepeater] Retry to perform operation in 1500 milliseconds."));

    const auto operation = std::make_shared<ScriptedOperation>(std::vector{500});
    const CancellationSource stop;
    const auto sending = uniform(operation)->SendAsync(stop.Signal());
    const Task<> pause = TaskExtensions::DelayWithoutException(5000, stop.Signal());
    stop.Cancel();
    // A tenth of a second is far less than either pause, so both tasks can have ended just through
    // the signal. The repeater passes the cancellation on, while the delay without exception
    // counts as done.
    runtime.StepFor(0.1f);
    EXPECT_EQ(sending.Status(), TaskStatus::Cancelled);
    EXPECT_EQ(pause.Status(), TaskStatus::Done);
}

TEST_F(HttpClient, AWaiterSendsWhenTheNetworkIsBack) {
    Application::PretendReachability(Engine::Reachability::None);
    const auto operation = std::make_shared<ScriptedOperation>(std::vector{200});
    const auto sending = InternetReachabilityWaiterExtensions::AddInternetReachabilityWaiter(operation)->SendAsync({});
    runtime.StepFor(3);
    EXPECT_TRUE(operation->times.empty());
    Application::PretendReachability(Engine::Reachability::Carrier);
    // The answer is read without Await, so the send must have happened within these 1.1 seconds.
    runtime.StepFor(1.1f);
    EXPECT_EQ(sending.Result()->ResponseCode(), 200);
}

// On the main thread the call is put off to the next step, hence the sum of 0 at first. On a
// worker a null callback passes quietly, but a real one raises InvalidOperation, which Get()
// brings over to the test.
TEST_F(HttpClient, OnlyTheMainThreadPostsToItself) {
    const LogCapture log;
    int sum = 0;
    TaskExtensions::PostToMainThread([&](int a, int b) { sum = a + b; }, 2, 3);
    EXPECT_EQ(sum, 0);
    runtime.Step();
    EXPECT_EQ(sum, 5);
    RunOnWorker([] { TaskExtensions::PostToMainThread(nullptr, 1); }).Get();
    EXPECT_THROW(RunOnWorker([] { TaskExtensions::PostToMainThread([](int) {}, 1); }).Get(), InvalidOperation);
    EXPECT_TRUE(log.Contains("Current SynchronizationContext is null."));
}

TEST_F(HttpClient, TheQueueDownloadsInOrderAndOneFailureStopsNoOther) {
    server.Answer("/new", 200, "picture", {{"ETag", "\"2\""}});
    server.Answer("/same", 304, "", {{"ETag", "\"1\""}});
    const CancellationSource unwanted;
    // Cancelled before the request is made, so its task is over even before the queue sees it.
    unwanted.Cancel();
    const DownloadFileRequest gone("/gone", folder / "gone", {}), nowhere("/new", folder / "no/folder", {}),
        same("/same", folder / "same", "1"), late("/new", folder / "late", {}, unwanted.Signal()),
        fresh("/new", folder / "new", {});
    EXPECT_EQ(late.Task().Status(), TaskStatus::Cancelled);
    DownloadingQueue queue(client);
    // The list holds copies, yet the results are read from the originals: a copy shares its task
    // with the request that it came from.
    for (const DownloadFileRequest& request : {gone, nowhere, same, late, fresh}) queue.Enqueue(request);

    // This one is last in the queue, so once it is over the other tasks can be read without
    // waiting.
    EXPECT_THAT(Await(fresh.Task()), testing::FieldsAre(200, folder / "new", "2"));
    EXPECT_THAT(gone.Task().Result(), testing::FieldsAre(404, std::nullopt, std::nullopt));
    EXPECT_THAT(same.Task().Result(), testing::FieldsAre(304, std::nullopt, "1"));
    EXPECT_THROW(nowhere.Task().Result(), FileError);
    EXPECT_FALSE(queue.InProgress());
    std::vector<std::string> asked;
    // Path and tag are joined into one text: tag 1 goes out in quotes and reads /same"1", while a
    // request without a tag leaves the bare path.
    for (const auto& request : server.Requests()) asked.push_back(request.path + request.Header("If-None-Match"));
    EXPECT_THAT(asked, testing::ElementsAre("/gone", "/gone", "/same\"1\"", "/new", "/new"));
}

TEST_F(HttpClient, AQueueThatIsCancelledOrGoneCancelsAllItsRequests) {
    // No answer ever ends these downloads, so their tasks can only end through the signal or
    // through the queue's destructor, one in each round.
    server.StaySilent("/silent");
    for (const bool isDestroyed : {false, true}) {
        const CancellationSource stop;
        std::optional<DownloadingQueue> queue(client);
        queue->SetExecutionCancellationToken(stop.Signal());
        const DownloadFileRequest first("/silent", folder / "1", {}), second("/silent", folder / "2", {});
        queue->Enqueue(first);
        queue->Enqueue(second);
        isDestroyed ? queue.reset() : stop.Cancel();
        EXPECT_THROW(Await(second.Task()), Cancelled);
        EXPECT_EQ(first.Task().Status(), TaskStatus::Cancelled);
        EXPECT_FALSE(Files::Exists(folder / "1"));
    }
}
