#pragma once
#include "TestServer.h"
#include "engine/json/Json.h"
#include "engine/storage/Files.h"

// The maker's cross-promotion server. It has the files of tests/material under /art/, and answers only those who know
// the credentials.
class PromoServer : public TestServer {
public:
    static constexpr const char* configuration = "/api/promotions/v2/grouped";
    static constexpr const char *appId = "tambrel", *secretKey = "open sesame";

    PromoServer() {
        for (const std::string name :
             {"Portrait.mp4", "Landscape.mp4", "Counting.mp4", "Playable.html", "EndCard.jpg"}) {
            Answer("/art/" + name, 200, Engine::Files::ReadText("tests/material/" + name), {{"ETag", "\"1\""}});
        }
    }

    // A promotion of these files; their extensions tell what they are.
    Engine::Json Promotion(const std::string& name, const std::vector<std::string>& files) const {
        Engine::Json arts = Engine::Json::array();
        for (const std::string& file : files) {
            const char* type = file.ends_with(".mp4") ? "VIDEO" : file.ends_with(".html") ? "PLAYABLE" : "IMAGE";
            const std::string url = file.find(':') == std::string::npos ? *this / ("/art/" + file) : file;
            arts.push_back({{"ContentType", type}, {"PortraitUrl", url}});
        }
        return {{"AppBundleId", "example.pips"}, {"AppName", name}, {"StoreId", "example.pips"}, {"Arts", arts}};
    }

    void Promote(const std::vector<Engine::Json>& interstitials, const std::vector<Engine::Json>& windows = {}) {
        const std::string answer = Engine::PrintJson({{"xPromo_Inter", interstitials}, {"xPromo_Window", windows}});
        On(configuration, [answer](const httplib::Request& request, httplib::Response& response) {
            const std::string expected = httplib::make_basic_authentication_header(appId, secretKey).second;
            response.status = request.get_header_value("Authorization") == expected ? 200 : 401;
            if (response.status == 200) response.body = answer;
        });
    }

    int CountOf(const std::string& path) const {
        return static_cast<int>(std::ranges::count(Requests(), path, &Request::path));
    }
};
