/*
 * Sends requests to a small server inside the test, or to local files, and checks what the caller
 * gets to see. Send starts a request and returns a task; Get on that task waits for the end and
 * passes on its exception. An answer of the server keeps its own status, while a failure on the
 * way is no exception but a status of -1 with an error text. The later tests cover size limits,
 * headers, time-outs, aborting and the end of a run.
 */
#include "engine/web/WebRequest.h"

#include "TestFolder.h"
#include "TestServer.h"
#include "engine/storage/Files.h"

#include <gtest/gtest.h>

using namespace Engine;

// All of these block the main thread while they wait.
TEST(WebRequest, TellsAnswersFromErrorsOfTheServerAndOfTheNetwork) {
    TestServer server;
    TestFolder folder;
    folder.Write("50% of a file", "local");
    folder.Write("secret", "secret");
    // The length is given because the body contains a zero byte, at which a plain literal would
    // end after "by".
    server.Answer("/fine", 200, std::string("by\0tes", 6));
    server.Answer("/same", 304);
    server.Answer("/broken", 500, "sorry");
    server.Answer("/moved", 302, "elsewhere", {{"Location", "/fine"}});
    // Leads from the web to a local file. Such a redirect must not be followed, although the same
    // kind of address works when it is asked for directly.
    server.Answer("/trap", 302, "", {{"Location", "file://" + folder / "secret"}});
    server.Answer("/circle", 302, "", {{"Location", "/circle"}});
    server.CutOff("/half", "0123456789");

    struct Case {
        std::string address;
        int status;
        std::string body;
    };
    // A broken-off answer keeps none of its bytes, and a missing local file counts as 404. The
    // file with a percent sign is found by its plain name and by its escaped one.
    const Case cases[] = {
        {server / "/fine", 200, std::string("by\0tes", 6)},
        {server / "/same", 304, ""},
        {server / "/unknown", 404, ""},
        {server / "/broken", 500, "sorry"},
        {server / "/moved", 200, std::string("by\0tes", 6)},
        {server / "/trap", -1, ""},
        {server / "/circle", -1, ""},
        {server / "/half", -1, ""},
        {"file://" + folder / "50% of a file", 200, "local"},
        {"file://" + folder / "50%25%20of%20a%20file", 200, "local"},
        {"jar:file://" + std::string(folder) + "!/50% of a file", 200, "local"},
        {"file://" + folder / "missing", 404, ""},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.address);
        WebRequest request = WebRequest::Get(c.address);
        request.Send().Get();
        EXPECT_EQ(request.Status(), c.status);
        EXPECT_EQ(request.Body(), c.body);
        // At most one of the two kinds of error holds. 304 is neither, has an empty body and needs
        // no error text.
        EXPECT_EQ(request.IsNetworkError(), c.status == -1);
        EXPECT_EQ(request.IsHttpError(), c.status >= 400);
        EXPECT_EQ(request.ErrorText().empty(), c.status == 200 || c.status == 304);
    }
}

TEST(WebRequest, NobodySendsMoreThanTheLimits) {
    constexpr size_t mostText = WebRequest::mostTextBytes, mostFile = WebRequest::mostFileBytes;
    TestServer server;
    TestFolder folder;
    // One byte above the limit for text, yet it may be read below, because that limit doesn't
    // apply to local files.
    folder.Write("music", std::string(mostText + 1, 'x'));
    // Exactly the limit has to pass and one byte more has to fail. As the bytes travel packed, it
    // is the unpacked size that counts.
    for (const size_t length : {mostText, mostText + 1}) {  // the server packs them
        server.Answer("/" + std::to_string(length), 200, std::string(length, 'x'), {{"Content-Type", "text/plain"}});
    }
    // Atomic because the server's threads add to it while the test reads it.
    std::atomic<size_t> sent = 0;
    const auto send = [&sent](size_t, httplib::DataSink& sink) {
        static const std::string piece(1 << 20, 'x');
        sink.write(piece.data(), piece.size());
        sent += piece.size();
        return true;
    };
    // Names no length in advance, so the limit can only be noticed while the bytes arrive, and the
    // file must not grow beyond it.
    server.On("/endless",
              [&](auto&, httplib::Response& answer) { answer.set_chunked_content_provider("video/mp4", send); });
    // Announces one byte too many. The request can refuse it by the length alone, so the server
    // gets rid of far less than half.
    server.On("/announced", [&](auto&, httplib::Response& answer) {
        answer.set_content_provider(mostFile + 1, "video/mp4",
                                    [&](size_t offset, size_t, httplib::DataSink& sink) { return send(offset, sink); });
    });

    // Takes the request by value, which keeps it alive until its task is over.
    const auto statusOf = [](WebRequest request) {
        request.Send().Get();
        return request.Status();
    };
    EXPECT_EQ(statusOf(WebRequest::Get("file://" + folder / "music")), 200);
    EXPECT_EQ(statusOf(WebRequest::Get(server / "/" + std::to_string(mostText))), 200);
    EXPECT_EQ(statusOf(WebRequest::Get(server / "/" + std::to_string(mostText + 1))), -1);
    EXPECT_EQ(statusOf(WebRequest::GetToFile(server / "/endless", folder / "endless")), -1);
    EXPECT_LE(std::filesystem::file_size(folder / "endless"), mostFile);
    sent = 0;
    EXPECT_EQ(statusOf(WebRequest::GetToFile(server / "/announced", folder / "announced")), -1);
    EXPECT_LT(sent, mostFile / 2) << "it isn't even begun";
}

TEST(WebRequest, PostsItsBodyAndHeadersAndFindsThoseOfTheAnswerInAnyCase) {
    TestServer server;
    server.Answer("/events", 200, "", {{"etag", "7"}});
    WebRequest request = WebRequest::Post(server / "/events", "a=b c&ü", "text/plain");
    request.SetHeader("x-key", "old");
    // Replaces the header from the line before, since names are the same in any case. The server
    // must see only "new".
    request.SetHeader("X-Key", "new");
    // A line break in the value would begin another header, so it is refused and the earlier value
    // stays.
    EXPECT_THROW(request.SetHeader("X-Key", "a\r\nHost: other"), ArgumentError);
    request.Send().Get();

    const TestServer::Request came = server.Requests().at(0);
    EXPECT_EQ(came.method, "POST");
    EXPECT_EQ(came.body, "a=b c&ü");
    EXPECT_EQ(came.Header("Content-Type"), "text/plain");
    EXPECT_EQ(came.Header("X-Key"), "new");
    ASSERT_TRUE(request.ResponseHeaders().Find("ETag"));
    EXPECT_EQ(*request.ResponseHeaders().Find("ETag"), "7");
    // A request can be sent only once.
    EXPECT_THROW(request.Send(), InvalidOperation);
}

TEST(WebRequest, ASilentServerHoldsUpNoOtherAndEndsByTimeOutOrAbort) {
    TestServer server;
    TestFolder folder;
    server.StaySilent("/silent");
    server.Answer("/file", 200, "content");
    WebRequest patient = WebRequest::Get(server / "/silent"), hasty = WebRequest::Get(server / "/silent");
    // Stays open through the whole test. The hasty request and the download have to finish beside
    // it.
    const Task<> waiting = patient.Send();
    hasty.SetTimeOut(0.05f);
    hasty.Send().Get();
    EXPECT_TRUE(hasty.IsNetworkError());

    WebRequest download = WebRequest::GetToFile(server / "/file", folder / "file");
    download.Send().Get();
    EXPECT_EQ(Files::ReadText(folder / "file"), "content");
    // What goes into a file isn't kept in memory as well.
    EXPECT_EQ(download.Body(), "");

    EXPECT_FALSE(patient.IsDone());
    EXPECT_TRUE(WebRequest::IsAnyUnderWay());
    patient.Abort();
    // Aborting ends the task at once, without another step or any waiting.
    EXPECT_TRUE(waiting.IsOver());
    EXPECT_TRUE(patient.IsNetworkError());
    EXPECT_FALSE(WebRequest::IsAnyUnderWay());
}

TEST(WebRequest, WhatCannotBeAskedOrKeptIsAnError) {
    for (const char* address : {"", "/path", "ftp://127.0.0.1/a", "http://127.0.0.1/a b", "http://"}) {
        // Thrown by Send itself, before there is a task to wait for.
        EXPECT_THROW(WebRequest::Get(address).Send(), ArgumentError) << address;
    }
    TestServer server;
    TestFolder folder;
    server.Answer("/file", 200, "content");
    EXPECT_THROW(WebRequest::GetToFile(server / "/file", folder / "no/folder").Send(), FileError);
    // This device can be opened, but writing to it fails as on a full disk. The error therefore
    // comes only through the task, unlike the missing folder above, which Send notices.
    WebRequest tooMuch = WebRequest::GetToFile(server / "/file", "/dev/full");
    EXPECT_THROW(tooMuch.Send().Get(), FileError);
    EXPECT_EQ(tooMuch.Status(), -1);
}

TEST(WebRequest, EndsWithTheRunAndWhoeverWaitedNeverGoesOn) {
    TestServer server;
    server.StaySilent("/silent");
    bool wentOn = false;
    // The address is copied, so the coroutine has its own while it is suspended. The flag is a
    // reference and has to outlive it.
    const auto wait = [](std::string address, bool& wentOn) -> Task<> {
        WebRequest request = WebRequest::Get(address);
        co_await request.Send();
        wentOn = true;
    };
    {
        // The run ends while the request is still waiting for the silent server.
        Runtime first;
        wait(server / "/silent", wentOn);
    }
    Runtime second;
    // Gives a leftover continuation the chance to run; it must not go on in a later run.
    second.Step();
    EXPECT_FALSE(WebRequest::IsAnyUnderWay());
    EXPECT_FALSE(wentOn);
}
