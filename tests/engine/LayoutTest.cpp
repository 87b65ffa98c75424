#include "engine/canvas/AspectFitter.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/ContentFitter.h"
#include "engine/canvas/GridLayout.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/LayoutElement.h"
#include "engine/canvas/LineLayout.h"
#include "engine/loop/Runtime.h"

#include <gtest/gtest.h>

#include <sstream>

using namespace Engine;

namespace {

struct LayoutTest : testing::Test {
    Runtime runtime;
    Canvas& canvas = RectTransform::Create("screen").Add<Canvas>();

    static RectTransform& Add(const std::string& name, Transform& parent, const Vector2& size) {
        auto& rect = static_cast<RectTransform&>(RectTransform::Create(name, &parent).Pose());
        rect.SetSize(size);
        return rect;
    }
    RectTransform& AddRow(const Vector2& size, int children) {
        RectTransform& row = Add("row", canvas.Pose(), size);
        for (int i = 0; i < children; ++i) Add("child", row, {100, 50});
        return row;
    }

    // Where the children lie: the distance from the left and the upper edge, and the size.
    static std::string Places(const RectTransform& parent) {
        std::ostringstream text;
        for (const Transform* child : parent.Children()) {
            const auto& rect = static_cast<const RectTransform&>(*child);
            if (!rect.Owner().IsActiveSelf()) continue;
            const Vector2 place(rect.LocalPosition());
            text << place.x + rect.Area().min.x - parent.Area().min.x << ","
                 << parent.Area().max.y - place.y - rect.Area().max.y << " ";
            text << rect.Size().x << "x" << rect.Size().y << "; ";
        }
        return text.str();
    }
};

}  // namespace

TEST_F(LayoutTest, ARowSharesItsRoom) {
    struct Case {
        const char* name;
        Alignment alignment;
        bool sets, expands;
        const char* expected;
    };
    const Case cases[] = {
        {"children keep their size", Alignment::UpperLeft, false, false, "20,10 100x50; 130,10 100x50; "},
        {"in the middle", Alignment::MiddleCenter, false, false, "100,75 100x50; 210,75 100x50; "},
        {"each in the middle of its half", Alignment::UpperCenter, false, true, "60,10 100x50; 250,10 100x50; "},
        {"stretched over all", Alignment::UpperLeft, true, true, "20,10 180x180; 210,10 180x180; "},
    };
    for (const Case& c : cases) {
        RectTransform& row = AddRow({400, 200}, 2);
        auto& layout = row.Owner().Add<HorizontalLayout>();
        layout.padding = {20, 10, 10, 10};
        layout.spacing = 10;
        layout.alignment = c.alignment;
        layout.setsWidth = layout.setsHeight = c.sets;
        layout.expandsWidth = layout.expandsHeight = c.expands;
        LayoutPart::RebuildNow(row);
        EXPECT_EQ(Places(row), c.expected) << c.name;
    }
}

TEST_F(LayoutTest, WishesDecideWhoGetsHowMuch) {
    RectTransform& row = AddRow({300, 100}, 3);
    auto& layout = row.Owner().Add<HorizontalLayout>();
    layout.setsWidth = true;
    const auto wish = [&](size_t child, float min, float preferred, float flexible) {
        auto& element = row.Child(child).Owner().Add<LayoutElement>();
        element.min.x = min;
        element.preferred.x = preferred;
        element.flexible.x = flexible;
    };
    wish(0, 50, 100, -1);
    wish(1, 50, 50, 1);
    wish(2, 0, 50, 3);
    runtime.Step();
    EXPECT_EQ(Places(row), "0,0 100x50; 100,0 75x50; 175,0 125x50; ");

    row.SetSize({150, 100});  // too little: everyone gives up half of what can be given up
    runtime.Step();
    EXPECT_EQ(Places(row), "0,0 75x50; 75,0 50x50; 125,0 25x50; ");
}

TEST_F(LayoutTest, AGridFillsRowByRowAndSkipsWhatIsHidden) {
    RectTransform& grid = AddRow({340, 500}, 5);
    auto& layout = grid.Owner().Add<GridLayout>();
    layout.cellSize = {100, 80};
    layout.spacing = {20, 10};
    grid.Child(1).Owner().SetActive(false);
    runtime.Step();
    EXPECT_EQ(Places(grid), "0,0 100x80; 120,0 100x80; 240,0 100x80; 0,90 100x80; ");
    layout.columns = 2;
    layout.alignment = Alignment::LowerRight;
    runtime.Step();
    EXPECT_EQ(Places(grid), "120,330 100x80; 240,330 100x80; 120,420 100x80; 240,420 100x80; ");
}

TEST_F(LayoutTest, APanelGrowsWithWhatIsInIt) {
    RectTransform& panel = AddRow({10, 10}, 2);
    auto& layout = panel.Owner().Add<VerticalLayout>();
    layout.padding = {5, 5, 5, 5};
    layout.spacing = 10;
    auto& fitter = panel.Owner().Add<ContentFitter>();
    fitter.fitsWidth = fitter.fitsHeight = true;
    LayoutPart::RebuildNow(panel);
    EXPECT_EQ(panel.Size(), Vector2(110, 120));
    EXPECT_EQ(Places(panel), "5,5 100x50; 5,65 100x50; ");
}

TEST_F(LayoutTest, ATweenMayMoveAChildUntilSomethingChanges) {
    RectTransform& row = AddRow({400, 100}, 2);
    row.Owner().Add<HorizontalLayout>();
    runtime.Step();
    row.Child(0).SetLocalPosition({0, 0, 0});
    runtime.Step();
    EXPECT_EQ(row.Child(0).LocalPosition(), Vector3(0));
    LayoutPart::RebuildNow(row);
    EXPECT_EQ(row.Child(0).LocalPosition(), Vector3(-150, 25, 0));

    // Taken out and hung up again, it comes back to its place.
    row.Child(1).SetParent(nullptr);
    row.Child(0).SetParent(nullptr);
    for (SceneObject* root : std::vector<SceneObject*>(Scene::Roots())) {
        if (root->Name() == "child") root->Pose().SetParent(&row);
    }
    runtime.Step();
    EXPECT_EQ(Places(row), "0,0 100x50; 100,0 100x50; ");
}

TEST_F(LayoutTest, APictureKeepsItsProportions) {
    struct Case {
        AspectFit fit;
        Vector2 expected;
    };
    const Case cases[] = {
        {AspectFit::WidthSetsHeight, {100, 50}},
        {AspectFit::HeightSetsWidth, {100, 50}},
        {AspectFit::InsideParent, {300, 150}},
        {AspectFit::AroundParent, {400, 200}},
    };
    RectTransform& frame = Add("frame", canvas.Pose(), {300, 200});
    for (const Case& c : cases) {
        RectTransform& picture = Add("picture", frame, {100, 50});
        auto& fitter = picture.Owner().Add<AspectFitter>();
        fitter.fit = c.fit;
        fitter.aspect = 2;
        runtime.Step();
        EXPECT_EQ(picture.Size(), c.expected) << NameOf(c.fit);
    }
}
