/*
 * Measures letters with FreeType and draws them as distance fields into one picture per font. The
 * first request for a letter turns its outline into straight lines, these into a DistanceField and
 * that into a part of the LetterPicture; the result stays cached in Font::Face. Letters the face
 * lacks come from the fallback font where that has them. Measures are divided by the face's units
 * per em and drawn areas by `size`, so both are shares of the letters' size.
 */
#include "engine/text/Font.h"

#include "engine/core/Errors.h"
#include "engine/core/Run.h"
#include "engine/drawing/Material.h"
#include "engine/resources/Resources.h"
#include "engine/storage/Files.h"
#include "engine/text/LetterPicture.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <algorithm>
#include <cmath>
#include <unordered_map>

namespace Engine {

namespace {

constexpr float size = 64;  // pixels of the picture that a letter's size covers
constexpr int reach = 8;    // pixels around it; content/Shaders/Text.glsl counts on both

// Letters that are used together are drawn together, so that the picture goes to the graphics card only once.
constexpr std::pair<char32_t, char32_t> companies[] = {{0x21, 0x7E}, {0x410, 0x451}};

FT_Library Library() {
    // Started at first use; if that throws, the static stays unset and the next call tries again.
    static const FT_Library library = [] {
        FT_Library made = nullptr;
        if (FT_Init_FreeType(&made)) throw InvalidOperation("The font library doesn't start.");
        return made;
    }();
    return library;
}

// A length in the font's own units as a share of the letters' size.
float Share(FT_Face face, FT_Pos units) { return static_cast<float>(units) / static_cast<float>(face->units_per_EM); }

// FreeType gives scaled outlines in 64ths of a pixel; this 64 has nothing to do with `size`.
Vector2 ToPixels(const FT_Vector* point) { return Vector2(point->x, point->y) / 64.0f; }

// How many straight lines a curve of so many pixels needs to look round.
int StepsFor(float length) { return std::clamp(static_cast<int>(std::ceil(length / 2)), 1, 10); }

// A letter's curves as short straight lines.
DistanceField::Outlines OutlinesOf(FT_Outline& outline) {
    FT_Outline_Funcs calls{};
    calls.move_to = [](const FT_Vector* to, void* lines) {
        // Each contour begins with a move, so the other calls can count on `back()` being there.
        static_cast<DistanceField::Outlines*>(lines)->push_back({ToPixels(to)});
        return 0;
    };
    calls.line_to = [](const FT_Vector* to, void* lines) {
        static_cast<DistanceField::Outlines*>(lines)->back().push_back(ToPixels(to));
        return 0;
    };
    calls.conic_to = [](const FT_Vector* towards, const FT_Vector* to, void* lines) {
        std::vector<Vector2>& line = static_cast<DistanceField::Outlines*>(lines)->back();
        const Vector2 a = line.back(), b = ToPixels(towards), c = ToPixels(to);
        // The way over the control point is never shorter than the curve: 7 pixels give 4 steps,
        // and beyond 18 pixels it stays at 10.
        const int steps = StepsFor(glm::distance(a, b) + glm::distance(b, c));
        for (int i = 1; i <= steps; ++i) {
            const float t = static_cast<float>(i) / static_cast<float>(steps);
            line.push_back(glm::mix(glm::mix(a, b, t), glm::mix(b, c, t), t));
        }
        return 0;
    };
    calls.cubic_to = [](const FT_Vector* first, const FT_Vector* second, const FT_Vector* to, void* lines) {
        std::vector<Vector2>& line = static_cast<DistanceField::Outlines*>(lines)->back();
        const Vector2 a = line.back(), b = ToPixels(first), c = ToPixels(second), d = ToPixels(to);
        const int steps = StepsFor(glm::distance(a, b) + glm::distance(b, c) + glm::distance(c, d));
        for (int i = 1; i <= steps; ++i) {
            const float t = static_cast<float>(i) / static_cast<float>(steps);
            const Vector2 middle = glm::mix(b, c, t);
            line.push_back(glm::mix(glm::mix(glm::mix(a, b, t), middle, t), glm::mix(middle, glm::mix(c, d, t), t), t));
        }
        return 0;
    };
    DistanceField::Outlines lines;
    FT_Outline_Decompose(&outline, &calls, &lines);
    return lines;
}

}  // namespace

struct Font::Face {
    FT_Face face = nullptr;
    std::vector<uint8_t> bytes;  // the library reads from here as long as the face lives
    // Apart from `drawn`, so that measuring a text draws nothing.
    std::unordered_map<char32_t, float> advances;
    std::unordered_map<char32_t, Letter> drawn;
    std::unique_ptr<LetterPicture> picture;

    ~Face() {
        // Runs before the members go, so `bytes` is still there while FreeType closes the face.
        if (face) FT_Done_Face(face);
    }

    // The face that has the letter, this one when nobody does.
    FT_Face With(char32_t letter) const {
        if (FT_Get_Char_Index(face, letter)) return face;
        const auto fallback = Resources::Load<Font>("Fonts/Fallback");
        return fallback && fallback->Has(letter) ? fallback->face->face : face;
    }

    void Draw(char32_t letter);
};

Font::Font(std::unique_ptr<Face> given) : face(std::move(given)) {
    StayLoaded();  // drawing the letters anew takes long
    const FT_Face source = face->face;
    // FreeType returns 0 for success, so a letter that fails to load leaves the default height.
    if (!FT_Load_Char(source, 'H', FT_LOAD_NO_SCALE)) capitalHeight = Share(source, source->glyph->metrics.height);
    lineHeight = Share(source, source->height);
}

Font::~Font() = default;

std::shared_ptr<Font> Font::FromFileBytes(std::vector<uint8_t> bytes) {
    auto face = std::make_unique<Face>();
    // Moved in before the face is opened, as FreeType keeps pointing at these bytes.
    face->bytes = std::move(bytes);
    const auto length = static_cast<FT_Long>(face->bytes.size());
    if (FT_New_Memory_Face(Library(), face->bytes.data(), length, 0, &face->face)) return nullptr;
    if (!FT_IS_SCALABLE(face->face)) return nullptr;
    // Set once for good: Draw gets its outlines at this scale, while measuring asks for unscaled
    // units.
    FT_Set_Pixel_Sizes(face->face, 0, static_cast<FT_UInt>(size));
    return std::shared_ptr<Font>(new Font(std::move(face)));
}

std::shared_ptr<Font> Font::Main() { return Resources::Load<Font>("Fonts/Main"); }

bool Font::Has(char32_t letter) const { return FT_Get_Char_Index(face->face, letter) != 0; }

float Font::Advance(char32_t letter) {
    const auto [entry, isNew] = face->advances.try_emplace(letter, 0.0f);
    // A letter that fails to load keeps 0 in the cache and isn't tried again.
    if (isNew) {
        const FT_Face source = face->With(letter);
        if (!FT_Load_Char(source, letter, FT_LOAD_NO_SCALE)) {
            entry->second = Share(source, source->glyph->metrics.horiAdvance);
        }
    }
    return entry->second;
}

float Font::Kerning(char32_t left, char32_t right) {
    FT_Vector kerning{};
    if (!FT_HAS_KERNING(face->face)) return 0;
    FT_Get_Kerning(face->face, FT_Get_Char_Index(face->face, left), FT_Get_Char_Index(face->face, right),
                   FT_KERNING_UNSCALED, &kerning);
    return Share(face->face, kerning.x);
}

const Font::Letter& Font::Drawn(char32_t letter) {
    const auto known = face->drawn.find(letter);
    if (known != face->drawn.end()) return known->second;
    if (!face->picture) face->picture = std::make_unique<LetterPicture>();
    face->Draw(letter);
    // Asking for A (0x41) also draws whatever this font itself has from 0x21 to 0x7E; a space
    // (0x20) is in no company and comes alone.
    for (const auto& [first, last] : companies) {
        if (letter < first || letter > last) continue;
        for (char32_t other = first; other <= last; ++other) {
            if (!face->drawn.contains(other) && Has(other)) face->Draw(other);
        }
    }
    return face->drawn.at(letter);
}

void Font::Face::Draw(char32_t letter) {
    // Entered before the checks, so a space or a letter that fails to load keeps a default entry:
    // `Drawn` finds it and doesn't try again.
    Letter& result = drawn[letter];
    const FT_Face source = With(letter);
    // Without hinting, which would bend the shape to the pixel grid of this one size, though the
    // picture serves all sizes.
    if (FT_Load_Char(source, letter, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP)) return;
    if (source->glyph->format != FT_GLYPH_FORMAT_OUTLINE || !source->glyph->outline.n_points) return;
    const DistanceField field = DistanceField::From(OutlinesOf(source->glyph->outline), reach);
    result.part = picture->Add(field);
    // With a `size` of 64 a left edge at -8 pixels becomes -0.125.
    const Vector2 corner(field.left, field.bottom);
    result.area = {corner / size, (corner + Vector2(field.width, field.height)) / size};
}

std::shared_ptr<const Picture> Font::Letters() const { return face->picture ? face->picture->Get() : nullptr; }
uint32_t Font::PictureVersion() const { return face->picture ? face->picture->Version() : 0; }

const std::shared_ptr<Material>& Font::LetterMaterial() {
    static Engine::PerRun<std::shared_ptr<Material>> material;
    if (!*material) *material = std::make_shared<Material>("Text");
    return *material;
}

Vector2 Font::Fattened(const Vector2& place, float share) {
    // Packs the share into the whole part of x as thousandths, leaving the fraction to the place:
    // 0.25 with a share of 0.05 becomes 50.25.
    return {place.x + std::round(std::clamp(share, 0.0f, 0.115f) * 1000), place.y};
}

// Here the whole part of y carries the drop. The extra 1 tells a drop of 0 from no covering at
// all: 0.5 becomes 1.5, and with a drop of 0.03 it becomes 31.5.
Vector2 Font::Covered(const Vector2& place, float drop) { return {place.x, place.y + 1 + std::round(drop * 1000)}; }

namespace {

// The flag itself is not read; its initialiser is what registers the loader.
[[maybe_unused]] const bool isRegistered =
    Resources::RegisterLoader(".ttf", &ClassOf<Font>, [](const std::string& file, const std::string&) {
        auto font = Font::FromFileBytes(Files::ReadBytes(file));
        if (!font) throw FormatError("This is no font.");
        return font;
    });

}  // namespace

}  // namespace Engine
