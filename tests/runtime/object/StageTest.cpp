#include "runtime/object/Stage.h"

#include <gtest/gtest.h>

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"

namespace {
std::vector<std::string> calls;

class Witness : public Component {
public:
    std::string label = "it";
    Ref<Witness> friendly;
    Action<> onCreated, onRemoved;

    void Later() { Tell("later"); }
    Routine Wait() {
        Tell("routine begins");
        co_await NextFrame();
        Tell("routine goes on");
        co_await Seconds(0.1f);
        Tell("routine ends");
    }

protected:
    void Tell(const std::string& what) { calls.push_back(label + " " + what); }
    void OnCreated() override { Tell("created"), onCreated(); }
    void OnShown() override { Tell("shown"); }
    void OnStarted() override { Tell("started"); }
    void OnHidden() override { Tell("hidden"); }
    void OnRemoved() override {
        Tell(friendly ? "removed beside " + friendly->label : "removed");
        onRemoved();
    }
    FIELDS(Component, label, friendly)
};
COMPONENT(Witness)

class Stepper : public Witness {
public:
    int steps = 0, frames = 0;

protected:
    void OnStep() override { ++steps; }
    void OnFrame() override {
        if (++frames == 2) throw Error("it fails once");
    }
    FIELDS(Witness)
};
COMPONENT(Stepper)

struct StageTest : testing::Test {
    void SetUp() override {
        Clock::SetTimeScale(1);
        calls.clear();
    }
    void TearDown() override { Stage::Clear(); }
    std::vector<std::string> TakeCalls() { return std::exchange(calls, {}); }
    using Calls = std::vector<std::string>;
};
}  // namespace

TEST_F(StageTest, CallsComeInTheirOrder) {
    auto& object = Stage::Create("a");
    object.SetActive(false);
    auto witness = object.Add<Witness>();
    EXPECT_EQ(TakeCalls(), Calls()) << "an inactive object sleeps";
    object.SetActive(true);
    object.SetActive(false);
    EXPECT_EQ(TakeCalls(), (Calls{"it created", "it shown", "it hidden"}));
    Stage::Frame(0.02);
    EXPECT_EQ(TakeCalls(), Calls()) << "it starts when it is shown again";
    object.SetActive(true);
    Stage::Frame(0.02);
    EXPECT_EQ(TakeCalls(), (Calls{"it shown", "it started"}));
    DestroyObject(witness);
    EXPECT_EQ(TakeCalls(), (Calls{"it hidden", "it removed"}));
    EXPECT_FALSE(witness);
    EXPECT_THROW(witness->Later(), EmptyError);
}

TEST_F(StageTest, ReferencesAreWholeWhileATreeIsRemoved) {
    auto& parent = Stage::Create("parent");
    auto first = Stage::Create("one", &parent).Add<Witness>(), second = Stage::Create("two", &parent).Add<Witness>();
    first->label = "one";
    second->label = "two";
    first->friendly = second;
    second->friendly = first;
    calls.clear();
    DestroyObject(&parent);
    EXPECT_EQ(TakeCalls(), (Calls{"one hidden", "two hidden", "one removed beside two", "two removed beside one"}));
    EXPECT_FALSE(first || second);
}

TEST_F(StageTest, AClonePointsIntoItselfAndOut) {
    auto& outer = *Stage::Create("outer").Add<Witness>();
    auto& original = Stage::Create("original");
    auto inner = Stage::Create("inner", &original).Add<Witness>();
    auto root = original.Add<Witness>();
    root->friendly = inner;
    inner->friendly = &outer;
    auto& copy = Stage::Clone(original);
    auto copiedInner = copy.child(0).Get<Witness>();
    EXPECT_EQ(copy.name, "original(Clone)");
    EXPECT_EQ(copy.Get<Witness>()->friendly, copiedInner);
    EXPECT_FALSE(copiedInner == inner);
    EXPECT_EQ(copiedInner->friendly, &outer);
}

TEST_F(StageTest, ObjectsMayEndInTheirOwnCalls) {
    auto& object = Stage::Create("brief");
    object.SetActive(false);
    auto first = object.Add<Witness>();
    object.Add<Witness>();
    first->onCreated = [&] { DestroyObject(&object); };
    Ref<SceneObject> ref = &object;
    object.SetActive(true);
    EXPECT_FALSE(ref);
    EXPECT_EQ(TakeCalls(), (Calls{"it created", "it removed"})) << "the second one never woke";
}

TEST_F(StageTest, StepsFollowTheTimeScaleAndAnErrorEndsOneCall) {
    auto stepper = Stage::Create("s").Add<Stepper>();
    auto other = Stage::Create("t").Add<Stepper>();
    for (int i = 0; i < 10; ++i) Stage::Frame(0.02);
    EXPECT_EQ(stepper->frames, 10);
    EXPECT_EQ(other->frames, 10);
    int steps = stepper->steps;
    EXPECT_NEAR(steps, 10, 1);
    Clock::SetTimeScale(0);
    for (int i = 0; i < 10; ++i) Stage::Frame(0.02);
    EXPECT_EQ(stepper->steps, steps);
    Clock::SetTimeScale(3);
    for (int i = 0; i < 10; ++i) Stage::Frame(0.02);
    EXPECT_NEAR(stepper->steps, steps + 30, 1);
}

TEST_F(StageTest, RoutinesBeginAtOnceAndDieWithTheirOwner) {
    auto witness = Stage::Create("r").Add<Witness>();
    Stage::Frame(0.02);
    calls.clear();
    auto handle = witness->StartRoutine(witness->Wait());
    EXPECT_EQ(TakeCalls(), Calls{"it routine begins"});
    Stage::Frame(0.02);
    EXPECT_EQ(TakeCalls(), Calls{"it routine goes on"});
    for (int i = 0; i < 6; ++i) Stage::Frame(0.02);
    EXPECT_EQ(TakeCalls(), Calls{"it routine ends"});
    EXPECT_FALSE(handle.isRunning());

    auto second = witness->StartRoutine(witness->Wait());
    witness->object().SetActive(false);
    calls.clear();
    for (int i = 0; i < 9; ++i) Stage::Frame(0.02);
    EXPECT_EQ(TakeCalls(), Calls());
    EXPECT_FALSE(second.isRunning());
}

TEST_F(StageTest, DelayedCallsComeInTimeEvenToHiddenObjects) {
    auto witness = Stage::Create("d").Add<Witness>();
    witness->CallLater(&Witness::Later, 0.05f);
    witness->object().SetActive(false);
    calls.clear();
    for (int i = 0; i < 2; ++i) Stage::Frame(0.02);
    EXPECT_EQ(TakeCalls(), Calls());
    for (int i = 0; i < 2; ++i) Stage::Frame(0.02);
    EXPECT_EQ(TakeCalls(), Calls{"it later"});
    witness->CallLater(&Witness::Later, 0.01f);
    witness->CancelCall(&Witness::Later);
    for (int i = 0; i < 3; ++i) Stage::Frame(0.02);
    EXPECT_EQ(TakeCalls(), Calls());
}

TEST_F(StageTest, CallbacksEndWithTheirOwnerAndMayClearThemselves) {
    auto witness = Stage::Create("b").Add<Witness>();
    Event<> event;
    int heard = 0;
    event.Add(Bind(witness.get(), [&] { ++heard; }));
    int self = 0;
    self = event.Add([&] { ++heard, event.Remove(self); });
    event();
    event();
    EXPECT_EQ(heard, 3);
    DestroyObject(witness);
    event();
    EXPECT_EQ(heard, 3);

    Action<> action;
    action = [&action, &heard, big = std::array<int, 16>{7}] {
        action = nullptr;
        heard += big[0];
    };
    action();
    action();
    EXPECT_EQ(heard, 10);
}
