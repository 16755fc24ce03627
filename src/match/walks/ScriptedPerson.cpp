// A person for walks: he plays a match through its controls, with a person's errors. docs/driver.md.
#include <iostream>
#include <numbers>

#include "engine/ball/BallManager.h"
#include "engine/core/GameGlobal.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/RuleValues.h"
#include "match/walks/PitchCommands.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"
#include "runtime/driver/Driver.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Touches.h"

namespace Match {
namespace {
struct PersonKind {
    std::string_view name;
    float error;  // of his press, in real seconds: a standard deviation. None: he presses at any moment of the flight
    float chase;  // how far outside the zone he still swings, in metres
};
constexpr PersonKind personKinds[] = {{"beginner", 0.07f, 9}, {"practised", 0.03f, 0.07f}, {"random", 0, 9}};

struct Mean {
    void Add(double value) { sum += value, count++; }
    double operator()() const { return count ? sum / count : 0; }

    double sum = 0;
    int count = 0;
};

// Of all his matches in this walk.
struct PersonFigures {
    int atBats = 0, hits = 0, homeRuns = 0, strikeouts = 0;
    Mean touched, pullWhenEarly, pullWhenLate, afterTakenPitch, halfInning;
};

class ScriptedPerson {
public:
    void Begin(const std::vector<std::string>& words) {
        const auto found = std::ranges::find(personKinds, words.at(0), &PersonKind::name);
        if (found == std::end(personKinds)) throw Error("there is no such person");
        kind = *found;
        skips = std::ranges::count(words, "skips") > 0;
        isWild = std::ranges::count(words, "wild") > 0;
        state = GameStateType::None;
        halfBegan = stateBegan = Clock::UnscaledTime();
        pitchBegan.reset();
    }

    // True at the end of the match.
    bool Play() {
        constexpr double longestState = 90;
        Touches::ReleaseSecond();
        if (const GameStateType now = Instance::gameMgr->GetGameState(); now != state) Enter(now);
        if (Clock::UnscaledTime() - stateBegan > longestState) throw Error("the match stalls in " + NameOf(state));
        if (state == GameStateType::GameEnd) return CountRecords(), true;
        if (state == GameStateType::Ready2Hit || state == GameStateType::ThrowRelease)
            GetReady();
        else if (state == GameStateType::Throw)
            Swing();
        else if (state == GameStateType::Control && Instance::defenseTeam().isControl())
            TapNode("button_First");
        else if (skips && Clock::FrameCount() % 10 == 0)
            TapAt(Vec2(640, 520) * Screen::scale());
        return false;
    }

    void Report() const {
        const PersonFigures& f = figures;
        std::cout << Format("{0}: {1} at-bats, {2} hits ({3:0.000}), {4} home runs, {5} strikeouts\n", kind.name,
                            f.atBats, f.hits, float(f.hits) / float(std::max(f.atBats, 1)), f.homeRuns, f.strikeouts)
                  << Format("  {0} swings, {1:0.0} % touched; pulled by {2:0} degrees when early, {3:0} when late\n",
                            f.touched.count, 100 * f.touched(), f.pullWhenEarly(), f.pullWhenLate())
                  << Format("  {0:0.0} s from a taken pitch to the next, {1:0} s a half inning\n", f.afterTakenPitch(),
                            f.halfInning());
    }

private:
    static void TapAt(Vec2 place) { Touches::Move(place), Touches::Press(), Touches::Release(); }
    static void TapNode(std::string_view name) {
        if (auto node = Driver::FindVisible(name)) TapAt(node->rect()->WorldBox().center());
    }

    void Enter(GameStateType now) {
        state = now;
        stateBegan = Clock::UnscaledTime();
        if (now == GameStateType::ChangeInning)
            figures.halfInning.Add(stateBegan - std::exchange(halfBegan, stateBegan));
        if (now == GameStateType::BatterAdmission || now == GameStateType::Control) pitchBegan.reset();
        if (now != GameStateType::Throw || Instance::gameMgr->isSimulationGame()) return;
        if (pitchBegan) figures.afterTakenPitch.Add(stateBegan - *pitchBegan);
        pitchBegan = stateBegan;
        PlanSwing();
    }

    void GetReady() {
        if (Instance::defenseTeam().isControl()) {
            TapNode(Format("toggle_PitchType_{0}", chance().Int(1, 9)));
            if (isWild) Serve({0, 2});
        }
        Touches::PressSecond();
    }

    void PlanSwing() {
        const PitchInfo& pitch = Instance::gameInfo().pitchInfo();
        pressAt.reset();
        if (!Instance::attackTeam().isControl() || MatchUtility::DistanceFromZone(pitch.pitchPos) > kind.chase) return;
        const float ideal = IdealPress();
        pressAt =
            kind.error > 0 ? ideal + Gauss() * kind.error * Clock::TimeScale() : chance().Float(0, pitch.ballReachTime);
        isEarly = *pressAt < ideal;
    }

    void Swing() {
        const GameInfo& game = Instance::gameInfo();
        if (!pressAt || Engine::Instance::BALL_MANAGER().pitchTiming + Clock::Delta() / 2 < *pressAt) return;
        const bool isLeft = Instance::attackTeam().curBatter()->isLeftHand;
        pressAt.reset(), pitchBegan.reset();
        Touches::PressSecond();
        figures.touched.Add(game.hitInfo().active);
        if (!game.hitInfo().active || game.isFoul()) return;
        (isEarly ? figures.pullWhenEarly : figures.pullWhenLate).Add(game.hitInfo().LRValue * (isLeft ? 1 : -1));
    }

    void CountRecords() {
        const GameManager& match = *Instance::gameMgr;
        for (auto& player : (match.awayTeam->isMyTeam() ? match.awayTeam : match.homeTeam)->players) {
            const BatterRecord* record = player->batterRec();
            if (!record) continue;
            figures.atBats += record->AB();
            figures.hits += record->HIT();
            figures.homeRuns += record->GetRecord(BatterRecordType::Homerun);
            figures.strikeouts += record->GetRecord(BatterRecordType::StrikeOut);
        }
    }

    static Random& chance() { return Random::Stream("person"); }
    static float Gauss() {
        const float radius = std::sqrt(-2 * std::log(chance().Float(1e-6f, 1)));
        return radius * std::cos(chance().Float(0, 2 * std::numbers::pi_v<float>));
    }

    PersonKind kind{};
    bool skips = false;   // what can be skipped
    bool isWild = false;  // he throws nothing but balls
    GameStateType state = GameStateType::None;
    double stateBegan = 0, halfBegan = 0;
    std::optional<double> pitchBegan;  // while the last pitch was a taken one
    std::optional<float> pressAt;
    bool isEarly = false;
    PersonFigures figures;
};

ScriptedPerson scriptedPerson;

bool PlayAsPerson(const std::vector<std::string>& words, float waited) {
    if (waited == 0) scriptedPerson.Begin(words);
    return scriptedPerson.Play();
}

bool ReportPerson(const std::vector<std::string>&, float) { return scriptedPerson.Report(), true; }

const bool hasPersonCommands =
    Driver::AddCommand("person", PlayAsPerson) && Driver::AddCommand("figures", ReportPerson);
}  // namespace
}  // namespace Match
