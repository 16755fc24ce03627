#include "foundation/timers/InvokeManager.h"

#include <gtest/gtest.h>

#include "runtime/base/Clock.h"

namespace {
struct DelayedCallsByKey : testing::Test {
    InvokeManager& calls = InvokeManager::Inst();
    std::string told;

    Action<> Tell(char c) {
        return [this, c] { told += c; };
    }
    void Frames(int count) {
        while (count--) Clock::BeginFrame(0.25), calls.Update();
    }
};
}  // namespace

TEST_F(DelayedCallsByKey, TheSecondReplacesTheFirst) {
    calls.Invoke("A", Tell('1'), 1);
    calls.Invoke("A", Tell('2'), 2);
    Frames(7);
    EXPECT_EQ(told, "");
    Frames(1);
    EXPECT_EQ(told, "2");
    calls.Invoke("A", Tell('3'), 1);
    calls.CancelInvoke("A");
    EXPECT_TRUE(calls.Contain("A"));
    calls.FixedStep();
    EXPECT_FALSE(calls.Contain("A"));
    Frames(8);
    EXPECT_EQ(told, "2");
}

TEST_F(DelayedCallsByKey, FixedStepsCountExactly) {
    calls.InvokeFixed("fixed", Tell('f'), 0.1);
    Frames(10);
    for (int step = 1; step <= 5; ++step) calls.FixedStep();
    EXPECT_EQ(told, "");
    calls.FixedStep();
    EXPECT_EQ(told, "f");
}

TEST_F(DelayedCallsByKey, CallsMayAddAndCancelOthers) {
    calls.Invoke(
        "a", [&] { told += 'a', calls.Invoke("new", Tell('n'), 0), calls.CancelInvoke("b"); }, 0);
    calls.Invoke("b", Tell('b'), 0);
    calls.Invoke(
        "again", [&] { told += 'g', calls.Invoke("again", Tell('h'), 0.5); }, 0);
    Frames(1);
    EXPECT_EQ(told, "agn");
    Frames(1);
    EXPECT_EQ(told, "agnh");
    calls.Invoke(
        "end", [&] { told += 'e', calls.CancelInvoke(); }, 0);
    calls.Invoke("later", Tell('l'), 0);
    Frames(3);
    EXPECT_EQ(told, "agnhe");
}

TEST_F(DelayedCallsByKey, ParametersAreHandedOver) {
    struct Swing : InvokeManager::InvokeParam {
        int power = 0;
    };
    auto swing = std::make_shared<Swing>();
    calls.Invoke(
        "swing", [&](InvokeManager::Param param) { told = param == swing ? "same" : "other"; }, swing, 0);
    calls.Invoke(
        "fails", [] { throw std::runtime_error("broken"); }, 0);
    calls.Invoke("each", Tell('!'), 0.5, true);
    Frames(4);
    EXPECT_EQ(told, "same!!");
}
