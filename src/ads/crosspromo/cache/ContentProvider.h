#pragma once
#include "ads/crosspromo/cache/ContentProviderContext.h"
#include "engine/tasks/Cancellation.h"

namespace Tambrel {
struct DownloadFileResponse;
}

namespace CrossPromo {

class IApiClient;

// Keeps the ads' videos, pages and pictures on the disk. A fresh file needs no network, an older one is checked with
// the server, and one that nobody asked for in five days goes at the next start.
//
// It names the files itself, and touches none outside its folder, whatever the index says. On the main thread.
class ContentProvider {
public:
    ContentProvider(std::string rootPath, IApiClient& apiClient);

    bool IsReady() const { return isReady; }  // else it is of no use in this run

    const std::string& RootPath() const { return rootPath; }
    std::string TempPath() const { return rootPath + "/temp"; }
    std::string DataPath() const { return rootPath + "/data"; }
    std::string ContextFilePath() const { return rootPath + "/context.json"; }

    // Null when the server has no such file. `type` names the folder that it goes into.
    Engine::Task<ContentFile> RequestFileAsync(std::string url, std::string extension, std::string type,
                                               Engine::CancellationSignal signal);

    void SaveContext(bool force);  // else at most every five minutes

private:
    void Initialize();
    void LoadContext();
    void CleanUp(Engine::TimeSpan unusedFor);
    bool IsOwnFile(const std::string& path) const;

    Engine::Task<ContentFile> DownloadAsync(std::string url, std::string extension, std::string folder,
                                            Engine::CancellationSignal signal);
    std::string CreateTempFilePath(const std::string& extension) const;
    void Store(ContentProviderItem& item, const Tambrel::DownloadFileResponse& response, const std::string& folder);

    std::string rootPath;
    IApiClient& apiClient;
    ContentProviderContext context;
    Engine::DateTime lastSaveTime = Engine::DateTime::UtcNow();
    bool needDeleteAndRetry = true;
    bool isReady = false;
};

}  // namespace CrossPromo
