#pragma once
#include "ads/crosspromo/sources/AdContent.h"
#include "engine/scene/Component.h"

namespace CrossPromo {

class AdVideoPlayer;

// What the interstitial and the in-game window have in common: a video, the way to the store, and the report at the
// end.
class ViewController : public Engine::Component {
public:
    static void Describe(Engine::Describer<ViewController>& type);

    IAdContent* AdContent() const { return adContent.get(); }  // null while it has none
    bool IsClicked() const { return isClicked; }               // the store was opened during this impression
    bool IsVideoExists() const { return adContent && adContent->VideoFile(); }

    virtual void CloseAd(bool /*destroying*/) {}

protected:
    void SetAdContent(std::shared_ptr<IAdContent> content) { adContent = std::move(content); }
    std::string AppNameForLabel() const;  // one short line, whatever the server calls the game
    void StopPlayer();                    // what was watched so far still counts
    // Ends the impression: tells the content and the attribution service how it went, and lets go of the content.
    AdImpressionResult StopVideo();
    // The id goes before the address. Both come from a server, so nothing opens but a store or a safe web page.
    static void OpenStore(const std::string& storeId, const std::string& storeUrl);

    Engine::Ref<AdVideoPlayer> videoPlayer;
    bool isClicked = false;

private:
    std::shared_ptr<IAdContent> adContent;
    bool wasWatched = false;
};

}  // namespace CrossPromo
