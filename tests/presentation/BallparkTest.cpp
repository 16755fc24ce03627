#include "presentation/Ballpark.h"

#include <gtest/gtest.h>

#include "presentation/FieldShape.h"
#include "runtime/draw/Renderer.h"
#include "runtime/draw/Window.h"

TEST(FieldShape, WallsStandWhereTheRulesPutThem) {
    EXPECT_FLOAT_EQ(FieldShape::ToWall(0), 122);
    EXPECT_NEAR(FieldShape::ToWall(45), 99, 0.01f);
    EXPECT_NEAR(FieldShape::ToWall(-45.01f), 99, 0.1f) << "no step at the pole";
    // Where fielders back up, umpires stand and dugouts open.
    for (Vec2 place : {Vec2(0, -7), Vec2(22, 12), Vec2(-22, -3), Vec2(23.5f, 20.5f), Vec2(0, 65)}) {
        float angle = glm::degrees(std::atan2(place.x, place.y));
        EXPECT_GT(FieldShape::ToWall(angle), glm::length(place) + 3) << angle;
    }
    EXPECT_FLOAT_EQ(FieldShape::HeightAt(0, 18.44f), 0.23f);
    EXPECT_FLOAT_EQ(FieldShape::HeightAt(3, 18.8f), 0);
}

TEST(Ballpark, HasItsFieldItsStandsAndItsSky) {
    Window window({.size = {320, 180}, .hidden = true});
    Renderer renderer;
    Ballpark ballpark;
    RenderScene scene;
    ballpark.AddTo(scene, Ballpark::Time::Afternoon);
    renderer.Begin(window.size());
    renderer.Draw(scene, Ballpark::FromHome());
    auto pixels = renderer.Pixels();
    auto at = [&](int x, int y) {
        const uint8_t* p = &pixels[(size_t(y) * 320 + size_t(x)) * 4];
        return IntPair(p[0] - p[1], p[2] - p[1]);  // how much redder and bluer than green
    };
    EXPECT_GT(at(160, 10).y, 10) << "the sky is blue";
    EXPECT_LT(at(160, 90).x, -60) << "grass is green";
    EXPECT_GT(at(160, 130).x, 50) << "clay is red";
    EXPECT_LT(std::abs(at(160, 154).x), 15) << "the plate is white";
}
