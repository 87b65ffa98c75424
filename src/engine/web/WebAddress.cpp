#include "engine/web/WebAddress.h"

#include "engine/core/Text.h"
#include "engine/storage/Files.h"

#include <curl/curl.h>

#include <memory>

namespace Engine {

using CurlText = std::unique_ptr<char, decltype(&curl_free)>;

std::string EscapeForAddress(std::string_view text) {
    if (text.empty()) return {};
    const CurlText escaped(curl_easy_escape(nullptr, text.data(), static_cast<int>(text.size())), &curl_free);
    if (!escaped) throw ArgumentOutOfRange("text");
    return escaped.get();
}

std::string UnescapeFromAddress(std::string_view text) {
    if (text.empty()) return {};
    int length = 0;
    const CurlText plain(curl_easy_unescape(nullptr, text.data(), static_cast<int>(text.size()), &length), &curl_free);
    if (!plain) throw ArgumentOutOfRange("text");
    return {plain.get(), static_cast<size_t>(length)};
}

bool IsServerAddress(const std::string& address) {
    const std::string scheme = ToLower(address.substr(0, address.find("://")));
    if ((scheme != "http" && scheme != "https") || address.find('\0') != std::string::npos) return false;
    const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> parts(curl_url(), &curl_url_cleanup);
    return curl_url_set(parts.get(), CURLUPART_URL, address.c_str(), 0) == CURLUE_OK;
}

std::string WithoutPassword(std::string address) {
    const size_t slashes = address.find("//");
    if (slashes == std::string::npos) return address;
    const size_t start = slashes + 2, end = address.substr(0, address.find('/', start)).rfind('@') + 1;
    if (end > start) address.erase(start, end - start);
    return address;
}

std::string WithoutQuery(const std::string& address) {
    const std::string plain = WithoutPassword(address);
    return plain.substr(0, plain.find('?'));
}

std::optional<std::string> LocalFileOf(std::string_view address) {
    constexpr std::string_view package = "jar:", local = "file://";
    const bool isInPackage = address.starts_with(package);
    if (isInPackage) address.remove_prefix(package.size());
    if (!address.starts_with(local)) return std::nullopt;

    std::string path(address.substr(local.size()));
    if (const size_t mark = path.find("!/"); isInPackage && mark != std::string::npos) path.erase(mark, 1);
    // Most callers just put the scheme before a path, in which a percent sign is no escape.
    return Files::Exists(path) ? path : UnescapeFromAddress(path);
}

}  // namespace Engine
