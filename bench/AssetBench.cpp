#include <benchmark/benchmark.h>

#include "runtime/asset/Assets.h"
#include "runtime/asset/Picture.h"
#include "runtime/draw/Texture.h"

namespace {
void FindFile(benchmark::State& state) {
    for (auto _ : state) benchmark::DoNotOptimize(Assets::Find("tables/String.csv"));
}
BENCHMARK(FindFile);

void LoadKnownSprite(benchmark::State& state) {
    for (auto _ : state) benchmark::DoNotOptimize(Assets::Load<Sprite>("Icons/gear"));
}
BENCHMARK(LoadKnownSprite);

// The first sprite of an atlas: its list is read, and its page found.
void LoadFirstSprite(benchmark::State& state) {
    for (auto _ : state) {
        benchmark::DoNotOptimize(Assets::Load<Sprite>("Icons/gear"));
        Assets::FreeUnused();
    }
}
BENCHMARK(LoadFirstSprite);

// What the renderer does when a picture is first drawn, without the graphics card.
void UnpackPicture(benchmark::State& state, const char* path) {
    auto packed = Assets::Read(path);
    if (!packed) return state.SkipWithError("it is not in the content");
    for (auto _ : state)
        Picture::Unpack(*packed, [](int, int, const uint8_t* pixels) { benchmark::DoNotOptimize(pixels); });
    IntPair size = Picture::SizeOf(*packed);
    state.SetBytesProcessed(int64_t(state.iterations()) * size.x * size.y * 4);
}
BENCHMARK_CAPTURE(UnpackPicture, FullAtlasPage, "art/PlayerCard.0.texture")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(UnpackPicture, WholeScreen, "art/Pictures/login.texture")->Unit(benchmark::kMillisecond);
}  // namespace
