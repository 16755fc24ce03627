/*
 * Gives interface tests a stage, a clock driven by frames and a simulated finger. A test shows
 * some XML, sends input by Tap, Drag or Touches, and lets time pass with Frames or Seconds; no
 * real time is waited for. The destructor clears what is shared between tests: the stage, the
 * selection and the screen's size.
 */
#pragma once
#include <gtest/gtest.h>

#include "runtime/base/Clock.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Touches.h"

// An interface on a stage of its own, and a finger on it.
struct ShownTest : testing::Test {
    ShownTest() { Clock::DriveByFrames(Clock::UtcNow()); }
    ~ShownTest() override {
        Stage::Clear();
        Touches::Select({});
        Screen::Resize({1280, 720});
    }

    SceneObject& Show(const char* xml) {
        auto made = Template::FromText("test", xml);
        EXPECT_TRUE(made && made->problems().empty());
        return Stage::Clone(made->root());
    }
    static void Frames(int count) {
        // The stage's frame comes before the next input frame, so input sent before this call is
        // met by the first frame run here.
        for (int i = 0; i < count; ++i) Stage::Frame(0), Touches::BeginFrame();
    }
    // Sixty frames a second, rounded to the nearest: 0.12 s is 7.2 and runs 7.
    static void Seconds(float seconds) { Frames(int(seconds * 60 + 0.5f)); }

    static Vec2 MiddleOf(const SceneObject& object) { return object.rect()->WorldBox().center(); }
    static void Press(Vec2 place) { Touches::Move(place), Touches::Press(); }
    static void Tap(Vec2 place) { Press(place), Touches::Release(); }
    static void Tap(const SceneObject& object) { Tap(MiddleOf(object)); }
    static void Drag(Vec2 from, Vec2 to) {
        Press(from);
        // Five equal steps with a frame after each, so the stage sees a movement and not a leap.
        for (int i = 1; i <= 5; ++i) Touches::Move(glm::mix(from, to, float(i) / 5)), Frames(1);
        Touches::Release();
    }
};
