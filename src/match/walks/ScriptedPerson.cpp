// A person for walks: he plays a match through its controls, by what he sees on the screen. docs/driver.md.
#include <chrono>
#include <iostream>

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/ball/ShownPitch.h"
#include "match/rules/GameUtil.h"
#include "match/screens/GameStateUI.h"
#include "match/screens/GameUtilScreen.h"
#include "match/walks/PitchCommands.h"
#include "match/walks/PitchReader.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"
#include "runtime/driver/Driver.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Seen.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Touches.h"

namespace Match {
namespace {
struct Mean {
    void Add(double value) {
        sum += value;
        count++;
    }
    double operator()() const { return count ? sum / count : 0; }

    double sum = 0;
    int count = 0;
};

// Of all his matches in this walk.
struct PersonFigures {
    int atBats = 0, hits = 0, homeRuns = 0, strikeouts = 0;
    Mean scored, allowed, touched, pullWhenEarly, pullWhenLate, afterTakenPitch, halfInning, firstHit, firstRun, match;
};

// What the screen shows while a pitch flies. What isn't there then has no node.
struct PitchMarks {
    static PitchMarks Find() {
        const auto spot = Driver::FindVisible("PitchSpot");
        return {Driver::FindVisible("PitchRing"), spot ? spot : Driver::FindVisible("img_BallEndPoint"),
                Driver::FindVisible("Stick"), Driver::FindVisible("BatterIndicatorUI")};
    }

    PitchSight Read() const {
        PitchSight sight{.ball = GameUtil::SeenPitch()};
        sight.growth = ShownPitch::Growth(sight.ball.z);
        if (ring) sight.ring = ring->rect()->Size().x - spot->rect()->Size().x;
        if (spot) sight.spot = Vec2(GameUtil::ScreenToGameWorld(spot->rect()->WorldBox().center()));
        return sight;
    }

    Ref<SceneObject> ring, spot, stick, bat;
};

class ScriptedPerson {
public:
    void Begin(const std::vector<std::string>& words) {
        if (!reader || reader->name() != words.at(0)) reader.emplace(PersonKind::Named(words.at(0)), Random::Seed());
        skips = std::ranges::count(words, "skips") > 0;
        isWild = std::ranges::count(words, "wild") > 0;
        pitchesToCome = NumberAfter(words, "pitches").value_or(manyPitches);
        wantedHits = NumberAfter(words, "hits").value_or(0);
        state = GameStateType::None;
        matchBegan = halfBegan = stateBegan = Clock::UnscaledTime();
        hasHit = hasScored = false;
        entered = RealTime::now();
        pitchBegan.reset();
    }

    // True at the end of the match, or after the last pitch that he wants.
    bool Play() {
        constexpr double longestState = 90;
        constexpr std::chrono::seconds longestAnswer(20);  // frames fly, and the service has its own time
        Touches::ReleaseSecond();
        if (const GameStateType now = Instance::gameMgr->GetGameState(); now != state) Enter(now);
        NoteFirsts();
        if (Clock::UnscaledTime() - stateBegan > longestState && RealTime::now() - entered > longestAnswer)
            throw Error("the match stalls in " + NameOf(state));
        const bool isBetweenPitches = IsAnyOf(state, GameStateType::BatterAdmission, GameStateType::Ready2Hit);
        if (state == GameStateType::GameEnd || (pitchesToCome <= 0 && isBetweenPitches)) {
            End();
            return true;
        }
        if (state == GameStateType::Ready2Hit)
            GetReady();
        else if (state == GameStateType::ThrowRelease)
            LetGo();
        else if (state == GameStateType::Throw)
            Swing();
        else if (state == GameStateType::Control && Instance::defenseTeam().isControl())
            TapNode("button_First");
        else if (skips && Clock::FrameCount() % 10 == 0)
            GoOn();
        return false;
    }

    void Report() const {
        const PersonFigures& f = figures;
        std::cout << Format("{0}: {1} at-bats, {2} hits ({3:0.000}), {4} home runs, {5} strikeouts\n", reader->name(),
                            f.atBats, f.hits, float(f.hits) / float(std::max(f.atBats, 1)), f.homeRuns, f.strikeouts)
                  << Format("  {0:0.0} runs a match, {1:0.0} allowed\n", f.scored(), f.allowed())
                  << Format("  {0} swings, {1:0.0} % touched; pulled by {2:0} degrees when early, {3:0} when late\n",
                            f.touched.count, 100 * f.touched(), f.pullWhenEarly(), f.pullWhenLate())
                  << Format("  {0:0.0} s from a taken pitch to the next, {1:0} s a half inning\n", f.afterTakenPitch(),
                            f.halfInning())
                  << Format("  {0:0} s to his first hit, {1:0} s to his first run, {2:0} s a match\n", f.firstHit(),
                            f.firstRun(), f.match());
    }

private:
    using RealTime = std::chrono::steady_clock;
    static constexpr int manyPitches = 10'000;

    static std::optional<int> NumberAfter(const std::vector<std::string>& words, std::string_view key) {
        const auto found = std::ranges::find(words, key);
        return found == words.end() ? std::nullopt : std::optional(std::stoi(*(found + 1)));
    }
    static void TapAt(Vec2 place) { Touches::Move(place), Touches::Press(), Touches::Release(); }
    static void GoOn() { TapAt(Vec2(640, 520) * Screen::scale()); }
    static void TapNode(std::string_view name) {
        if (auto node = Driver::FindVisible(name)) TapAt(node->rect()->WorldBox().center());
    }

    void Enter(GameStateType now) {
        state = now;
        stateBegan = Clock::UnscaledTime();
        entered = RealTime::now();
        Touches::Release();
        if (IsAnyOf(now, GameStateType::ThrowEnd, GameStateType::Control)) HearFault();
        if (now == GameStateType::ChangeInning)
            figures.halfInning.Add(stateBegan - std::exchange(halfBegan, stateBegan));
        if (now == GameStateType::BatterAdmission || now == GameStateType::Control) pitchBegan.reset();
        if (now == GameStateType::ThrowRelease) {
            reader->GetReady();
            pressAt.reset();
            needleAt = 0;
        }
        if (now != GameStateType::Throw || Instance::gameMgr->isSimulationGame()) return;
        if (pitchBegan) figures.afterTakenPitch.Add(stateBegan - *pitchBegan);
        pitchBegan = stateBegan;
        reader->GetReady();
        pressAt.reset();
        marks = PitchMarks::Find();
        --pitchesToCome;
    }

    // How long he waits for his first joys.
    void NoteFirsts() {
        const GameScoreboard& board = Instance::gameInfo().gameScore;
        const BaseRecord& line = Instance::gameMgr->awayTeam->isMyTeam() ? board.awayRecord : board.homeRecord;
        const double played = Clock::UnscaledTime() - matchBegan;
        if (line.hits > 0 && !hasHit) {
            hasHit = true;
            figures.firstHit.Add(played);
        }
        if (line.runs > 0 && !hasScored) {
            hasScored = true;
            figures.firstRun.Add(played);
        }
    }

    void HearFault() {
        if (auto fault = Driver::FindVisible("SwingFault")) reader->Hear(fault->Get<Text>()->GetText());
    }

    void GetReady() {
        if (Instance::defenseTeam().isControl()) {
            TapNode(Format("toggle_PitchType_{0}", Random::Stream("person").Int(1, 9)));
            if (isWild) Serve({0, 2});
        }
        Touches::PressSecond();
    }

    // A needle he stops as it comes back to the middle.
    void LetGo() {
        const auto needle = Driver::FindVisible("Needle");
        if (!needle) return void(Touches::PressSecond());
        const float before = std::exchange(needleAt, std::asin(needle->Rotation().z));
        if (std::abs(needleAt) < std::abs(before) || needleAt * before < 0)
            pressAt = Clock::GameTime() + needleAt / (before - needleAt) * Clock::Delta() + reader->error();
        Press();
    }

    // His finger comes down between two pictures.
    bool Press() {
        const double sinceThen = pressAt ? Seen::AtTouch() - *pressAt : -1;
        if (sinceThen < 0) return false;
        pressAt.reset();
        Seen::touchedAt = Clock::RealTime() - sinceThen / Clock::TimeScale();
        Touches::PressSecond();
        Seen::touchedAt.reset();
        return true;
    }

    // Where there is a stick, it drags the bat's mark to where he expects the pitch.
    void Aim() const {
        constexpr float eagerness = 0.25f;  // of the way in each frame
        if (!marks.stick || !marks.bat) return;
        if (!Touches::pointer().isDown) Touches::Move(marks.stick->rect()->WorldBox().center()), Touches::Press();
        const Vec2 gap = GameUtil::GameWorldToScreen({reader->aim(), 0}) - Vec2(marks.bat->rect()->WorldPosition());
        Touches::Move(Touches::pointer().position + gap * eagerness);
    }

    // By the pictures that he has seen
    void Swing() {
        const GameInfo& game = Instance::gameInfo();
        if (!Instance::attackTeam().isControl()) return;
        if (!pressAt) pressAt = reader->Look(marks.Read(), Clock::GameTime());
        Aim();
        const bool isLeft = Instance::attackTeam().curBatter()->isLeftHand;
        if (!Press()) return;
        pitchBegan.reset();
        figures.touched.Add(game.hitInfo().active);
        if (!game.hitInfo().active || game.isFoul()) return;
        (reader->error() < 0 ? figures.pullWhenEarly : figures.pullWhenLate)
            .Add(game.hitInfo().LRValue * (isLeft ? 1 : -1));
    }

    void End() {
        figures.match.Add(Clock::UnscaledTime() - matchBegan);
        const int before = figures.hits;
        CountRecords();
        if (const int hits = figures.hits - before; hits < wantedHits)
            throw Error(Format("he has hit safely {0} times in place of {1}", hits, wantedHits));
    }

    void CountRecords() {
        const GameManager& match = *Instance::gameMgr;
        const GameScoreboard& board = match.gameInfo->gameScore;
        const bool isAway = match.awayTeam->isMyTeam();
        figures.scored.Add((isAway ? board.awayRecord : board.homeRecord).runs);
        figures.allowed.Add((isAway ? board.homeRecord : board.awayRecord).runs);
        for (auto& player : (isAway ? match.awayTeam : match.homeTeam)->players) {
            const BatterRecord* record = player->batterRec();
            if (!record) continue;
            figures.atBats += record->AB();
            figures.hits += record->HIT();
            figures.homeRuns += record->GetRecord(BatterRecordType::Homerun);
            figures.strikeouts += record->GetRecord(BatterRecordType::StrikeOut);
        }
    }

    std::optional<PitchReader> reader;
    PitchMarks marks;
    bool skips = false;   // what can be skipped
    bool isWild = false;  // he throws nothing but balls
    int pitchesToCome = manyPitches, wantedHits = 0;
    GameStateType state = GameStateType::None;
    double stateBegan = 0, halfBegan = 0, matchBegan = 0;
    bool hasHit = false, hasScored = false;  // in this match
    RealTime::time_point entered;            // this state
    std::optional<double> pressAt;           // in game time, as the pictures show it
    float needleAt = 0;                      // in the last picture: 0 is the middle
    std::optional<double> pitchBegan;        // while the last pitch was a taken one
    PersonFigures figures;
};

ScriptedPerson scriptedPerson;

bool PlayAsPerson(const std::vector<std::string>& words, float waited) {
    if (waited == 0) scriptedPerson.Begin(words);
    return scriptedPerson.Play();
}

bool ReportPerson(const std::vector<std::string>&, float) {
    scriptedPerson.Report();
    return true;
}

const bool hasPersonCommands =
    Driver::AddCommand("person", PlayAsPerson) && Driver::AddCommand("figures", ReportPerson);
}  // namespace
}  // namespace Match
