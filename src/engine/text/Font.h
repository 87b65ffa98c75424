#pragma once
#include "engine/maths/Rect.h"
#include "engine/resources/Asset.h"

#include <memory>
#include <vector>

namespace Engine {

class Material;
class Picture;

// Letters from a TrueType file. Lengths are shares of the letters' size, from where the pen stands on the line.
//
// Letters are drawn when they are first needed, into one picture for all sizes. It holds how far each spot lies from
// the letter's edge, so that letters stay crisp at any size and can be fattened or outlined.
class Font final : public Asset {
public:
    static void Describe(Describer<Font>& type) { type.Base<Asset>(); }

    // Null when the bytes are no font.
    static std::shared_ptr<Font> FromFileBytes(std::vector<uint8_t> bytes);
    // Fonts/Main, which everything is written in unless told otherwise.
    static std::shared_ptr<Font> Main();

    ~Font() override;

    // What this font lacks is taken from Fonts/Fallback, if that is there, and else shown as a box.
    bool Has(char32_t letter) const;
    float Advance(char32_t letter);  // to the next pen position
    float Kerning(char32_t left, char32_t right);
    float CapitalHeight() const { return capitalHeight; }
    float LineHeight() const { return lineHeight; }

    struct Letter {
        Rect area;  // with room around it for outlines
        Rect part;  // of the picture
    };
    const Letter& Drawn(char32_t letter);
    std::shared_ptr<const Picture> Letters() const;
    // Goes up when letters had to move within the picture; parts read before are wrong then.
    uint32_t PictureVersion() const;

    // The material that shows letters. Their corners' `uv` is the place in the picture, with the fattening added by
    // `Fattened`: 0 leaves a letter as it is, 0.1 makes it a tenth of its size fatter on every side, which is the most.
    static const std::shared_ptr<Material>& LetterMaterial();
    static Vector2 Fattened(const Vector2& place, float share);
    // For an outline, which must not show through what is drawn over it when both fade. That is the letter's face, or
    // with a `drop` the same outline once more, so much higher.
    static Vector2 Covered(const Vector2& place, float drop);

private:
    struct Face;
    explicit Font(std::unique_ptr<Face> face);

    std::unique_ptr<Face> face;
    float capitalHeight = 0.7f, lineHeight = 1.2f;
};

}  // namespace Engine
