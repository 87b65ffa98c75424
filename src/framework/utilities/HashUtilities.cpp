#include "framework/utilities/HashUtilities.h"

#include "engine/core/Base64.h"
#include "engine/core/Digest.h"

namespace Tambrel::HashUtilities {

std::string Hash(std::string_view text, std::string_view salt, HashAlgorithm algorithm) {
    const std::string salted = std::string(text).append(salt);
    return Engine::ToHex(algorithm == HashAlgorithm::Md5 ? Engine::Md5(salted) : Engine::Sha1(salted));
}

std::string Hash(std::span<const uint8_t> bytes, std::string_view salt, HashAlgorithm algorithm) {
    return Hash(std::string_view(reinterpret_cast<const char*>(bytes.data()), bytes.size()), salt, algorithm);
}

std::string Md5Hash(std::string_view text, std::string_view salt) { return Hash(text, salt, HashAlgorithm::Md5); }
std::string Md5Hash(std::span<const uint8_t> bytes, std::string_view salt) {
    return Hash(bytes, salt, HashAlgorithm::Md5);
}
std::string Sha1Hash(std::string_view text, std::string_view salt) { return Hash(text, salt, HashAlgorithm::Sha1); }
std::string Sha1Hash(std::span<const uint8_t> bytes, std::string_view salt) {
    return Hash(bytes, salt, HashAlgorithm::Sha1);
}

std::string SHA256HMAC(std::string_view text, std::string_view key) {
    return Engine::ToBase64(Engine::HmacSha256(key, text));
}

}  // namespace Tambrel::HashUtilities
