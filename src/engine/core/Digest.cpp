/*
 * Computes digests and random identifiers with OpenSSL. Digests come back as raw bytes, 16 for
 * MD5, 20 for SHA-1 and 32 for HMAC-SHA256, and ToHex makes them readable.
 */
#include "engine/core/Digest.h"

#include "engine/core/Errors.h"

#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <openssl/rand.h>

namespace Engine {

static std::vector<uint8_t> DigestOf(std::string_view data, const EVP_MD* kind) {
    std::vector<uint8_t> digest(static_cast<size_t>(EVP_MD_get_size(kind)));
    // This gives 0 when the library refuses the algorithm, as some set-ups do with MD5.
    if (!EVP_Digest(data.data(), data.size(), digest.data(), nullptr, kind, nullptr)) {
        throw NotSupported("This system offers no " + std::string(EVP_MD_get0_name(kind)) + ".");
    }
    return digest;
}

std::vector<uint8_t> Md5(std::string_view data) { return DigestOf(data, EVP_md5()); }
std::vector<uint8_t> Sha1(std::string_view data) { return DigestOf(data, EVP_sha1()); }

std::vector<uint8_t> HmacSha256(std::string_view key, std::string_view data) {
    // HMAC isn't told the size of this buffer, so it must hold the full 32 bytes of SHA-256.
    std::vector<uint8_t> digest(32);
    HMAC(EVP_sha256(), key.data(), static_cast<int>(key.size()), reinterpret_cast<const unsigned char*>(data.data()),
         data.size(), digest.data(), nullptr);
    return digest;
}

std::string ToHex(std::span<const uint8_t> bytes) {
    std::string text;
    // The upper half of the byte comes first, and zeros are kept: 0x0a becomes "0a".
    for (const uint8_t byte : bytes) text += {"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]};
    return text;
}

std::string RandomIdentifier() {
    // Not from Random::Shared(): its seed is the same on every phone.
    uint8_t bytes[16];
    if (RAND_bytes(bytes, sizeof(bytes)) != 1) throw InvalidOperation("The system gives no random numbers.");
    bytes[6] = (bytes[6] & 0x0f) | 0x40;  // marks it as random
    // The two top bits become 10, so the fourth group starts with 8, 9, a or b.
    bytes[8] = (bytes[8] & 0x3f) | 0x80;
    std::string text = ToHex(bytes);
    // These positions count the dashes already put in, so they must go from left to right.
    for (const size_t position : {8, 13, 18, 23}) text.insert(position, 1, '-');
    return text;
}

}  // namespace Engine
