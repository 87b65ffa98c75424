/*
 * Checks the small helpers for numbers, curves, colours, lists, vectors and random picks against
 * results worked out by hand. The tests need no running engine loop, and most build one value and
 * pass it through several helpers in turn. Where a list is reused, later expectations depend on
 * which earlier calls changed it in place and which returned a copy. Random helpers are made
 * predictable by passing in the picking function or by comparing without regard to order.
 */
#include "engine/core/Log.h"
#include "framework/extensions/ArrayExtension.h"
#include "framework/extensions/BaseExtension.h"
#include "framework/extensions/ColorExtension.h"
#include "framework/extensions/ListExtensions.h"
#include "framework/extensions/NumericExtension.h"
#include "framework/extensions/VectorExtension.h"
#include "framework/maths/Bezier.h"
#include "framework/maths/PolynomialRoots.h"
#include "framework/maths/Vector2i.h"
#include "framework/startup/InitializationStatus.h"
#include "framework/utilities/StackRandomizer.h"

#include <gmock/gmock.h>

#include <set>

using namespace Engine;
using namespace Tambrel;

// Coefficients run from the highest power down: 2, -12, 22, -12 is 2(x-1)(x-2)(x-3).
// QuadraticFunction takes five of them, so it solves equations of the fourth degree. A repeated
// root is listed once, as in (x-2)(x+1)², which gives 2 and -1.
TEST(NumberToolsTest, FindsTheRootsOfPolynomials) {
    const struct {
        const char* name;
        std::vector<float> found, roots;
    } cases[] = {
        {"three", CubicFunction::Solutions(2, -12, 22, -12), {1, 3, 2}},
        {"one", CubicFunction::Solutions(1, 0, 1, -2), {1}},
        {"a double one below", CubicFunction::Solutions(1, 0, -3, -2), {2, -1}},
        {"a double one above", CubicFunction::Solutions(1, 0, -3, 2), {-2, 1}},
        {"a double one that rounding blurs", CubicFunction::Solutions(1, -5, 8, -4), {1, 2}},
        {"a triple one", CubicFunction::Solutions(1, -3, 3, -1), {1}},
        {"four", QuadraticFunction::Solutions(1, -11, 41, -61, 30), {5, 1, 3, 2}},
        {"four around 0", QuadraticFunction::Solutions(1, 0, -5, 0, 4), {2, -2, 1, -1}},
        {"four around 2.5", QuadraticFunction::Solutions(1, -10, 35, -50, 24), {4, 1, 3, 2}},
        {"two of four", QuadraticFunction::Solutions(1, 0, 0, 0, -1), {1, -1, NAN, NAN}},
    };
    for (const auto& c : cases) {
        // Pointwise compares position by position, so the order of the roots matters too. The
        // NaN-sensitive matcher is needed because missing roots of the fourth degree are filled
        // with NAN, which equals nothing, not even itself.
        EXPECT_THAT(c.found, testing::Pointwise(testing::NanSensitiveFloatNear(1e-4f), c.roots)) << c.name;
    }
}

TEST(NumberToolsTest, BendsCurves) {
    using Points = std::vector<Vector3>;
    const Vector3 start(0), end(4, 0, 0), above(2, 4, 0), deep(0, 0, 4);
    // The result leaves out the start point: two steps give the middle and the end.
    EXPECT_EQ(Bezier::GetQuadraticCurve(start, end, 0, 2), (Points{{2, 0, 0}, end}));
    EXPECT_EQ(Bezier::GetQuadraticCurve(start, end, 1, 2), (Points{{2, -1, 0}, end}));
    // A curve running along z stays straight despite a bend of 1.
    EXPECT_EQ(Bezier::GetQuadraticCurve(start, deep, 1, 2), (Points{{0, 0, 2}, deep}));
    // With both handles at one point the middle is that of a quadratic curve: y = 0.5 * 4 = 2,
    // where cubic weights would give 0.75 * 4 = 3.
    EXPECT_EQ(Bezier::GetCubicCurve(start, end, above, above, 2), (Points{{2, 2, 0}, end}));
    // The first of four steps is t = 0.25, with weights 0.421875 for above, 0.140625 for deep and
    // 0.015625 for end. So x = 0.84375 + 0.0625 = 0.90625.
    EXPECT_EQ(Bezier::GetCubicCurve(start, end, above, deep, 4)[0], Vector3(0.90625f, 1.6875f, 0.5625f));
}

TEST(NumberToolsTest, MeasuresColours) {
    // Packed colours hold alpha in the top byte, then red, green and blue. Brightness is the mean
    // of the largest and smallest channel: 0xff9999ff gives (1 + 0.6) / 2 = 0.8.
    const struct {
        uint32_t packed;
        float hue, saturation, brightness;
    } cases[] = {
        {0xff333333, 0, 0, 0.2f},          {0xffff0000, 0, 1, 0.5f},   {0x80ffff00, 60, 1, 0.5f},
        {0x00336633, 120, 1 / 3.0f, 0.3f}, {0xff9999ff, 240, 1, 0.8f}, {0xffff00ff, 300, 1, 0.5f},
    };
    using namespace Color32Extension;
    for (const auto& c : cases) {
        const Color32 colour = ToColor32(c.packed);
        EXPECT_EQ(ToUInt(colour), c.packed);
        EXPECT_THAT((std::vector{GetHue(colour), GetSaturation(colour), GetBrightness(colour)}),
                    testing::Pointwise(testing::FloatNear(1e-4f), {c.hue, c.saturation, c.brightness}))
            << ToHex(colour);
    }
    // Shift leaves alpha alone and stops at the channel's limit: 11 becomes 31, f0 becomes FF, 33
    // becomes 53. ToHex puts alpha last, unlike the packed number.
    EXPECT_EQ(ToHex(Shift(ToColor32(0x4411f033), 0x20)), "#31FF5344");
    EXPECT_EQ(ColorExtension::Shift({0.25f, 0.5f, 1, 0.5f}, -0.5f), Colour(0, 0, 0.5f, 0.5f));
    EXPECT_EQ(ToInt({0x11, 0x22, 0x33, 0x44}), 0x44112233);
    EXPECT_EQ(ToHex(SetA(SetB(SetG(SetR(RandomColor(), 1), 2), 3), 4)), "#01020304");
    // The unqualified RandomColor calls have to stand before the second using directive, after
    // which the name would be ambiguous.
    EXPECT_EQ(RandomColor().a, 255);

    using namespace ColorExtension;
    // For a Colour, ToHex puts alpha first, clamps 2 and -1 into range and rounds 0.5 up to 80.
    EXPECT_EQ(ToHex(Colour(2, -1, 0.5f, 0)), "#FF008000");
    EXPECT_EQ(ToHex(SetA(SetB(SetG(SetR(ColorExtension::RandomColor(), 1), 0), 0), 0)), "#FF000000");
}

TEST(NumberToolsTest, KeepsListsFreeOfDoubles) {
    using namespace ArrayExtension;
    std::vector list{1, 2};
    // The position comes before the value: -5 is moved to the front, where 0 is inserted. The next
    // call is refused because 2 is already in the list.
    EXPECT_TRUE(InsertExclusive(list, -5, 0));
    EXPECT_FALSE(InsertExclusive(list, 0, 2));
    AddRangeExclusive(list, std::vector{3, 1, 3});
    EXPECT_EQ(list, (std::vector{0, 1, 2, 3}));
    // Keeps what is in just one of the lists, and repeats within a list survive.
    EXPECT_EQ(Diff<int>({1, 1, 2, 2, 3}, {2, 4}), (std::vector{1, 1, 3, 4}));

    // RemoveAt returns a copy. Had it changed the list, deleting index 1 in place below would
    // leave {0, 3}.
    EXPECT_EQ(RemoveAt(list, 1), (std::vector{0, 2, 3}));
    EXPECT_EQ(RemoveAt(list, 9), list);
    const LogCapture log;
    for (const int index : {1, 9}) ArrayHelper::DeleteArrayElement(list, index);
    EXPECT_EQ(list, (std::vector{0, 2, 3}));
    EXPECT_EQ(log.Contains("invalid index in DeleteArrayElement: 9"), CustomDebug::Enable);
    const std::set<int> set{5, 6};
    EXPECT_EQ(HashSetExtensions::ItemAtIndexLinear(set, 1), 6);
    // An index past the end yields the default value and does not throw.
    EXPECT_EQ(HashSetExtensions::ItemAtIndexLinear(set, 2), 0);

    // With true, a list longer than asked for is accepted as it is; without it, the result has
    // exactly two fresh elements.
    EXPECT_EQ(EnsureLength(list, 2, true), (std::vector{0, 2, 3}));
    EXPECT_EQ(EnsureLength(list, 2), (std::vector{0, 0}));
}

TEST(NumberToolsTest, FillsAndEmptiesLists) {
    using namespace ArrayExtension;
    using namespace ListExtensions;
    int calls = 0;
    const auto count = [&] { return ++calls; };
    int grid[2][3];
    // The grid is filled column by column: the second call goes to grid[1][0], so the first row
    // gets 1, 3, 5.
    EXPECT_THAT(FillWith(grid, count)[0], testing::ElementsAre(1, 3, 5));
    EXPECT_THAT(FillWith(grid, [](int i, int j) { return 10 * i + j; })[1], testing::ElementsAre(10, 11, 12));

    std::vector list{7, 7, 7, 7};
    EXPECT_EQ(FillWith(list, [](int i) { return i; }), (std::vector{0, 1, 2, 3}));
    EXPECT_EQ(InitWith(
                  list, [](int i) { return i * i; }, 3),
              (std::vector{0, 1, 4}));
    // ForEach stops at the first element whose callback returns true: 0 goes on, 1 stops, and 4 is
    // not reached.
    ForEach(list, [&](int element) { return (calls = element) > 0; });
    EXPECT_EQ(calls, 1);

    Enqueue(list, 9);
    EXPECT_EQ(Last(list), 9);
    for (const int oldest : {0, 1, 4, 9}) EXPECT_EQ(Dequeue(list), oldest);
    // On an empty list Dequeue throws, while First returns the default value.
    EXPECT_THROW(Dequeue(list), ArgumentOutOfRange);
    EXPECT_EQ(First(list), 0);
}

TEST(NumberToolsTest, MixesFlatVectorsWithOthers) {
    using namespace VectorExtension;
    const Vector3 point(-2, 5, 0.5f);
    const Vector2 flat(1, 2);
    // The result has the type of the first argument, so the 3D point keeps its z.
    EXPECT_EQ(Sub(point, flat), Vector3(-3, 3, 0.5f));
    EXPECT_EQ(Sub(flat, point), Vector2(3, -3));
    EXPECT_EQ(Translate(FlipY(flat), 1, 1, 3), Vector3(2, -1, 3));
    EXPECT_EQ(Translate(flat, Vector2(0, 3)), Vector2(1, 5));
    EXPECT_EQ(VectorExtension::Clamp(point, 0, 1), Vector3(0, 1, 0.5f));
    EXPECT_TRUE(CompareTo(point, SetZ(point, 0), 0.6f));
    // The difference in z is exactly 0.5, and a difference equal to the tolerance no longer counts
    // as equal.
    EXPECT_FALSE(CompareTo(point, SetZ(point, 0), 0.5f));
    EXPECT_EQ(FlipZ(FlipX(point)), Vector3(2, 5, -0.5f));
    EXPECT_EQ(ToVector2(SetX(SetY(point, 1.0f), 0.0f)), Vector2(0, 1));

    EXPECT_EQ((Vector2i::up + Vector2i(3, -4)).ConvertToV3(), Vector3(3, -3, 0));
    // Distance adds up the steps along both axes: 2 + 7 = 9.
    EXPECT_EQ(Vector2i::Distance({1, 2}, {3, -5}), 9);
}

TEST(NumberToolsTest, CutsClampsAndTellsOddFromEven) {
    using namespace NumericExtension;
    // Digits are cut off towards zero, not rounded.
    EXPECT_EQ(Cut(-1.239f, 2), -1.23f);
    // When the lower limit lies above the upper one, a value below the lower one still gets the
    // lower one.
    EXPECT_EQ(NumericExtension::Clamp(5, 10, 0), 10);
    // In C++ -3 % 2 is -1, so a comparison of the remainder with 1 would miss negative odd
    // numbers.
    EXPECT_TRUE(IsOdd(-3) && IsEven(0) && !IsEven(-3));
    EXPECT_EQ(BaseExtension::GetEnumValues<InitializationStatus>().back(), InitializationStatus::Skipped);
}

TEST(NumberToolsTest, DrawsByChance) {
    std::vector list{1, 2, 3};
    // The order matches a walk from the back that swaps with position 0: {3, 2, 1}, then {2, 3,
    // 1}.
    Shuffle(list, [](int min, int) { return min; });
    EXPECT_EQ(list, (std::vector{2, 3, 1}));
    // The upper bound handed to the picking function is exclusive, so returning it is out of
    // range.
    EXPECT_THROW(RandomObject(list, [](int, int max) { return max; }), ArgumentOutOfRange);
    EXPECT_THAT(RandomObjects(list, 9), testing::UnorderedElementsAre(1, 2, 3));
    // A request for none still returns one element, and one for too many returns each element
    // once.
    EXPECT_EQ(RandomObjects(list, 0).size(), 1u);

    StackRandomizer randomizer(10, 3, 5);  // two are held back, so the third pick on is forced
    // Braces guarantee that the three picks are made from left to right.
    const std::vector first{randomizer.GetRandomIndex(), randomizer.GetRandomIndex(), randomizer.GetRandomIndex()};
    EXPECT_THAT(first, testing::UnorderedElementsAre(10, 11, 12));
    // With three indexes and two held back, the one free index is that of three picks ago, so the
    // first order repeats.
    for (size_t i = 0; i < 9; ++i) EXPECT_EQ(randomizer.GetRandomIndex(), first[i % 3]);
}
