/*
 * Draws the ballpark scene into a small hidden window and judges it by its pixels. One test reads
 * colors at fixed points after each change of time or weather; the other counts how many pixels
 * differ between two pictures to see the guests move. Frames have to pass before a picture is
 * taken, since the changes need game time to show.
 */
#include "presentation/park/Ballpark.h"

#include <gtest/gtest.h>

#include "presentation/graphics/Graphics.h"
#include "runtime/draw/Renderer.h"
#include "runtime/draw/Window.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/world/Camera.h"
#include "runtime/world/World.h"

TEST(Ballpark, ShowsWhatTimeItIs) {
    enum Time { Morning, Noon, Dusk, Night };
    Window window({.place = {.size = {320, 180}}, .hidden = true});
    Renderer renderer;
    Graphics::SetWeather(0);
    auto scene = Template::Load("scenes/BallparkScene");
    ASSERT_TRUE(scene && scene->problems().empty());
    auto park = Stage::Clone(scene->root()).GetBelow<Ballpark>();
    auto colorAt = [&](int x, int y) {
        World::Draw(renderer, window.size());
        auto pixels = renderer.Pixels();
        // Four bytes a pixel, row after row: (160, 90) starts at (90 * 320 + 160) * 4 = 115840.
        // The 320 has to match the width of the window.
        const uint8_t* p = &pixels[(size_t(y) * 320 + size_t(x)) * 4];
        return glm::ivec3(p[0], p[1], p[2]);
    };
    auto passTo = [&](int time) {
        park->ShowTime(time);
        // Five seconds of game time, enough for the light to arrive at the new time before colors
        // are read.
        for (int i = 0; i < 50; ++i) Stage::Frame(0.1);
    };
    auto sky = [&] { return colorAt(20, 2); };
    Stage::Frame(0);
    for (int time : {Noon, Dusk, Night}) {
        passTo(time);
        auto grass = colorAt(160, 90), clay = colorAt(160, 130);
        // Grass must be clearly greener than red and clay clearly redder than green, at night as
        // well. The margins leave room for the tint of each light.
        EXPECT_GT(grass.y, grass.x + 30) << time;
        EXPECT_GT(clay.x, clay.y + 40) << time;
    }
    EXPECT_LT(sky().x, 70) << "a dark night";
    // Taken while the loop has left the park at night, to be compared with the same spot at noon.
    auto lit = colorAt(160, 130);
    passTo(Dusk);
    EXPECT_GT(sky().x, sky().y + 10) << "the sun has set";
    passTo(Noon);
    EXPECT_GT(sky().z, 200) << "a blue sky";
    EXPECT_LT(glm::length(glm::vec3(colorAt(160, 130) - lit)), 60) << "floodlights make the night a day";
    park->ShowWeather(1);
    for (int i = 0; i < 50; ++i) Stage::Frame(0.1);
    EXPECT_LT(std::abs(sky().x - sky().z), 30) << "gray";
    Graphics::SetWeather(0);
    Stage::Clear();
}

TEST(Ballpark, GuestsTakePart) {
    Window window({.place = {.size = {320, 180}}, .hidden = true});
    Renderer renderer;
    Graphics::SetWeather(0);
    auto park = Stage::Clone(Template::Load("scenes/BallparkScene")->root()).GetBelow<Ballpark>();
    auto& eye = Camera::Main()->object();
    eye.SetPosition({0, 3, 24});
    eye.LookAt({0, 3, -20});
    // A narrow lens brings the far stand close, so moving guests cover enough pixels to be
    // counted.
    Camera::Main()->fieldOfView = 12;
    auto picture = [&](int frames) {
        for (int i = 0; i < frames; ++i) Stage::Frame(0.05);
        World::Draw(renderer, window.size());
        return renderer.Pixels();
    };
    auto changes = [](const auto& before, const auto& after) {
        int changed = 0;
        // Compares the first byte of each pixel, red, and ignores differences up to 25. The result
        // is a number of pixels out of 320 * 180 = 57600.
        for (size_t i = 0; i < before.size(); i += 4) changed += std::abs(before[i] - after[i]) > 25;
        return changed;
    };
    // How much of the picture is another within a quarter of a second.
    auto stir = [&] {
        // Kept in a variable because the order in which arguments are evaluated isn't fixed, and
        // this picture has to come first.
        const auto before = picture(1);
        return changes(before, picture(5));
    };
    picture(60);
    // Guests stir a little even when nothing happens, so later counts are held against this one
    // rather than against 0.
    const int quiet = stir();
    park->Cheer(1);
    EXPECT_GT(stir(), quiet + 2000) << "a home run";
    park->Cheer(0);
    // Three seconds for the cheering to die down, or it would be counted as a reaction to the
    // foul.
    picture(60);
    park->Watch({0, 2, -12}, false);
    EXPECT_GT(stir(), quiet + 200) << "a foul flies at them";

    const auto& tier = park->plan().lower;
    const Vec3 seat = park->plan().shape.AtWall(-20, tier.BehindAt(5), tier.HeightAt(5));
    // Stands a fifth of the way from the seat towards the middle and 6 higher, looking down on it:
    // a seat at (50, 10, -100) is seen from (40, 16, -80).
    eye.SetPosition(seat * Vec3(0.8f, 1, 0.8f) + Vec3(0, 6, 0));
    eye.LookAt(seat);
    const auto usual = picture(1);
    park->AwaitHomeRun(seat);
    // One frame after the last picture, so the difference comes from seats being filled and hardly
    // from guests moving.
    const auto full = picture(1);
    EXPECT_GT(changes(usual, full), 1000) << "every seat is taken";
    park->Watch(seat, false);
    EXPECT_GT(changes(full, picture(2)), 1000) << "they reach for a home run";
    Stage::Clear();
}
