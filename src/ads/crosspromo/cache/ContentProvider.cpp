/*
 * Serves ad files from a folder on the disk, by an index that lives in memory and is written to
 * context.json. Construction reads the index, clears leftovers and makes the folders; only when
 * all that works is the cache ready. A request gets the file of a fresh item, joins a running
 * download or starts one. A download goes to the temp folder first, and its file is moved among
 * the data files only after an Ok answer, before the index is saved.
 */
#include "ads/crosspromo/cache/ContentProvider.h"

#include "ads/crosspromo/CrossPromoDebug.h"
#include "ads/crosspromo/api/IApiClient.h"
#include "engine/core/Digest.h"
#include "engine/core/Log.h"
#include "engine/json/Json.h"
#include "engine/storage/Files.h"
#include "engine/text/Format.h"

#include <filesystem>

using namespace Engine;

namespace CrossPromo {

namespace {

constexpr std::chrono::days cacheKeepsUnusedFor{5};
constexpr std::chrono::minutes cacheSavesEvery{5};

void LogCache(std::string_view message) { CrossPromoDebug::Log(CrossPromoDebug::Tags::ContentProvider, message); }

}  // namespace

ContentProvider::ContentProvider(std::string rootPath, IApiClient& apiClient)
    : rootPath(std::move(rootPath)), apiClient(apiClient) {
    Initialize();
}

void ContentProvider::Initialize() {
    try {
        LoadContext();
        Files::DeleteFolder(TempPath());
        // These were still shown when they were replaced, which no ad of an earlier run does any
        // more. The exchange empties the list, so the next save no longer names them.
        for (const std::string& file : std::exchange(context.JunkFiles, {})) {
            if (IsOwnFile(file)) Files::Delete(file);
        }
        CleanUp(cacheKeepsUnusedFor);
        Files::CreateFolder(DataPath());
        Files::CreateFolder(TempPath());
        isReady = true;
    } catch (const FileError& error) {
        const bool isDiskFull = error.Why() == FileError::Reason::DiskFull;
        if (isDiskFull) Log::Error("Not enough disk space!");
        Log::Error(error.what());
        // Only a full disk earns a second pass, and only one: the exchange turns the flag to
        // false, so if the disk is full again, this returns and `isReady` stays false.
        if (!isDiskFull || !std::exchange(needDeleteAndRetry, false)) return;
        // Every age is greater than the smallest span, so each item counts as unused and its file
        // is let go. The second pass reads the old index from the disk again, and drops the items
        // whose files are now gone as lost.
        CleanUp(TimeSpan::min());
        Initialize();
    }
}

void ContentProvider::LoadContext() {
    try {
        const Json index = ParseJson(Files::ReadText(ContextFilePath()));
        // JSON that parses but has no CachedItems is treated like a broken index: the whole folder
        // goes.
        if (!index.contains("CachedItems")) throw FormatError("This is no index.");
        context = FromJson<ContentProviderContext>(index);
    } catch (const Error&) {
        // Nobody knows any more what the files are.
        context = {};
        Files::DeleteFolder(rootPath);
    }
}

void ContentProvider::CleanUp(TimeSpan unusedFor) {
    // Collected first and removed after the loop, because removing an item would disturb the walk
    // over the same dictionary.
    std::vector<std::string> leaving;
    for (const auto& [url, item] : context.CachedItems) {
        const bool isLost = item.FileDescriptor && !IsOwnFile(item.FileDescriptor->Path());
        const bool isUnused = DateTime::UtcNow() - item.LastUseTime > unusedFor;
        if (isLost || isUnused) leaving.push_back(url);
        // A lost file is not released, since releasing deletes whatever the path names, and that
        // may lie outside our folder. For the others the count is 1 after loading, so this release
        // deletes the file.
        if (isUnused && !isLost && item.FileDescriptor) item.FileDescriptor->ReleaseReference();
    }
    for (const std::string& url : leaving) context.CachedItems.Remove(url);
}

// Whether it is there and, with every link and ".." followed, lies among our files.
bool ContentProvider::IsOwnFile(const std::string& path) const {
    std::error_code error;
    // The slash at the end matters: without it, a file in "/root/data2" would pass as one in
    // "/root/data".
    const std::string folder = std::filesystem::canonical(DataPath(), error).string() + "/";
    if (error) return false;
    const std::filesystem::path file = std::filesystem::canonical(path, error);
    if (error || !file.string().starts_with(folder)) return false;
    return std::filesystem::is_regular_file(std::filesystem::symlink_status(path, error));
}

Task<ContentFile> ContentProvider::RequestFileAsync(std::string url, std::string extension, std::string type,
                                                    CancellationSignal signal) {
    // Adds an empty item when the address is new; its status is then Empty, which leads to a
    // download below.
    ContentProviderItem& item = context.CachedItems[url];
    const ContentProviderItemStatus status = item.Status();
    if (status == ContentProviderItemStatus::Downloading || status == ContentProviderItemStatus::Ready) {
        LogCache(Format("{0} requested cache item with status: {1}", url, NameOf(status)));
        if (item.download) return *item.download;
        item.LastUseTime = DateTime::UtcNow();
        SaveContext(false);
        return Task<ContentFile>::From(item.FileDescriptor);
    }

    LogCache(Format("URL: {0} requested cache item with status: {1}", url, NameOf(status)));
    const Task<ContentFile> download = DownloadAsync(url, extension, DataPath() + "/" + type + "/" + extension, signal);
    // A download can be over already when the call returns, and has then cleared `item.download`
    // itself. Keeping it here would leave the item at Downloading for good, with every later
    // request getting this old result.
    if (!download.IsOver()) item.download = download;
    return download;
}

// Items move when others are added, so this one is looked up anew after the wait.
Task<ContentFile> ContentProvider::DownloadAsync(std::string url, std::string extension, std::string folder,
                                                 CancellationSignal signal) {
    try {
        std::optional<std::string> eTag;
        // Only an item that has a file sends its tag, so the server can answer NotModified when
        // that file is still right.
        if (const auto& known = context.CachedItems[url].FileDescriptor) eTag = known->ETag();
        const std::string tempPath = CreateTempFilePath(extension);
        const Tambrel::DownloadFileResponse response =
            co_await apiClient.DownloadFileAsync(url, tempPath, eTag, signal);
        LogCache(Format("URL: '{0}' downloading complete with code {1}", url, response.ResponseCode));

        ContentProviderItem& item = context.CachedItems[url];
        item.download.reset();
        Store(item, response, folder);
        SaveContext(true);
        co_return item.FileDescriptor;
    } catch (const Error& error) {
        const bool isCancelled = dynamic_cast<const Cancelled*>(&error) != nullptr;
        LogCache("URL: '" + url + (isCancelled ? "' downloading canceled." : "' downloading aborted."));
        // Without this the item would stay at Downloading, and later requests would get the failed
        // task instead of a new try.
        context.CachedItems[url].download.reset();
        throw;
    }
}

std::string ContentProvider::CreateTempFilePath(const std::string& extension) const {
    return TempPath() + "/" + RandomIdentifier() + (extension.empty() ? "" : "." + extension);
}

// Ok replaces the file, and NotModified keeps it and makes it fresh for two more days. After
// another code an old file stays and is still returned, but its expiration date doesn't move, so
// the next request asks the server again; an item without a file gives null.
void ContentProvider::Store(ContentProviderItem& item, const Tambrel::DownloadFileResponse& response,
                            const std::string& folder) {
    using Code = Tambrel::HttpResponseCode;
    if (response.ResponseCode == Code::Ok) {
        const std::string path = folder + "/" + std::filesystem::path(response.Path.value()).filename().string();
        Files::CreateFolder(folder);
        Files::Move(*response.Path, path);
        if (const auto& old = item.FileDescriptor) {
            old->ReleaseReference();
            // The release empties the path if the cache held the last reference. A path that is
            // left means an ad still shows the file, so it is noted for deletion at the next
            // start.
            if (!old->Path().empty()) context.JunkFiles.push_back(old->Path());
        }
        item.FileDescriptor = std::make_shared<ContentFileDescriptor>(path, response.ETag);
    }
    item.LastUseTime = DateTime::UtcNow();
    if (response.ResponseCode == Code::Ok || response.ResponseCode == Code::NotModified) {
        item.ExpirationDate = item.LastUseTime + ContentProviderItem::freshFor;
    }
}

void ContentProvider::SaveContext(bool force) {
    // `lastSaveTime` begins at construction, so an unforced save writes nothing in the first five
    // minutes. What it skips is written with the next save that goes through.
    if (!force && DateTime::UtcNow() - lastSaveTime < cacheSavesEvery) return;
    Files::Write(ContextFilePath(), ToJsonText(context));
    lastSaveTime = DateTime::UtcNow();
}

}  // namespace CrossPromo
