#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Fingerprints of data. MD5 and SHA-1 tell whether something changed; only HMAC proves who sent it.
std::vector<uint8_t> Md5(std::string_view data);
std::vector<uint8_t> Sha1(std::string_view data);
std::vector<uint8_t> HmacSha256(std::string_view key, std::string_view data);

std::string ToHex(std::span<const uint8_t> bytes);  // lower case

// A name that nothing else in the world has: "3f2b8c1e-9a4d-4e6f-8b7a-1c2d3e4f5a6b".
std::string RandomIdentifier();

}  // namespace Engine
