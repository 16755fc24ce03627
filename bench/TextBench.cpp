#include <benchmark/benchmark.h>

#include "runtime/text/GlyphCache.h"
#include "runtime/text/TextLayout.h"

namespace {
TextRequest Label(const char* text) {
    TextRequest request;
    request.text = text;
    request.font = Font::Find("Lato");
    request.align = TextAlign::Center;
    return request;
}

// What a screen does when a label's text changes: measure it, put it into its box, draw it.
void LayOutLabel(benchmark::State& state, const char* first, const char* second) {
    TextRequest requests[] = {Label(first), Label(second)};
    TextLayout layout;
    DrawPiece piece;
    size_t turn = 0;
    for (auto _ : state) {
        layout.Set(requests[++turn % 2]);
        benchmark::DoNotOptimize(layout.PreferredWidth());
        layout.Place({200, 24});
        piece.Clear();
        layout.Draw(piece, Vec2(0));
    }
}
BENCHMARK_CAPTURE(LayOutLabel, Latin, "Lantern Cup, round 8", "Your next game: 0:42");
BENCHMARK_CAPTURE(LayOutLabel, Hangul, "나만의 팀으로 경쟁하는 메인 컨텐츠!!",
                  "오늘의 경기는 곧 시작합니다 준비하세요");

void MeasureLabel(benchmark::State& state) {
    TextRequest requests[] = {Label("Lantern Cup, round 8"), Label("Your next game: 0:42")};
    TextLayout layout;
    size_t turn = 0;
    for (auto _ : state) {
        layout.Set(requests[++turn % 2]);
        benchmark::DoNotOptimize(layout.PreferredWidth());
        benchmark::DoNotOptimize(layout.PreferredHeight(200));
    }
}
BENCHMARK(MeasureLabel);

void WrapParagraph(benchmark::State& state) {
    TextRequest request = Label("");
    for (int i = 0; i < 20; ++i)
        request.text += "The <b>last light</b> over a ballpark: night-blue stands, green field. ";
    request.wraps = true;
    TextLayout layout;
    float width = 300;
    for (auto _ : state) {
        layout.Set(request);
        request.size = 33 - request.size;
        width = 700 - width;
        layout.Place({width, 400});
    }
}
BENCHMARK(WrapParagraph);

void DrawNewGlyphs(benchmark::State& state) {
    TextRequest request = Label("ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789");
    request.size = 34;
    TextLayout layout;
    for (auto _ : state) {
        GlyphCache::Instance().Trim(0);
        layout.Set(request);
        layout.Place({200, 24});
        DrawPiece piece;
        layout.Draw(piece, Vec2(0));
    }
}
BENCHMARK(DrawNewGlyphs);
}  // namespace
