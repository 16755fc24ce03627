// What only a walk can do: it changes the date, the window, and how the game runs.
#include <chrono>
#include <iostream>
#include <thread>

#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"
#include "runtime/base/Format.h"
#include "runtime/driver/App.h"
#include "runtime/driver/Driver.h"
#include "runtime/object/Stage.h"
#include "runtime/sound/Mixer.h"
#include "runtime/ui/Screen.h"

namespace {
using Words = std::vector<std::string>;

float NumberAt(const Words& words, size_t index) { return WalkScript::Number(WalkScript::Word(words, index)); }

// One final s is dropped, so "day" and "days" both do: "2" "days" is 2 * 86400 = 172800 seconds.
// Any other unit fails the walk.
TimeSpan SpanOf(const std::string& count, std::string unit) {
    static const std::map<std::string, int> seconds{{"second", 1}, {"minute", 60}, {"hour", 3600}, {"day", 86400}};
    if (unit.ends_with('s')) unit.pop_back();
    if (!seconds.contains(unit)) throw Error("count in seconds, minutes, hours or days");
    return TimeSpan::FromSeconds(double(WalkScript::Number(count)) * seconds.at(unit));
}

DateTime DateOf(const std::string& text) {
    int year, month, day, hour, minute;
    // sscanf is content with one digit where two belong, and with letters after the minutes. So
    // the date is written out again and has to equal the text.
    if (std::sscanf(text.c_str(), "%4d-%2d-%2d %2d:%2d", &year, &month, &day, &hour, &minute) == 5)
        if (auto date = DateTime::Of(year, month, day, hour, minute); date.Text() == text) return date;
    throw Error("that is no date like 2026-05-12 18:30");
}

// "2026-05-12" "18:30", or "+2" "days"
bool ChangeDate(const Words& words, float) {
    // Both words are fetched before the clock is touched, so a missing one leaves the date as it
    // was.
    const std::string &first = WalkScript::Word(words, 0), &second = WalkScript::Word(words, 1);
    // Stays empty when a date is set outright; so onDate can tell a step from a jump.
    std::optional<TimeSpan> by;
    if (first.starts_with('+'))
        Clock::MoveDate(by.emplace(SpanOf(first.substr(1), second)));
    else
        Clock::SetUtcNow(DateOf(first + " " + second).toUtc());
    Driver::onDate(by);
    // True ends the command. All the commands here are done in one go, unlike `roam`, which gives
    // false until its time is up.
    return true;
}

// What a desktop does with a window
bool MoveWindow(const Words& words, float) {
    // These are the stage's signals that WindowEvents sends for the real window, so the game
    // reacts alike while the window itself stays as it is.
    const std::string& what = WalkScript::Word(words, 0);
    if (what == "close")
        Stage::Close();
    else if (what == "minimise")
        Stage::onMinimized()();
    else if (what == "leave" || what == "return")
        Stage::onPaused()(what == "leave");
    else
        throw Error("it can leave, return, minimise and close");
    return true;
}

bool ResizeScreen(const Words& words, float) {
    // Width, then height; fractions are cut off, so 800.9 becomes 800. Both are read before
    // anything is resized.
    Screen::Resize({int(NumberAt(words, 0)), int(NumberAt(words, 1))});
    return true;
}

bool SlowPicturesDown(const Words& words, float) {
    App::SlowDown(NumberAt(words, 0));
    return true;
}

// "out/game.wav", and perhaps words for what alone is heard on it
bool RecordSound(const Words& words, float) {
    if (words.empty()) throw Error("record it where?");
    // The check above also makes begin() + 1 valid. With one word the list of names is empty.
    if (!Mixer::Record(words[0], {words.begin() + 1, words.end()}))
        throw Error("only a game without a sound device is recorded");
    return true;
}

// The machine's time, not the game's: this is for who measures.
const auto began = std::chrono::steady_clock::now();
bool TellTime(const Words& words, float) {
    // Counted from the set-up of this file's statics, not from the start of the walk.
    std::chrono::duration<double> passed = std::chrono::steady_clock::now() - began;
    std::cout << Format("{0:0.000} s  {1}, frame {2}", passed.count(), WalkScript::Word(words, 0), Clock::FrameCount())
              << std::endl;
    return true;
}

// The game stands still while whoever started it changes the world outside.
bool WaitForCue(const Words& words, float) {
    // endl flushes: if the cue stayed in the buffer, the one outside would wait for it while
    // getline waits for the answer.
    std::cout << "cue " << WalkScript::Word(words, 0) << std::endl;
    std::string line;
    // What the line says doesn't matter. A closed input ends the wait as well.
    std::getline(std::cin, line);
    return true;
}

bool RestForReal(const Words& words, float) {
    // Blocks the calling thread in real time, whatever the game's clock or speed says.
    std::this_thread::sleep_for(std::chrono::duration<float>(NumberAt(words, 0)));
    return true;
}

// The variable is there for its initialiser, which registers the commands as the program starts.
// The chain ends at the first AddCommand that gives false, and those after it are not added.
const bool hasWorldCommands = Driver::AddCommand("date", ChangeDate) && Driver::AddCommand("window", MoveWindow) &&
                              Driver::AddCommand("size", ResizeScreen) && Driver::AddCommand("tape", RecordSound) &&
                              Driver::AddCommand("slow", SlowPicturesDown) && Driver::AddCommand("clock", TellTime) &&
                              Driver::AddCommand("cue", WaitForCue) && Driver::AddCommand("rest", RestForReal);
}  // namespace
