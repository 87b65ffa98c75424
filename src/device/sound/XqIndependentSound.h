#pragma once
#include <string>

namespace Tambrel {

// Plays one WAV file of the streaming assets through its plug-in, beside the engine's sound and the sound manager.
class XqIndependentSound {
public:
    static constexpr const char* wavExtension = ".wav";
    static constexpr const char* METHOD_PLAY_SOUND = "Play";
    static constexpr const char* METHOD_STOP_SOUND = "Stop";

    // Only the file's own name counts: "music/theme.ogg" plays theme.wav. The first time, it blocks while that is
    // copied to the player's folder, as the plug-in can't read inside the application's package.
    void PlaySound(const std::string& filePath) const;
    void StopSound() const;

private:
    static std::string GetFileNameWithExtension(const std::string& filePath);
    static bool TryCopyFileToPersistentStorage(const std::string& streamingAssetsFilePath,
                                               const std::string& persistentDataFilePath);
};

}  // namespace Tambrel
