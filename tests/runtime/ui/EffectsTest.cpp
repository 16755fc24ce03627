/*
 * Adds a shadow or a gradient to a graphic and reads the vertices of its draw piece, without
 * comparing any pictures. Piece is asked again after each change, so the tests also see that a
 * changed setting reaches the vertices.
 */
#include "runtime/ui/Gradient.h"
#include "runtime/ui/Panel.h"
#include "runtime/ui/Shadow.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"

namespace {
using EffectsTest = ShownTest;

// Four vertices make one quad, and quads follow each other in drawing order, the hindmost first.
size_t Quads(const DrawPiece& piece) { return piece.vertices.size() / 4; }
Color ColorOf(const DrawPiece& piece, size_t quad) { return Color::Unpacked(piece.vertices[quad * 4].color); }
}  // namespace

TEST_F(EffectsTest, AShadowLiesBehindPicturesAndWords) {
    auto& canvas = Show(
        R"(<Canvas><Panel name="panel" color="#FFFFFF/0.5"/><Text name="text" text="abc" color="#FFFFFF/0.5"/></Canvas>)");
    for (auto name : {"panel", "text"}) {
        auto object = canvas.FindBelow(name);
        auto graphic = object->Get<Graphic>();
        // Counted before the shadow is added: with it the first half of the quads is the shadow's,
        // and the graphic's own begin at index plain.
        size_t plain = Quads(graphic->Piece());
        auto shadow = object->Add<Shadow>();
        shadow->SetColor(Color::Hex(0xFF0000));
        shadow->SetDistance({10, -10});
        EXPECT_EQ(Quads(graphic->Piece()), plain * 2) << name;
        // The shadow's full alpha times the graphic's 0.5. The colour was packed into the vertex,
        // hence the tolerance.
        EXPECT_NEAR(ColorOf(graphic->Piece(), 0).a, 0.5f, 0.01f) << name;
        EXPECT_EQ(ColorOf(graphic->Piece(), 0).g, 0) << name;
        EXPECT_GT(ColorOf(graphic->Piece(), plain).g, 0) << name;
        shadow->SetUsesGraphicAlpha(false);
        EXPECT_EQ(ColorOf(graphic->Piece(), 0).a, 1) << name;
        shadow->SetEnabled(false);
        EXPECT_EQ(Quads(graphic->Piece()), plain) << name;
    }
}

TEST_F(EffectsTest, AGradientRunsAcross) {
    auto& canvas = Show(R"(<Canvas><Panel name="panel" size="100 100"/></Canvas>)");
    auto panel = canvas.FindBelow("panel");
    auto gradient = panel->Add<Gradient>();
    gradient->SetColors(Color::Hex(0xFF0000), Color::Hex(0x0000FF));
    // Corner 1 is the top left one, so it has the first colour in both directions; 0 lies below it
    // and 2 to its right.
    auto corner = [&](size_t index) { return Color::Unpacked(panel->Get<Graphic>()->Piece().vertices[index].color); };
    EXPECT_EQ(corner(1), Color::Hex(0xFF0000)) << "top";
    EXPECT_EQ(corner(0), Color::Hex(0x0000FF)) << "bottom";
    gradient->SetDirection(Gradient::Direction::Horizontal);
    EXPECT_EQ(corner(1), Color::Hex(0xFF0000)) << "left";
    EXPECT_EQ(corner(2), Color::Hex(0x0000FF)) << "right";
}
