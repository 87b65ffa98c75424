/*
 * Checks how data models are kept in files and under keys, down to the streams and serializers
 * below them. A source loads a model, the model saves itself through its source, and a hub does
 * this for several sources at once. Saving to a file goes through a temporary file, and the
 * version before becomes the backup. Most of the file tests break into that order, by damage, a
 * full disk, a stop between steps or a killed process, and then load again to see which version is
 * left.
 */
#include "FullDisk.h"
#include "TestFolder.h"
#include "engine/core/Base64.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "engine/storage/Files.h"
#include "framework/extensions/ColorExtension.h"
#include "host/data/DataSourceFactory.h"
#include "host/data/DataSourceHub.h"
#include "host/io/FileStream.h"
#include "host/io/MemoryStream.h"
#include "host/serialization/Serializers.h"
#include "host/storage/CommonFileSystemStorage.h"
#include "host/storage/KeyValueStorages.h"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <random>

using namespace Engine;
using namespace Host;

namespace {

struct Album : DataModel {
    static void Describe(Describer<Album>& type) { ENGINE_FIELDS(Album, version, pages, inks); }
    void OnAfterLoad() override { hadSourceAfterLoad = DataSource() != nullptr; }

    int version = 0;
    std::vector<int> pages{1, 2};
    std::vector<Tambrel::Color32> inks;
    // Stays empty if the hook was never called, which false alone couldn't tell apart.
    std::optional<bool> hadSourceAfterLoad;
};

class AlbumFiles : public testing::Test {
protected:
    using Source = std::shared_ptr<FileSystemDataSource<Album>>;

    // The source comes back loaded; if there is no file yet, its model has the default values.
    Source Open(std::shared_ptr<IFileSystemStorage> storage = std::make_shared<CommonFileSystemStorage>(),
                DataSourceBackupMode mode = DataSourceBackupMode::KeepPreviousCopy) {
        const auto source = std::make_shared<FileSystemDataSource<Album>>(
            actual, storage, std::make_shared<BsonStreamSerializer>(), StorageScope::Local, mode);
        source->Load();
        return source;
    }
    static bool SaveAs(const Source& source, int version) {
        source->DataModel()->version = version;
        return source->DataModel()->Save();
    }
    // Goes through a new source, so it tells what is on the disk and not what an open model holds.
    int Stored() { return Open()->DataModel()->version; }

    TestFolder folder;
    LogCapture log;
    // The folder doesn't exist until the first save. The dot in its name must not be taken for the
    // start of the extension when _bak or _tmp is put in.
    const std::string actual = folder / "new.d/Album.dat", backup = folder / "new.d/Album_bak.dat",
                      temporary = folder / "new.d/Album_tmp.dat";
};

}  // namespace

TEST_F(AlbumFiles, KeepThePreviousVersion) {
    const Source source = Open();
    EXPECT_EQ(source->Identifier(), "Album");
    // The hook has run, but before the model was given its source.
    EXPECT_EQ(source->DataModel()->hadSourceAfterLoad, false);
    EXPECT_FALSE(source->IsExists());
    SaveAs(source, 1);
    // The first save has no older version to keep.
    EXPECT_EQ(Files::FilesBelow(folder), std::vector{actual});
    SaveAs(source, 2);
    EXPECT_EQ(Files::FilesBelow(folder), (std::vector{actual, backup}));
    EXPECT_EQ(Stored(), 2);
    Files::Delete(actual);
    // The backup alone is enough for the source to count as existing, and loading falls back to
    // it.
    EXPECT_TRUE(source->IsExists());
    EXPECT_EQ(Stored(), 1);

    const Source plain = Open(source->Storage, DataSourceBackupMode::Disabled);
    // Without backups the source doesn't look at the one that lies there, so it begins with the
    // default.
    EXPECT_EQ(plain->DataModel()->version, 0);
    EXPECT_EQ(plain->GetAbsolutePath(DataSourceFileKind::Backup), actual);
    source->Delete();
    // Deleting removes the backup along with the file.
    EXPECT_TRUE(Files::FilesBelow(folder).empty());
    EXPECT_EQ(log.Text(), "");
}

TEST_F(AlbumFiles, ADamagedFileNeverTakesThePlaceOfTheBackup) {
    SaveAs(Open(), 1);
    SaveAs(Open(), 2);
    Files::Write(actual, "rubbish");
    const Source source = Open();
    EXPECT_EQ(source->DataModel()->version, 1);
    EXPECT_TRUE(log.Contains("Failed to deserialize object from file '" + actual + "'. See below for details."));
    // Normally the present file would become the backup. This one couldn't be read, so it is set
    // aside as .damaged and the good version 1 stays the backup.
    SaveAs(source, 3);
    EXPECT_EQ(source->Peek(DataSourceFileKind::Backup)->version, 1);
    EXPECT_EQ(Files::ReadText(actual + ".damaged"), "rubbish") << "it may only have been unreadable for a moment";
    SaveAs(source, 4);
    // The file with version 3 was sound, so backups are back to the usual order.
    EXPECT_EQ(source->Peek(DataSourceFileKind::Backup)->version, 3);

    Files::Write(actual, "more rubbish");
    SaveAs(Open(source->Storage, DataSourceBackupMode::Disabled), 5);
    // With backups disabled a damaged file is set aside too, in place of the one set aside
    // earlier.
    EXPECT_EQ(Files::ReadText(actual + ".damaged"), "more rubbish");
    EXPECT_EQ(Stored(), 5);
    source->Delete();
    EXPECT_TRUE(Files::FilesBelow(folder).empty());
}

TEST_F(AlbumFiles, AFileThatAppearsAfterLoadingBecomesTheBackup) {
    const Source early = Open();
    SaveAs(Open(), 1);
    // This source found no file when it loaded, so the save has to look at the disk again or
    // version 1 would be lost.
    SaveAs(early, 2);
    EXPECT_EQ(early->Peek(DataSourceFileKind::Backup)->version, 1);
}

TEST_F(AlbumFiles, AFullDiskIsReportedForThePreferencesToo) {
    const Runtime runtime({.dataFolder = folder / "player"});
    DataSourceFactory factory;
    const auto source = DataSourceFactoryExtensions::CreateDefaultKeyValueDataSource<Album>(factory, "album");
    source->Load();
    source->DataModel()->version = 2;
    {
        // The disk counts as full only while this object lives, so the second attempt below can
        // succeed.
        const FullDisk full;
        EXPECT_FALSE(source->Close(true));
    }
    // A close that can't save keeps the model, since letting go of it would lose the change.
    ASSERT_TRUE(source->DataModel());
    EXPECT_TRUE(source->Close(true));
    source->Load();
    EXPECT_EQ(source->DataModel()->version, 2);
}

TEST_F(AlbumFiles, AFullDiskIsReportedAndLosesNothing) {
    const Source source = Open();
    SaveAs(source, 1);
    // Writing to /dev/full fails for lack of space. With the temporary path leading there, the
    // save breaks off before it touches the actual file.
    std::filesystem::create_symlink("/dev/full", temporary);
    EXPECT_FALSE(SaveAs(source, 2));
    EXPECT_TRUE(log.Contains("Failed to save file '" + temporary + "'. See below for details."));
    EXPECT_FALSE(source->DataModel()->Close());

    DataSourceHub hub;
    const auto other = std::make_shared<KeyValueDataSource<Album>>(
        "other", "key", std::make_shared<InMemoryKeyValueStorage>(), source->Serializer);
    other->Load();
    hub.Add(source);
    hub.Add(other);
    // Identifiers are unique in a hub, and this source is another "Album".
    EXPECT_THROW(hub.Add(Open()), ArgumentError);
    EXPECT_THROW(hub.CloseAll(true), SeveralErrors);
    // The error of the first source doesn't keep the second from being saved and closed.
    EXPECT_TRUE(other->IsExists() && !other->IsLoaded());
    EXPECT_EQ(Stored(), 1);

    Files::Delete(temporary);
    // The model with version 2 was kept through all the failures, so saving it works once the disk
    // does.
    hub.CloseAll(true);
    EXPECT_FALSE(source->Save());
    EXPECT_EQ(Stored(), 2);
}

// Random kills seldom hit the short moments between two moves, so each of them is tried here.
TEST_F(AlbumFiles, ASaveThatStopsAtAnyStepLeavesTheOldVersion) {
    struct Stopping : CommonFileSystemStorage {
        void DeleteFile(const std::string& path) override { Step(), CommonFileSystemStorage::DeleteFile(path); }
        void MoveFile(const std::string& from, const std::string& to) override {
            Step(), CommonFileSystemStorage::MoveFile(from, to);
        }
        void Step() {
            // With 2 left, two steps pass and the third throws. After that the count is below zero
            // and nothing more is stopped.
            if (stepsLeft-- == 0) throw InvalidOperation("stopped");
        }
        int stepsLeft = 0;
    };
    for (const bool isDamaged : {false, true}) {
        // Each save must have at least three such steps, or the expected error wouldn't come.
        for (int steps = 0; steps < 3; ++steps) {
            SaveAs(Open(), 1);
            SaveAs(Open(), 2);
            if (isDamaged) Files::Write(actual, "");
            const auto storage = std::make_shared<Stopping>();
            storage->stepsLeft = steps;
            EXPECT_THROW(SaveAs(Open(storage), 3), InvalidOperation);
            // If the actual file was damaged beforehand, the backup with version 1 is the newest
            // sound one; otherwise 2 must still be found, wherever the save has moved it.
            EXPECT_EQ(Stored(), isDamaged ? 1 : 2) << steps;
        }
    }
}

TEST_F(AlbumFiles, AKilledProcessLeavesAWholeVersion) {
    const auto saveNext = [](const Source& source) {
        Album& album = *source->DataModel();
        // All 500 pages carry the number of the version, so a file mixed from two versions would
        // show.
        album.pages.assign(500, ++album.version);
        return source->Save();
    };
    saveNext(Open());
    std::mt19937 random(1);
    for (int round = 0; round < 25; ++round) {
        const int before = Stored();
        int saved[2];
        ASSERT_EQ(pipe(saved), 0);
        const pid_t saver = fork();
        ASSERT_GE(saver, 0);
        if (saver == 0) {
            // The child saves without end and sends one sign after each save that succeeded.
            for (const Source source = Open(); saveNext(source) && write(saved[1], "+", 1) == 1;) continue;
            // Leaves without destructors or exit handlers, as the test folder and the test run
            // belong to the parent.
            _exit(1);
        }
        // The parent's own writing end must be closed, or the loop that counts the signs would
        // wait forever for the end of the pipe.
        close(saved[1]);
        char sign = 0;
        // Waits for the first sign, so at least one save is over before the kill, which then falls
        // within 5 milliseconds.
        int saves = static_cast<int>(read(saved[0], &sign, 1));
        usleep(static_cast<useconds_t>(random() % 5000));
        kill(saver, SIGKILL);
        // After this the child can't write any more, and the signs left in the pipe can be
        // counted.
        waitpid(saver, nullptr, 0);
        while (read(saved[0], &sign, 1) == 1) ++saves;
        close(saved[0]);

        const Album album = *Open()->DataModel();
        EXPECT_GT(saves, 0);
        // The kill may fall between a finished save and its sign. From version 1 with three signs,
        // both 4 and 5 are right.
        EXPECT_TRUE(album.version == before + saves || album.version == before + saves + 1);
        EXPECT_EQ(album.pages, std::vector(500, album.version));
    }
    EXPECT_EQ(log.Text(), "");
}

TEST_F(AlbumFiles, SourcesTakeWhicheverFormTheSerializerHas) {
    struct TextOnly : IStringSerializer {
        std::string Serialize(const AnyObject& value) const override { return json.Serialize(value); }
        AnyObject Deserialize(std::string_view text, const AnyType& type) const override {
            return json.Deserialize(text, type);
        }
        JsonStringSerializer json;
    };
    struct StreamOnly : IStreamSerializer {
        void Serialize(Stream& to, const AnyObject& value) const override { bson.Serialize(to, value); }
        AnyObject Deserialize(Stream& from, const AnyType& type) const override { return bson.Deserialize(from, type); }
        BsonStreamSerializer bson;
    };
    const auto keeps = [](DataSource<Album>&& source) {
        // Removes what the case before has left, so the 9 can only come from this serializer.
        source.Delete();
        source.Load();
        source.DataModel()->version = 9;
        if (!source.Close(true)) return false;
        source.Load();
        return source.DataModel()->version == 9;
    };
    const auto entries = std::make_shared<InMemoryKeyValueStorage>();
    // The bare ISerializer offers neither text nor a stream, so saving with it has to fail without
    // an exception.
    const std::pair<std::shared_ptr<ISerializer>, bool> cases[] = {{std::make_shared<TextOnly>(), true},
                                                                   {std::make_shared<StreamOnly>(), true},
                                                                   {std::make_shared<ISerializer>(), false}};
    for (const auto& [serializer, works] : cases) {
        EXPECT_EQ(keeps(FileSystemDataSource<Album>(actual, std::make_shared<CommonFileSystemStorage>(), serializer,
                                                    StorageScope::Undefined, DataSourceBackupMode::Disabled)),
                  works);
        EXPECT_EQ(keeps(KeyValueDataSource<Album>("key", entries, serializer)), works);
    }
    EXPECT_TRUE(log.Contains("Unsupported serializer type: Host.ISerializer"));

    // A serializer that only knows streams has its bytes kept as Base64 under a key, so this entry
    // can't be read.
    entries->Set("key", "no Base64");
    EXPECT_EQ(KeyValueDataSource<Album>("key", entries, cases[1].first).Peek(), nullptr);
    EXPECT_TRUE(log.Contains("Failed to deserialize object from data by key 'key'. See below for details."));
    EXPECT_THROW(KeyValueDataSource<Album>(" ", entries, cases[1].first), ArgumentMissing);
}

TEST(DataSourceHub, RefusesASourceOfAnotherModel) {
    struct Diary : DataModel {};
    DataSourceFactory factory;
    DataSourceHub hub;
    // A source of Diary registered under the name that belongs to Album.
    hub.Add(factory.CreateDefaultDataSource<Diary>("Album"));
    // The search goes by the name of the class: nothing is called Diary, while looking for Album
    // finds a model of the wrong type.
    EXPECT_EQ(DataSourceHubExtensions::GetDataSource<Diary>(hub), nullptr);
    EXPECT_THROW(DataSourceHubExtensions::GetDataSource<Album>(hub), InvalidCast);
    EXPECT_THROW(DataSourceUtilities::ConvertToDataModel<Album>(std::make_shared<Diary>()), InvalidCast);
    // Having the same identifier isn't enough for removal; it must be the same source.
    EXPECT_FALSE(hub.Remove(*DataSourceFactoryExtensions::CreateDefaultDataSource<Album>(factory)));
}

TEST(DataSourceHub, DeletesAllAndThenForgetsThem) {
    const auto entries = std::make_shared<InMemoryKeyValueStorage>();
    DataSourceHub hub;
    for (const char* name : {"one", "two"}) {
        const auto source =
            std::make_shared<KeyValueDataSource<Album>>(name, name, entries, std::make_shared<JsonStringSerializer>());
        source->Load();
        hub.Add(source);
    }
    hub.SaveAll();
    EXPECT_TRUE(hub["two"].IsExists() && entries->ContainsKey("two"));
    std::vector<IDataSourceHub::Source> copies(2);
    hub.CopyTo(copies, 0);
    EXPECT_EQ(copies[1].get(), &hub["two"]);
    // Deletes the stored entries only; the sources stay in the hub until it is cleared.
    hub.DeleteAll();
    EXPECT_FALSE(entries->ContainsKey("one") || entries->ContainsKey("two"));
    hub.Clear();
    EXPECT_THROW(hub["two"], KeyMissing);
}

TEST(KeyValueStorages, AnswerAlikeForWhatTheyHaveAndHaveNot) {
    const Runtime runtime;
    PrefsStorage preferences;
    InMemoryKeyValueStorage memory;
    for (IKeyValueStorage* storage : std::initializer_list<IKeyValueStorage*>{&preferences, &memory}) {
        std::string value = "old";
        EXPECT_FALSE(storage->TryGetValue("name", value));
        // A key that isn't found clears the value instead of leaving the old one.
        EXPECT_EQ(value, "");
        storage->Set("name", "Pip");
        storage->Save();
        EXPECT_TRUE(storage->ContainsKey("name") && storage->TryGetValue("name", value));
        EXPECT_EQ(value + storage->Get("name"), "PipPip");
        EXPECT_TRUE(storage->Remove("name"));
        EXPECT_FALSE(storage->Remove("name"));
    }
}

TEST(Streams, AFileAndMemoryAreWrittenAlike) {
    const TestFolder folder;
    FileStream file(folder / "file", FileStream::Mode::Create);
    MemoryStream memory;
    for (Stream* stream : std::initializer_list<Stream*>{&file, &memory}) {
        EXPECT_TRUE(stream->CanWrite() && stream->CanSeek());
        stream->Write(BytesOf("rocket"));
        // Four back from the end of six bytes is 2, where the "b" replaces the "c". Cut to five
        // bytes, "robket" becomes "robke".
        EXPECT_EQ(stream->Seek(-4, SeekOrigin::End), 2u);
        stream->WriteByte('b');
        EXPECT_EQ(stream->Position(), 3u);
        stream->SetLength(5);
        EXPECT_EQ(stream->Length(), 5u);
        // Nine back from position 3 would lie before the beginning.
        EXPECT_THROW(stream->Seek(-9, SeekOrigin::Current), ArgumentOutOfRange);
    }
    EXPECT_EQ(TextOf(memory.Bytes()), "robke");
    // The file is closed before it is copied, so its contents are complete on the disk.
    file.Dispose();
    CommonFileSystemStorage storage;
    storage.CopyFile(folder / "file", folder / "copy");
    // A copy never replaces a file that is there.
    EXPECT_THROW(storage.CopyFile(folder / "file", folder / "copy"), FileError);
    EXPECT_EQ(TextOf(storage.OpenFile(folder / "copy")->ReadToEndAndDispose()), "robke");
    storage.CreateDirectory(folder / "deep/er");
    storage.DeleteDirectory(folder / "deep");
    EXPECT_FALSE(storage.DirectoryExists(folder / "deep"));
}

TEST(Serializers, WriteTheStandardFormsAndReadThemBack) {
    Album album;
    album.version = -2;
    album.pages = {7};
    // JSON has the channels as fractions of 255, so 51 becomes 0.2.
    album.inks = {{255, 0, 51, 255}};
    const JsonStringSerializer json;
    const BsonStreamSerializer bson;
    const std::pair<const IStringSerializer*, const char*> cases[] = {
        {&json, R"({"version":-2,"pages":[7],"inks":[{"a":1.0,"r":1.0,"g":0.0,"b":0.2}]})"},
        {&bson,
         "ZAAAABB2ZXJzaW9uAP7///8EcGFnZXMADAAAABAwAAcAAAAABGlua3MAOQAAAAMwADEAAAAB"
         "YQAAAAAAAADwPwFyAAAAAAAAAPA/AWcAAAAAAAAAAAABYgCamZmZmZnJPwAAAA=="},
    };
    for (const auto& [serializer, text] : cases) {
        EXPECT_EQ(serializer->Serialize(AnyObject::Lent(album)), text);
        const auto back = serializer->Deserialize(text, AnyType::Of<Album>()).As<Album>();
        EXPECT_EQ(std::tie(back->version, back->pages, back->inks), std::tie(album.version, album.pages, album.inks));
    }

    // The text begins with a UTF-8 byte order mark, which the reader has to skip.
    MemoryStream marked(BytesOf("\xEF\xBB\xBF{\"version\": 3}")), refused;
    EXPECT_EQ(json.Deserialize(marked, AnyType::Of<Album>()).As<Album>()->version, 3);
    // BSON can only have a document at the top, so a bare number is refused.
    EXPECT_THROW(bson.Serialize(refused, AnyObject::Lent(5)), ArgumentError);
    // The serializers close the stream they are given, even when they fail.
    EXPECT_FALSE(marked.CanRead() || refused.CanWrite());
    EXPECT_THROW(json.Deserialize(R"({"pages": "many"})", AnyType::Of<Album>()), FormatError);
}

TEST(Serializers, RefuseDamagedBson) {
    const BsonStreamSerializer bson;
    const auto read = [&](std::span<const uint8_t> bytes) { bson.Deserialize(ToBase64(bytes), AnyType::Of<Album>()); };
    const std::vector<uint8_t> whole = FromBase64(bson.Serialize(std::make_shared<Album>()));
    // Cuts the document off at each possible length, and none of the pieces may pass for a whole
    // one.
    for (size_t length = 0; length < whole.size(); ++length) {
        EXPECT_THROW(read(std::span(whole).first(length)), FormatError) << length;
    }
    std::vector<uint8_t> wrongLength = whole, endless{0, 0, 0, 1};
    // A BSON document begins with its own length, which no longer fits the data after this.
    ++wrongLength[0];
    EXPECT_THROW(read(wrongLength), FormatError);
    // Each round opens another document inside the last one. Such depth must end in an error
    // before it uses up the stack.
    for (int depth = 0; depth < 200'000; ++depth) endless.insert(endless.end(), {3, 0, 0, 0, 0, 1});
    EXPECT_THROW(read(endless), FormatError);
}
