#include "runtime/driver/Driver.h"

#include <iostream>

#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"
#include "runtime/base/Log.h"
#include "runtime/driver/ShownClasses.h"

static std::map<std::string, Driver::OwnCommand>& OwnCommands() {
    static std::map<std::string, Driver::OwnCommand> known;
    return known;
}

bool Driver::AddCommand(const std::string& name, OwnCommand command) {
    return OwnCommands().emplace(name, command).second;
}

Driver::Way Driver::WayOf(std::string_view name) {
    static const std::map<std::string_view, Way> ways{{"tap", &Driver::Tap},
                                                      {"click", &Driver::Click},
                                                      {"hold", &Driver::Hold},
                                                      {"release", &Driver::Release},
                                                      {"move", &Driver::Move},
                                                      {"drag", &Driver::Drag},
                                                      {"wheel", &Driver::Wheel},
                                                      {"second", &Driver::UseSecondFinger},
                                                      {"type", &Driver::Type},
                                                      {"key", &Driver::PressKey},
                                                      {"wait", &Driver::Wait},
                                                      {"expect", &Driver::Expect},
                                                      {"absent", &Driver::ExpectAbsent},
                                                      {"gone", &Driver::ExpectGone},
                                                      {"end", &Driver::ExpectEnd},
                                                      {"shot", &Driver::Shoot},
                                                      {"dump", &Driver::PrintDump},
                                                      {"step", &Driver::LetTimePass},
                                                      {"allow", &Driver::AllowErrors}};
    auto way = ways.find(name);
    return way == ways.end() ? nullptr : way->second;
}

Driver::Outcome Driver::Run(const Command& command) {
    if (const Way way = WayOf(command.name)) return (this->*way)(command);
    auto own = OwnCommands().find(command.name);
    if (own == OwnCommands().end()) throw Error("there is no such command");
    return own->second(command.words, float(Clock::UnscaledTime() - since)) ? Outcome::Done : Outcome::Again;
}

// False for a command that leads nowhere else.
bool Driver::GoElsewhere(Command& command) {
    constexpr int mostRounds = 12;
    if (command.name == "until" || command.name == "while") {
        const bool isThere = IsTextVisible(command.word(0)) || FindVisible(command.word(0));
        if (isThere == (command.name == "until")) {
            at = command.next;
            command.rounds = 0;  // it may be asked again, within another round
        } else if (++command.rounds > mostRounds) {
            throw Error("many rounds have changed nothing");
        } else {
            ++at;
        }
        return true;
    }
    if (command.name != "again") return false;
    at = command.next;
    return true;
}

void Driver::TellPlayed() {
    constexpr double often = 1;
    const double passed = Clock::UnscaledTime() - toldTime;
    if (!Clock::isDrivenByFrames() || passed < often) return;
    toldTime += passed;
    onPlayed(passed);
}

bool Driver::Next() {
    ShownClasses::Note();
    TellPlayed();
    while (at < commands.size()) {
        Command& command = commands[at];
        if (since < 0) since = Clock::UnscaledTime();
        try {
            if (GoElsewhere(command)) continue;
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

// The screen fills many lines: what has failed comes after them.
void Driver::Fail(const Command& command, const std::string& why) {
    failed = true;
    std::cerr << "On the screen is\n" << Dump() << command.place << ": " << command.name;
    for (auto& word : command.words) std::cerr << " \"" << word << "\"";
    std::cerr << ": " << why << std::endl;
}

Driver::Outcome Driver::WaitFor(bool isThere, float seconds, const std::string& otherwise) {
    if (isThere) return Outcome::Done;
    if (Clock::UnscaledTime() - since > seconds) throw Error(otherwise);
    return Outcome::Again;
}

Driver::Outcome Driver::LetTimePass(const Command& command) {
    return Clock::UnscaledTime() - since < command.number(0) ? Outcome::Again : Outcome::Done;
}

Driver::Outcome Driver::AllowErrors(const Command& command) {
    if (command.word(0) != "errors") throw Error("only errors can be allowed");
    allowsErrors = true;
    return Outcome::Done;
}
