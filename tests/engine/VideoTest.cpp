/*
 * Plays small films from the test material and judges what is seen by the colour of the pixels,
 * not only by the player's own word. Time is stepped by hand, so the expected frame follows from
 * the sum of the steps. The other tests cover a turned film, cancelled reading and files that
 * can't be played.
 */
#include "TestFolder.h"
#include "engine/drawing/Picture.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/SoundSource.h"
#include "engine/storage/Files.h"
#include "engine/video/VideoFile.h"
#include "engine/video/VideoPlayer.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

// Ten frames in a second. The upper half is as red as 25 times the frame's number, the lower one blue.
constexpr const char* countingVideo = "tests/material/Counting.mp4";

VideoPlayer& PlayerOf(std::string url) {
    VideoPlayer& player = SceneObject::Create("Video").Add<VideoPlayer>();
    player.url = std::move(url);
    player.soundSource = &player.Owner().Add<SoundSource>();
    return player;
}

// Four bytes to a pixel, row after row from the bottom. The at throws for a place beyond the
// picture instead of reading past its end.
const uint8_t* VideoPixel(const VideoPlayer& player, int x, int y) {
    return &player.Texture()->Pixels().at(static_cast<size_t>(y * player.Width() + x) * 4);
}
// Reads a pixel in the upper half: a red of about 100 means frame 4. Rounding absorbs the small
// errors that compression leaves in the colour.
long FrameByColour(const VideoPlayer& player) { return std::lround(VideoPixel(player, 65, 40)[0] / 25.0); }

}  // namespace

TEST(Video, TheLoopsOwnClockSaysWhichFrameIsSeen) {
    Runtime runtime;
    VideoPlayer& player = PlayerOf(countingVideo);
    player.loop = true;
    std::vector<long> seenAtEnds;
    // Notes the picture at the moment the end is reported, which must still be the last frame and
    // not the first of the next round.
    player.LoopPointReached.Add([&] { seenAtEnds.push_back(FrameByColour(player)); });
    player.Play();
    runtime.Step();
    ASSERT_TRUE(player.IsPlaying());
    EXPECT_EQ(player.FrameCount(), 10);
    EXPECT_GT(VideoPixel(player, 5, 5)[2], 240) << "blue is below";
    ASSERT_TRUE(player.soundSource->clip);
    EXPECT_NEAR(player.soundSource->clip->Length(), 1, 0.1);

    // The times add up to 0.05, 0.1, 0.42, 0.43 and 0.73 seconds; with ten frames a second that is
    // frames 0, 1, 4, 4 and 7.
    const std::pair<float, long> steps[] = {{0.05f, 0}, {0.05f, 1}, {0.32f, 4}, {0.01f, 4}, {0.3f, 7}};
    for (const auto& [seconds, frame] : steps) {
        runtime.Step(seconds);
        EXPECT_EQ(FrameByColour(player), frame) << player.Time();
        EXPECT_EQ(player.Frame(), frame);
    }
    player.Pause();
    runtime.StepFor(1);
    EXPECT_EQ(FrameByColour(player), 7);
    EXPECT_FALSE(player.soundSource->IsPlaying());

    player.Play();
    // The sound takes up again where the picture stopped, at 0.73 seconds, although a second has
    // passed in the pause.
    EXPECT_NEAR(player.soundSource->Position(), 0.73, 0.001);
    // 0.73 + 1.52 = 2.25 seconds: two ends are passed, and the third round is at frame 2.
    runtime.StepFor(1.52f);
    EXPECT_EQ(seenAtEnds, (std::vector<long>{9, 9}));
    EXPECT_EQ(FrameByColour(player), 2);
    EXPECT_TRUE(player.soundSource->IsPlaying());
}

TEST(Video, OneThatWasFilmedOnItsSideStandsUpright) {
    Runtime runtime;
    VideoPlayer& player = PlayerOf("tests/material/CountingTurned.mp4");
    player.Prepare();
    runtime.Step();
    // Width and height have changed places. This is checked first because VideoPixel computes with
    // the width.
    ASSERT_EQ(std::pair(player.Width(), player.Height()), std::pair(48, 66));
    EXPECT_FALSE(player.IsPlaying());
    EXPECT_GT(VideoPixel(player, 44, 30)[2], 240) << "a quarter turn to the left brings the blue to the right";
    EXPECT_LT(VideoPixel(player, 4, 30)[2], 15);
}

TEST(Video, WorkThatNobodyWantsAnyMoreIsCutShort) {
    const CancellationSource stopping;
    VideoFile video(countingVideo, stopping.Signal());
    // Cancelled only after the file has been opened, so it is the reading that has to notice the
    // signal.
    stopping.Cancel();
    VideoFrame frame;
    EXPECT_THROW(video.Read(frame, 0.8), Cancelled);
    EXPECT_THROW(video.ReadSound(), Cancelled);
}

TEST(Video, WhatCannotBePlayedIsOneErrorAndStopsIt) {
    const TestFolder folder;
    const std::string whole = Files::ReadText("tests/material/Landscape.mp4");
    std::string scrambled = whole;
    // Spoils a quarter of the file from its middle on, and leaves the beginning and the end as
    // they were.
    std::fill_n(scrambled.begin() + static_cast<ptrdiff_t>(whole.size() / 2), whole.size() / 4, '\xEE');
    folder.Write("private.mp4", whole);
    folder.Write("empty", "");
    folder.Write("cut", whole.substr(0, whole.size() / 2));
    folder.Write("scrambled", scrambled);
    // A playlist that points to the whole film beside it. It has to fail as well, so that a text
    // file can't lead the player to other files.
    folder.Write("list", "#EXTM3U\n#EXT-X-TARGETDURATION:6\n#EXTINF:6,\nfile://" + folder / "private.mp4" +
                             "\n#EXT-X-ENDLIST\n");

    Runtime runtime;
    for (const char* name : {"missing", "empty", "cut", "scrambled", "list"}) {
        VideoPlayer& player = PlayerOf(folder / name);
        int errors = 0;
        const Subscription counting = player.ErrorReceived.Subscribe([&](const std::string&) { ++errors; });
        player.Play();
        runtime.StepFor(7, 0.25f);
        // Exactly one error, even though the steps go on for seven seconds: a player that tried
        // again would report more.
        EXPECT_EQ(errors, 1) << name;
        EXPECT_FALSE(player.IsPrepared()) << name;
    }
}
