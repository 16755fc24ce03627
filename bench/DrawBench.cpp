/*
 * Times a frame of the renderer in a hidden window: a full interface, the same interface with one
 * changing letter, and the ballpark scene. A pass draws, shows the window and calls Finish, so it
 * covers more than handing over the drawing. The window does not wait for the screen, whose
 * refresh rate would otherwise set the pace. CPU time is taken over the whole process, so the work
 * of other threads counts.
 */
#include <benchmark/benchmark.h>

#include "runtime/draw/DrawList.h"
#include "runtime/draw/Renderer.h"
#include "runtime/draw/Window.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/world/World.h"

namespace {
// About what a full screen of the game has: a background, panels with shadows, rows, pictures and 1,500 letters.
struct FullScreen {
    // The pieces are given the addresses of these textures, so the textures have to live as long
    // as the list is drawn and must not move.
    Texture picture{"picture", 1280, 720}, icons{"icons", 512, 512},
        letters{"letters", 512, 512, Texture::Format::Alpha};
    DrawList list;

    FullScreen() {
        for (Texture* texture : {&picture, &icons, &letters})
            std::fill(texture->pixels.begin(), texture->pixels.end(), 200);
        DrawPiece piece;
        piece.Quad(&picture, {{0, 0}, {1280, 720}}, {{0, 0}, {1, 1}}, Color::White());
        Color high = Color::Hex(0x1B3243), low = Color::Hex(0x132534), edge = Color::Hex(0x2F4C60);
        for (int i = 0; i < 6; ++i) {
            // Three columns and two rows: panel 4 is in column 1 and row 1, at 24 + 410 = 434 and
            // 24 + 340 = 364.
            Vec2 at{24 + float(i % 3) * 410, 24 + float(i / 3) * 340};
            Color shadow = Color::Hex(0, 0.45f);
            // The shadow has the panel's own box and goes in first, so that the panel lies over
            // it.
            piece.RoundBox({at, at + Vec2(400, 320)}, {shadow, shadow, Color::Clear(), 14, 0, 18});
            piece.RoundBox({at, at + Vec2(400, 320)}, {high, low, edge, 14, 1});
            for (int row = 0; row < 6; ++row) {
                Vec2 from = at + Vec2(10, 10 + float(row) * 50);
                piece.RoundBox({from, from + Vec2(380, 44)}, {high, high, edge, 10});
                piece.Quad(&icons, {from + 6.0f, from + 38.0f}, {{0, 0}, {0.1f, 0.1f}}, Color::White());
                // 6 panels with 6 rows of 40 letters make 1,440. The last letter of a row ends at
                // 44 + 39 * 8 + 8 = 364, within the row's width of 380.
                for (int letter = 0; letter < 40; ++letter) {
                    Vec2 corner = from + Vec2(44 + letter * 8, 14);
                    piece.Quad(&letters, {corner, corner + Vec2(8, 16)}, {{0, 0}, {0.02f, 0.04f}}, Color::White());
                }
            }
        }
        list.Add(piece, {}, {{0, 0}, {1280, 720}});
    }
};
}  // namespace

static void DrawInterface(benchmark::State& state) {
    // Locals go in reverse order, so the window outlives the renderer, and both outlive the
    // textures.
    Window window({.hidden = true, .waitsForScreen = false});
    Renderer renderer;
    FullScreen screen;
    for (auto _ : state) {
        renderer.Begin(window.size());
        renderer.Draw(screen.list);
        window.Show();
        renderer.Finish();
    }
}
BENCHMARK(DrawInterface)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();

// A number counts, and the rest of the page stays.
static void RefreshInterface(benchmark::State& state) {
    Window window({.hidden = true, .waitsForScreen = false});
    Renderer renderer;
    FullScreen screen;
    // Kept without the number. Adding to one and the same list would make it longer with every
    // pass.
    const DrawList still = screen.list;
    float count = 0;
    for (auto _ : state) {
        DrawPiece number;
        // The right edge moves to 909, 910 and on to 915, then back to 908 on the eighth pass, so
        // the letter differs from the one drawn before.
        number.Quad(&screen.letters, {{900, 600}, {908 + std::fmod(++count, 8.0f), 616}}, {{0, 0}, {0.02f, 0.04f}},
                    Color::White());
        screen.list = still;
        screen.list.Add(number, {}, {{0, 0}, {1280, 720}});
        renderer.DrawPage(screen.list, window.size());
        window.Show();
        renderer.Finish();
    }
}
BENCHMARK(RefreshInterface)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();

static void DrawBallpark(benchmark::State& state) {
    Window window({.hidden = true, .waitsForScreen = false});
    Renderer renderer;
    Stage::Clone(Template::Load("scenes/BallparkScene")->root());
    World::Draw(renderer, window.size());  // the first picture compiles its shaders
    for (auto _ : state) {
        World::Draw(renderer, window.size());
        window.Show();
        renderer.Finish();
    }
    // The stage outlives this function, so the scene is taken off it for the next benchmark.
    Stage::Clear();
}
BENCHMARK(DrawBallpark)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();
