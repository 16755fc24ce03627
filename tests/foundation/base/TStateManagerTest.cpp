/*
 * Drives the state machine with states that write down what happens to them. Flow owns both the
 * machine and the text, and each Told writes its name, a sign for enter, execute or exit, and the
 * machine's current state at that moment. The text thus shows the order of the calls as well as
 * when the current state switches.
 */
#include "foundation/base/TStateManager.h"

#include <gtest/gtest.h>

namespace {
enum class Step { First, Second, Nobody };

struct Flow {
    TStateManager<Step> machine;
    std::string told;

    struct Told : IState {
        Flow& flow;
        std::string name;
        Told(Flow& flow, std::string name) : flow(flow), name(std::move(name)) {}
        void Tell(const char* what) {
            // "A-0" shows that Exit still sees the state being left, and "B+1" that Enter already
            // sees the new one.
            flow.told += name + what + std::to_string(int(flow.machine.currentState())) + " ";
        }
        void Enter() override { Tell("+"); }
        void Execute() override { Tell("="); }
        void Exit() override { Tell("-"); }
    };
    Flow() {
        machine.Add(Step::First, std::make_shared<Told>(*this, "A"));
        machine.Add(Step::Second, std::make_shared<Told>(*this, "B"));
    }
    // Empties the text as it returns it, so each check sees only what came after the last one.
    std::string Take() { return std::exchange(told, ""); }
};
}  // namespace

TEST(TStateManager, LeavesOneStateBeforeTheNext) {
    Flow flow;
    // A new machine already reports First though nothing was entered, so the change is refused as
    // no change. The second argument forces it and makes Enter run.
    EXPECT_FALSE(flow.machine.ChangeState(Step::First));
    EXPECT_TRUE(flow.machine.ChangeState(Step::First, true));
    EXPECT_TRUE(flow.machine.ChangeState(Step::Second));
    flow.machine.Update();
    EXPECT_EQ(flow.Take(), "A+0 A-0 B+1 B=1 ");
    EXPECT_EQ(flow.machine.previousState(), Step::First);

    EXPECT_FALSE(flow.machine.ChangeState(Step::Second));
    EXPECT_TRUE(flow.machine.ChangeState(Step::Second, true));
    EXPECT_EQ(flow.Take(), "B-1 B+1 ");
    // A forced change to the same state leaves and enters it again, and so it becomes its own
    // previous state.
    EXPECT_EQ(flow.machine.previousState(), Step::Second);

    // No object was added for this step. The change still succeeds and leaves B, and Update then
    // has nothing to run.
    EXPECT_TRUE(flow.machine.ChangeState(Step::Nobody));
    flow.machine.Update();
    EXPECT_EQ(flow.Take(), "B-1 ");
    EXPECT_TRUE(flow.machine.IsState(Step::Nobody));
    EXPECT_EQ(flow.machine.currentObject(), nullptr);
}

TEST(TStateManager, EndsItsStateOnce) {
    Flow flow;
    flow.machine.ChangeState(Step::Second);
    flow.Take();
    flow.machine.Destroy();
    // The second call finds no state to leave, so Exit is not told twice.
    flow.machine.Destroy();
    EXPECT_EQ(flow.Take(), "B-1 ");
    EXPECT_EQ(flow.machine.Find(Step::First), nullptr);
}

TEST(TStateManager, AStateMayChangeOrEndItsOwnMachine) {
    struct Leaver : IState {
        TStateManager<Step>& machine;
        explicit Leaver(TStateManager<Step>& machine) : machine(machine) {}
        // Changes the state while the machine is still inside its own change to First.
        void Enter() override { machine.ChangeState(Step::Second); }
    };
    struct Ender : Leaver {
        using Leaver::Leaver;
        // Stays empty, because the inherited Enter would ask for another change.
        void Enter() override {}
        // The machine lets go of its states here while this one is still running.
        void Execute() override { machine.Destroy(); }
    };
    TStateManager<Step> machine;
    machine.Add(Step::First, std::make_shared<Leaver>(machine));
    machine.Add(Step::Second, std::make_shared<Ender>(machine));
    EXPECT_THROW(machine.Add(Step::Second, nullptr), Error);
    machine.ChangeState(Step::First, true);
    EXPECT_TRUE(machine.IsState(Step::Second));
    machine.Update();
    EXPECT_EQ(machine.currentObject(), nullptr);
}
