#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>

namespace Tambrel {

enum class HashAlgorithm { Md5, Sha1 };

// Fingerprints as text. The salt follows the data. Works from any thread.
namespace HashUtilities {

// In lower-case hexadecimal digits.
std::string Hash(std::string_view text, std::string_view salt, HashAlgorithm algorithm);
std::string Hash(std::span<const uint8_t> bytes, std::string_view salt, HashAlgorithm algorithm);
std::string Md5Hash(std::string_view text, std::string_view salt = {});
std::string Md5Hash(std::span<const uint8_t> bytes, std::string_view salt = {});
std::string Sha1Hash(std::string_view text, std::string_view salt = {});
std::string Sha1Hash(std::span<const uint8_t> bytes, std::string_view salt = {});

// In Base64.
std::string SHA256HMAC(std::string_view text, std::string_view key);

}  // namespace HashUtilities

}  // namespace Tambrel
