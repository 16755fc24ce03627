#include "presentation/Ballpark.h"

#include <gtest/gtest.h>

#include "presentation/FieldShape.h"
#include "runtime/draw/Renderer.h"
#include "runtime/draw/Window.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/world/World.h"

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
    auto scene = Template::Load("scenes/BallparkScene");
    ASSERT_TRUE(scene && scene->problems().empty());
    SceneObject& park = Stage::Clone(scene->root());
    auto redness = [&](int x, int y) {  // how much more red than green is there
        auto pixels = renderer.Pixels();
        const uint8_t* p = &pixels[(size_t(y) * 320 + size_t(x)) * 4];
        return p[0] - p[1];
    };
    for (auto time : {Ballpark::Time::Morning, Ballpark::Time::Afternoon, Ballpark::Time::Night}) {
        park.GetBelow<Ballpark>()->SetTime(time);
        World::Draw(renderer, window.size());
        EXPECT_LT(redness(160, 90), -50) << "grass";
        EXPECT_GT(redness(160, 130), 50) << "clay";
        EXPECT_LT(std::abs(redness(160, 154)), 20) << "the plate";
    }
    EXPECT_GT(redness(160, 15), 10) << "the sun has set";
    park.GetBelow<Ballpark>()->SetTime(Ballpark::Time::Afternoon);
    World::Draw(renderer, window.size());
    EXPECT_LT(redness(160, 15), -10) << "the sky is blue";
    Stage::Clear();
}
