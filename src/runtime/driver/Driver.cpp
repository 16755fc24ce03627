#include "runtime/driver/Driver.h"

#include <charconv>
#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iomanip>
#include <iostream>
#include <sstream>
#include <thread>

#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/driver/App.h"
#include "runtime/driver/ShownClasses.h"
#include "runtime/object/Stage.h"
#include "runtime/sound/Mixer.h"
#include "runtime/text/TextTag.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/ShowsText.h"
#include "runtime/ui/Touches.h"

namespace {
constexpr float patience = 5;  // seconds of game time that something may take to appear

std::vector<std::string> SplitWords(const std::string& line) {
    std::vector<std::string> words;
    std::istringstream in(line);
    while (in >> std::ws && in.peek() != EOF) {
        std::string word;
        if (in.peek() == '"')
            in >> std::quoted(word);
        else
            in >> word;
        words.push_back(word);
    }
    return words;
}

float Number(const std::string& text) {
    float value = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error != std::errc() || end != text.data() + text.size()) throw Error("'" + text + "' is no number");
    return value;
}

template <class F>
void EachVisible(const SceneObject& from, int depth, F&& visit) {
    if (!from.isShown()) return;
    visit(from, depth);
    for (auto& child : from.children()) EachVisible(*child, depth + 1, visit);
}

std::string TextOf(const SceneObject& object) {
    auto text = object.Get<ShowsText>();
    return text ? text->ShownText() : "";
}

// As a player reads it: "<b>Ball</b> four" is "Ball four".
std::string WithoutTags(std::string text) {
    std::vector<TextTag> tags;
    TextTag::FindAll(text, tags);
    for (auto tag = tags.rbegin(); tag != tags.rend(); ++tag)
        if (tag->paired) text.erase(tag->start, tag->end - tag->start);
    return text;
}

bool IsTextVisible(const std::string& wanted) {
    bool found = false;
    auto look = [&](const SceneObject& object, int) {
        found = found || WithoutTags(TextOf(object)).find(wanted) != std::string::npos;
    };
    EachVisible(Stage::Kept(), 0, look);
    EachVisible(Stage::Scene(), 0, look);
    return found;
}

// A walk asks everything on the screen for its name, each frame.
bool IsNamed(const SceneObject& object, std::string_view name) {
    const std::string_view own = object.name;
    return own.starts_with(name) && (own.size() == name.size() || own.substr(name.size()) == "(Clone)");
}

// "Popup/button_Ok" fits every button_Ok that has a Popup somewhere above it.
bool FitsPath(const SceneObject& object, std::string_view path) {
    size_t slash = path.rfind('/');
    std::string_view name = slash == path.npos ? path : path.substr(slash + 1);
    if (!IsNamed(object, name)) return false;
    if (slash == path.npos) return true;
    for (const SceneObject* above = object.parent(); above; above = above->parent())
        if (FitsPath(*above, path.substr(0, slash))) return true;
    return false;
}

// The machine's time, not the game's: this is for who measures.
const auto began = std::chrono::steady_clock::now();
void TellTime(const std::string& what) {
    std::chrono::duration<double> passed = std::chrono::steady_clock::now() - began;
    std::cout << Format("{0:0.000} s  {1}, frame {2}", passed.count(), what, Clock::FrameCount()) << std::endl;
}

TimeSpan SpanOf(float count, std::string unit) {
    static const std::map<std::string, int> seconds{{"second", 1}, {"minute", 60}, {"hour", 3600}, {"day", 86400}};
    if (unit.ends_with('s')) unit.pop_back();
    if (!seconds.contains(unit)) throw Error("count in seconds, minutes, hours or days");
    return TimeSpan::FromSeconds(double(count) * seconds.at(unit));
}

DateTime DateOf(const std::string& text) {
    int year, month, day, hour, minute;
    if (std::sscanf(text.c_str(), "%4d-%2d-%2d %2d:%2d", &year, &month, &day, &hour, &minute) == 5)
        if (auto date = DateTime::Of(year, month, day, hour, minute); date.Text() == text) return date;
    throw Error("that is no date like 2026-05-12 18:30");
}

// "2026-05-12" "18:30", or "+2" "days"
void ChangeDate(const std::string& first, const std::string& second) {
    std::optional<TimeSpan> by;
    if (first.starts_with('+'))
        Clock::MoveDate(by.emplace(SpanOf(Number(first.substr(1)), second)));
    else
        Clock::SetUtcNow(DateOf(first + " " + second).toUtc());
    Driver::onDate(by);
}

// What a desktop does with a window
void MoveWindow(const std::string& what) {
    if (what == "close") return Stage::Close();
    if (what == "minimise") return Stage::onMinimized()();
    if (what != "leave" && what != "return") throw Error("it can leave, return, minimise and close");
    Stage::onPaused()(what == "leave");
}

// REXBALL_SIZES="1920x1080 1024x768": what else each picture is taken in. tools/sheets asks for it.
const std::vector<IntPair>& OtherSizes() {
    static const std::vector<IntPair> sizes = [] {
        std::vector<IntPair> read;
        const char* wanted = std::getenv("REXBALL_SIZES");
        std::istringstream in(wanted ? wanted : "");
        char times;
        for (IntPair size; in >> size.x >> times >> size.y;) read.push_back(size);
        return read;
    }();
    return sizes;
}

std::string NameIn(IntPair size, const std::string& path) {
    const std::filesystem::path picture = path;
    return picture.parent_path() / Format("{0}@{1}x{2}.png", picture.stem().string(), size.x, size.y);
}

// "out/game.wav", and perhaps words for what alone is heard on it
void RecordSound(std::vector<std::string> words) {
    if (words.empty()) throw Error("record it where?");
    const std::string path = words.front();
    words.erase(words.begin());
    if (!Mixer::Record(path, std::move(words))) throw Error("only a game without a sound device is recorded");
}

// The game stands still while whoever started it changes the world outside.
void WaitForCue(const std::string& name) {
    std::cout << "cue " << name << std::endl;
    std::string line;
    std::getline(std::cin, line);
}
}  // namespace

Driver::Driver(const std::string& path) { Read(path); }

void Driver::Read(const std::string& path) {
    std::ifstream file(path);
    if (!file) throw Error("there is no " + path);
    std::string line;
    for (int number = 1; std::getline(file, line); ++number) {
        auto words = SplitWords(line);
        if (words.empty() || words[0].starts_with('#')) continue;
        std::string name = words[0];
        words.erase(words.begin());
        auto beside = [&](const std::string& other) { return std::filesystem::path(path).replace_filename(other); };
        const std::string place = path + ":" + std::to_string(number);
        if (name == "do" && !words.empty())
            Read(beside(words[0]));
        else if ((name == "until" || name == "while") && words.size() > 1)
            ReadRounds({place, name, words}, beside(words[1]));
        else
            commands.push_back({place, name, words});
    }
}

// The commands of that file between the question and the way back to it.
void Driver::ReadRounds(const Command& asks, const std::string& path) {
    const size_t question = commands.size();
    commands.push_back(asks);
    Read(path);
    commands.push_back({asks.place, "again", {}, question});
    commands[question].next = commands.size();
}

// Whether it only led elsewhere.
bool Driver::HasMoved(Command& command) {
    constexpr int mostRounds = 12;
    if (command.name == "until" || command.name == "while") {
        const bool isThere = IsTextVisible(command.words[0]) || FindVisible(command.words[0]);
        if (isThere == (command.name == "until"))
            at = command.next, command.rounds = 0;  // it may be asked again, within another round
        else if (++command.rounds > mostRounds)
            throw Error("many rounds have changed nothing");
        else
            ++at;
        return true;
    }
    if (command.name != "again") return false;
    at = command.next;
    return true;
}

Ref<SceneObject> Driver::FindVisible(std::string_view path) {
    Ref<SceneObject> found;
    auto look = [&](const SceneObject& object, int) {
        // Of several the last one lies on top.
        if (FitsPath(object, path)) found = const_cast<SceneObject*>(&object);
    };
    EachVisible(Stage::Scene(), 0, look);
    EachVisible(Stage::Kept(), 0, look);
    return found;
}

std::string Driver::Dump() {
    std::string text;
    auto write = [&](const SceneObject& object, int depth) {
        text += std::string(size_t(depth) * 2, ' ') + object.name;
        if (auto shown = TextOf(object); !shown.empty()) text += ": \"" + shown + "\"";
        text += '\n';
    };
    EachVisible(Stage::Kept(), 0, write);
    EachVisible(Stage::Scene(), 0, write);
    return text;
}

bool Driver::Next() {
    ShownClasses::Note();
    while (at < commands.size()) {
        Command& command = commands[at];
        if (since < 0) since = Clock::UnscaledTime();
        try {
            if (HasMoved(command)) continue;
            Outcome outcome = Run(command);
            if (Log::errorCount() && !allowsErrors) throw Error("the game has logged an error");
            if (outcome == Outcome::Again) return true;
        } catch (const std::exception& error) {
            Fail(command, error.what());
            return false;
        }
        ++at;
        since = -1;
        phase = 0;
    }
    return false;
}

bool Driver::Finish() {
    if (failed || at == commands.size()) return !failed;
    bool mayEnd = commands.back().name == "end" && at + 2 >= commands.size();  // the tap before it may be under way
    mayEnd |= commands[at].name == "roam";                                     // who touches everything also leaves
    if (!mayEnd) Fail(commands[at], "the game has ended");
    return mayEnd;
}

void Driver::Fail(const Command& command, const std::string& why) {
    failed = true;
    std::cerr << command.place << ": " << command.name;
    for (auto& word : command.words) std::cerr << " \"" << word << "\"";
    std::cerr << ": " << why << "\nOn the screen is\n" << Dump();
}

Driver::Outcome Driver::WaitFor(bool isThere, float seconds, const std::string& otherwise) {
    if (isThere) return Outcome::Done;
    if (Clock::UnscaledTime() - since > seconds) throw Error(otherwise);
    return Outcome::Again;
}

static std::map<std::string, Driver::OwnCommand>& OwnCommands() {
    static std::map<std::string, Driver::OwnCommand> known;
    return known;
}

bool Driver::AddCommand(const std::string& name, OwnCommand command) {
    return OwnCommands().emplace(name, command).second;
}

const std::string& Driver::Command::word(size_t index) const {
    if (index >= words.size()) throw Error("a word is missing");
    return words[index];
}

Driver::Outcome Driver::Run(const Command& command) {
    if (auto own = OwnCommands().find(command.name); own != OwnCommands().end())
        return own->second(command.words, float(Clock::UnscaledTime() - since)) ? Outcome::Done : Outcome::Again;
    for (auto run : {&Driver::Touch, &Driver::Look, &Driver::Arrange})
        if (auto outcome = (this->*run)(command)) return *outcome;
    throw Error("there is no such command");
}

// What hands do
std::optional<Driver::Outcome> Driver::Touch(const Command& command) {
    if (command.name == "tap") return Tap(command);
    if (command.name == "click") return Click(command);
    if (command.name == "hold") return phase ? Outcome::Done : Tap(command);
    if (command.name == "release") return phase++ ? Outcome::Done : (Touches::Release(), Outcome::Again);
    if (command.name == "move") {
        if (phase++) return Outcome::Done;
        return Touches::Move(Touches::pointer().position + PlaceIn(command)), Outcome::Again;
    }
    if (command.name == "wheel") return Wheel(command);
    if (command.name == "drag") return Drag(command);
    if (command.name == "second") {
        const std::string& way = command.word(0);
        if (way != "up" && !Touches::PressSecond()) return WaitFor(false, patience, "nothing takes that finger");
        if (way != "down") Touches::ReleaseSecond();
        return Outcome::Done;
    }
    if (command.name == "type") return Type(command);
    if (command.name == "window") return MoveWindow(command.word(0)), Outcome::Done;
    if (command.name == "key") {
        // One frame for each key, so that the game sees it once.
        if (phase++) return Outcome::Done;
        return Touches::Key(command.word(0) == "back" ? "Escape" : command.word(0)), Outcome::Again;
    }
    return {};
}

// What eyes do
std::optional<Driver::Outcome> Driver::Look(const Command& command) {
    auto seconds = [&] { return command.words.size() > 1 ? Number(command.words[1]) : patience; };
    if (command.name == "wait") return Wait(command, seconds());
    if (command.name == "expect") return WaitFor(IsTextVisible(command.word(0)), seconds(), "that text is nowhere");
    if (command.name == "absent")
        return WaitFor(!IsTextVisible(command.word(0)), seconds(), "that text is still there");
    if (command.name == "gone") return WaitFor(!FindVisible(command.word(0)), seconds(), "it is still there");
    if (command.name == "end") return WaitFor(false, patience, "the game goes on");
    if (command.name == "shot") return Shoot(command.word(0));
    if (command.name == "dump") return std::cout << Dump() << std::flush, Outcome::Done;
    return {};
}

// What only a walk can do
std::optional<Driver::Outcome> Driver::Arrange(const Command& command) {
    if (command.name == "allow" && command.word(0) == "errors") return allowsErrors = true, Outcome::Done;
    if (command.name == "step")
        return Clock::UnscaledTime() - since < Number(command.word(0)) ? Outcome::Again : Outcome::Done;
    if (command.name == "size") {
        Screen::Resize({int(Number(command.word(0))), int(Number(command.word(1)))});
        return Outcome::Done;
    }
    if (command.name == "slow") return App::SlowDown(Number(command.word(0))), Outcome::Done;
    if (command.name == "tape") return RecordSound(command.words), Outcome::Done;
    if (command.name == "clock") return TellTime(command.word(0)), Outcome::Done;
    if (command.name == "date") return ChangeDate(command.word(0), command.word(1)), Outcome::Done;
    if (command.name == "cue") return WaitForCue(command.word(0)), Outcome::Done;
    if (command.name == "rest")
        return std::this_thread::sleep_for(std::chrono::duration<float>(Number(command.word(0)))), Outcome::Done;
    return {};
}

// The two numbers of a command, in the pixels of the screen.
Vec2 Driver::PlaceIn(const Command& command) {
    return Vec2(Number(command.word(0)), Number(command.word(1))) * Screen::scale();
}

// In the size of the screen, and then in each of the others: a frame after the change all has found its place.
Driver::Outcome Driver::Shoot(const std::string& path) {
    static IntPair usual;
    const auto& others = OtherSizes();
    const size_t taken = phase++;
    if (taken > others.size()) return Outcome::Done;
    if (taken == 0) usual = Screen::size();
    App::SavePicture(taken == 0 ? path : NameIn(Screen::size(), path));
    if (others.empty()) return Outcome::Done;
    Screen::Resize(taken == others.size() ? usual : others[taken]);
    return Outcome::Again;
}

Driver::Outcome Driver::Click(const Command& command) {
    if (phase > 0) return Tap(command);
    Touches::Move(PlaceIn(command));
    return Touches::Press(), ++phase, Outcome::Again;
}

Driver::Outcome Driver::Wheel(const Command& command) {
    const int notches = int(Number(command.word(1)));
    if (phase == std::abs(notches)) return Outcome::Done;
    auto list = FindVisible(command.word(0));
    if (!list || !list->rect()) return WaitFor(false, patience, "it isn't on the screen");
    Touches::Move(list->rect()->WorldBox().center());
    return Touches::Wheel({0, notches > 0 ? -1 : 1}), ++phase, Outcome::Again;
}

Driver::Outcome Driver::Wait(const Command& command, float seconds) {
    if (command.words.empty()) throw Error("wait for what?");
    const std::string& name = command.words[0];
    return WaitFor(Stage::SceneName() == name || FindVisible(name), seconds, "it didn't come");
}

// Presses where a finger would: in the middle of the node, on whatever lies on top there.
Driver::Outcome Driver::Tap(const Command& command) {
    if (command.words.empty()) throw Error("tap what?");
    if (phase == 1) {
        Touches::Release();
        return ++phase, Outcome::Again;
    }
    if (phase == 2) return Outcome::Done;
    auto target = FindVisible(command.words[0]);
    if (!target || !target->rect()) return WaitFor(false, patience, "it isn't on the screen");
    Vec2 middle = target->rect()->WorldBox().center();
    auto onTop = Screen::At(middle);
    bool reached = false;
    for (const SceneObject* at = onTop.get(); at; at = at->parent()) reached = reached || at == target.get();
    if (auto list = target->GetAbove<ScrollRect>(); list && !reached) list->ShowChild(*target->rect());
    if (!reached) return WaitFor(false, patience, onTop ? onTop->Path() + " covers it" : "a touch doesn't reach it");
    Touches::Move(middle);
    Touches::Press();
    ++phase;
    return Outcome::Again;
}

Driver::Outcome Driver::Type(const Command& command) {
    if (command.words.size() < 2) throw Error("type where, and what?");
    if (phase < 3) {
        Outcome outcome = Tap(command);
        if (outcome == Outcome::Again) return outcome;
        phase = 3;
    }
    Touches::Text(command.words[1]);
    return Outcome::Done;
}

// From the middle of the node, over a few frames, as a swipe does.
Driver::Outcome Driver::Drag(const Command& command) {
    constexpr int frames = 12;
    if (command.words.size() < 3) throw Error("drag what, and how far right and up?");
    if (phase == 0) {
        auto target = FindVisible(command.words[0]);
        if (!target || !target->rect()) return WaitFor(false, patience, "it isn't on the screen");
        Touches::Move(target->rect()->WorldBox().center());
        Touches::Press();
    } else if (phase <= frames) {
        Touches::Move(Touches::pointer().position +
                      Vec2(Number(command.words[1]), Number(command.words[2])) / float(frames));
    } else if (phase == frames + 1) {
        Touches::Release();
    } else {
        return Outcome::Done;
    }
    return ++phase, Outcome::Again;
}
