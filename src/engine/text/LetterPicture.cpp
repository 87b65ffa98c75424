/*
 * Turns letter outlines into small distance fields and packs them into one grey picture.
 * DistanceField::From finds the bounds, shifts the outlines to the field's corner and feeds their
 * stretches to SpotsOfLetter, whose Values, called last, joins nearest distances and winding
 * counts into bytes. LetterPicture::Add copies such a field into rows filled from left to right
 * and from the bottom up, and lets Grow double the height when there is no room.
 */
#include "engine/text/LetterPicture.h"

#include "engine/drawing/Picture.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

// Growing adds rows but no columns, so old bytes keep their index and places handed out in pixels
// stay right.
constexpr int pictureWidth = 1024;

// The first row or column whose middle lies beyond a place.
int FirstSpot(float place) { return std::max(0, static_cast<int>(std::ceil(place - 0.5f))); }

// Learns what the outlines of a letter mean for the spots around it, one stretch after the other.
class SpotsOfLetter {
public:
    // Squares start at the full reach, so spots far from the outlines end as 0 or 255.
    SpotsOfLetter(int width, int height, float reach)
        : width(width),
          height(height),
          reach(reach),
          squares(static_cast<size_t>(width * height), reach * reach),
          turns(squares.size(), 0) {}

    void Add(const Vector2& from, const Vector2& to) {
        MeasureDistances(from, to);
        CountTurns(from, to);
    }

    std::vector<uint8_t> Values() const {
        std::vector<uint8_t> values(squares.size());
        for (int y = 0; y < height; ++y) {
            int around = 0;
            for (int x = 0; x < width; ++x) {
                const size_t spot = static_cast<size_t>(y * width + x);
                around += turns[spot];
                const float share = std::sqrt(squares[spot]) / reach * 0.5f;
                // With reach 8, a spot 4 inside gives 0.75 * 255, so 191; 4 outside gives 64, and
                // on the edge itself 128.
                values[spot] = static_cast<uint8_t>(std::lround((around ? 0.5f + share : 0.5f - share) * 255));
            }
        }
        return values;
    }

private:
    // A stretch matters only to the spots within reach of it.
    void MeasureDistances(const Vector2& from, const Vector2& to) {
        const Vector2 low = glm::min(from, to) - reach, high = glm::max(from, to) + reach;
        const int left = FirstSpot(low.x), right = std::min(width, FirstSpot(high.x));
        const int top = std::min(height, FirstSpot(high.y));
        const Vector2 way = to - from;
        // A stretch without length has `way` 0. The lower limit avoids a division by zero, and the
        // distance is then that to its one point.
        const float perLength = 1 / std::max(glm::dot(way, way), 1e-12f);
        for (int y = FirstSpot(low.y); y < top; ++y) {
            float* row = &squares[static_cast<size_t>(y * width)];
            const float up = static_cast<float>(y) + 0.5f - from.y;
            for (int x = left; x < right; ++x) {
                const float across = static_cast<float>(x) + 0.5f - from.x;
                const float share = std::min(std::max((across * way.x + up * way.y) * perLength, 0.0f), 1.0f);
                const float apartX = across - way.x * share, apartY = up - way.y * share;
                row[x] = std::min(row[x], apartX * apartX + apartY * apartY);
            }
        }
    }

    void CountTurns(const Vector2& from, const Vector2& to) {
        // Takes the rows whose middle is at or above the lower end and below the upper one: from
        // 1.2 to 3.7 these are 1, 2 and 3. So a corner between two rising stretches counts once,
        // and a level stretch has no rows, which keeps the division below from meeting zero.
        for (int y = FirstSpot(std::min(from.y, to.y)); y < FirstSpot(std::max(from.y, to.y)); ++y) {
            const float share = (static_cast<float>(y) + 0.5f - from.y) / (to.y - from.y);
            const int x = FirstSpot(glm::mix(from.x, to.x, share));
            if (x < width) turns[static_cast<size_t>(y * width + x)] += to.y > from.y ? 1 : -1;
        }
    }

    int width, height;
    float reach;
    std::vector<float> squares;  // of the distance to the nearest stretch
    std::vector<int> turns;      // how often the outlines run around a spot, as changes from the left
};

}  // namespace

DistanceField DistanceField::From(const Outlines& outlines, int reach) {
    // Crossed at first: without points they stay so, and a field of size 0 is returned.
    Vector2 min(1e9f), max(-1e9f);
    for (const std::vector<Vector2>& outline : outlines) {
        for (const Vector2& point : outline) {
            min = glm::min(min, point);
            max = glm::max(max, point);
        }
    }
    DistanceField field;
    if (min.x > max.x) return field;
    field.left = static_cast<int>(std::floor(min.x)) - reach;
    field.bottom = static_cast<int>(std::floor(min.y)) - reach;
    // For x from 2.3 to 9.1 and reach 4, left is -2 and width 16, so the falloff fits on both
    // sides.
    field.width = static_cast<int>(std::ceil(max.x)) + reach - field.left;
    field.height = static_cast<int>(std::ceil(max.y)) + reach - field.bottom;

    SpotsOfLetter spots(field.width, field.height, static_cast<float>(reach));
    const Vector2 corner(field.left, field.bottom);
    for (const std::vector<Vector2>& outline : outlines) {
        for (size_t i = 0; i < outline.size(); ++i) {
            // The remainder joins the last point to the first, which closes the outline.
            spots.Add(outline[i] - corner, outline[(i + 1) % outline.size()] - corner);
        }
    }
    field.values = spots.Values();
    return field;
}

LetterPicture::LetterPicture() { Grow(); }

void LetterPicture::Grow() {
    const int height = picture ? picture->Height() * 2 : 512;
    std::vector<uint8_t> pixels;
    if (picture) {
        pixels = picture->ChangeGreys();
        outgrown.push_back(picture);
    }
    // The new bytes come at the end, which is above the old rows, and their 0 means far outside.
    pixels.resize(static_cast<size_t>(pictureWidth * height));
    picture = Picture::FromGreys(pictureWidth, height, std::move(pixels));
    picture->SetName("Letters");
    ++version;
}

Rect LetterPicture::Add(const DistanceField& letter) {
    // None may touch the right or the upper edge: there uv is 1, and its whole parts say how the letter is drawn.
    if (left + letter.width >= pictureWidth) {
        left = 0;
        bottom += rowHeight;
        rowHeight = 0;
    }
    while (bottom + letter.height >= picture->Height()) Grow();

    // Fetched after growing, since Grow puts another picture in place of the one these bytes
    // belong to.
    std::vector<uint8_t>& pixels = picture->ChangeGreys();
    for (int y = 0; y < letter.height; ++y) {
        std::copy_n(letter.values.begin() + y * letter.width, letter.width,
                    pixels.begin() + (bottom + y) * pictureWidth + left);
    }
    const Rect place{Vector2(left, bottom), Vector2(left + letter.width, bottom + letter.height)};
    left += letter.width;
    rowHeight = std::max(rowHeight, letter.height);
    return place;
}

}  // namespace Engine
