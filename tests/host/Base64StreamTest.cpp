/*
 * Checks Base64 as a stream, in pieces of uneven size and with damaged text. The encoder must
 * leave complete Base64 behind after each flush, even if the next piece continues in the middle of
 * a group of three bytes. The decoder then reads the same text back, and the reader must hand over
 * the groups that are sound before it reports a fault.
 */
#include "host/io/Base64Stream.h"

#include "engine/core/Base64.h"
#include "host/io/MemoryStream.h"

#include <gtest/gtest.h>

#include <random>

using namespace Engine;
using namespace Host;

TEST(Base64Stream, HoldsWholeBase64AfterEachFlushWhateverThePieces) {
    std::mt19937 random(1);
    std::vector<uint8_t> bytes;
    MemoryStream text;
    Base64Stream encoder(text, Base64StreamMode::Encode);
    // The three single bytes walk through one group, and the large sizes make the data span many
    // groups.
    const size_t pieces[] = {0, 1, 1, 1, 2, 3, 4, 10'000, 1, 3073, 5};
    for (const size_t size : pieces) {
        for (size_t i = 0; i < size; ++i) bytes.push_back(static_cast<uint8_t>(random()));
        encoder.Write(std::span(bytes).last(size));
        encoder.Flush();
        // A flush in mid-group ends the text with padding, which the next piece has to replace:
        // one byte is written as four characters, and so are two or three.
        ASSERT_EQ(TextOf(text.Bytes()), ToBase64(bytes));
    }
    EXPECT_THROW(encoder.ReadByte(), NotSupported);
    EXPECT_THROW(encoder.Seek(0, SeekOrigin::Begin), NotSupported);
    encoder.Dispose();

    // The text stream is still usable after the encoder has been disposed.
    text.SetPosition(0);
    Base64Stream decoder(text, Base64StreamMode::Decode);
    std::vector<uint8_t> back;
    for (const size_t size : pieces) {
        back.resize(back.size() + size);
        ASSERT_EQ(decoder.Read(std::span(back).last(size)), size);
    }
    EXPECT_EQ(back, bytes);
    EXPECT_EQ(decoder.ReadByte(), -1);
}

TEST(Base64Reader, GivesWhatIsSoundAndThenTheFault) {
    const std::string invalid = "Non-valid character in base64", cutOff = "Unexpected end of stream.";
    const struct {
        std::string text, bytes, error;
    } cases[] = {
        {"", "", ""},
        {"Zm9vYg==", "foob", ""},
        {"Zm9vYmE=", "fooba", ""},
        {"Zm9vY", "foo", cutOff},
        {"Zm9vYg=", "foo", cutOff},
        {"Zm9v\n", "foo", invalid},
        {"Zm9v\xffm9v", "foo", invalid},
        {"Zm9vY===", "foo", invalid},
        {"====", "", invalid},
        {"Zg=a", "", invalid},
        {"Zg==Zm9v", "f", invalid},
    };
    for (const auto& c : cases) {
        // Reads byte by byte and then all in one call, as the fault must not depend on the size of
        // the request.
        for (const int piece : {1, 20}) {
            MemoryStream text(BytesOf(c.text));
            Base64Reader reader(text, true);
            uint8_t bytes[32] = {};
            std::string error;
            try {
                for (int at = 0; const int count = reader.Read(bytes, at, piece);) at += count;
            } catch (const Error& failure) {
                error = failure.what();
            }
            // The buffer starts out as zeros, so the text ends after the last byte written.
            EXPECT_EQ(reinterpret_cast<const char*>(bytes), c.bytes) << c.text;
            EXPECT_EQ(error, c.error) << c.text;
            // This reader was given the stream to own, so disposing it closes the text too.
            reader.Dispose();
            EXPECT_FALSE(text.CanRead());
        }
    }
}
