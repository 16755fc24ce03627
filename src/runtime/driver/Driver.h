#pragma once
#include <optional>
#include <string>
#include <vector>

#include "runtime/base/Dates.h"
#include "runtime/base/Math.h"
#include "runtime/driver/WalkScript.h"
#include "runtime/object/Action.h"
#include "runtime/object/Ref.h"

class SceneObject;

// Plays the game from a file, a command a line, as a player would: docs/driver.md lists them.
class Driver {
public:
    explicit Driver(const std::string& path) : commands(WalkScript(path).commands) {}

    // What this frame does. False once the commands are through, or one of them didn't hold.
    bool Next();
    // Whether all held, once the game has ended: a game that ends before its walk has failed it.
    bool Finish();

    static DateTime FirstDate() { return DateTime::Of(2026, 5, 12, 12); }  // when every walk begins
    // The walk has moved the date by so much, or set it (none): the game's own service goes along.
    static inline Action<std::optional<TimeSpan>> onDate;
    // So many seconds have gone by in frames, which don't wait for the clock.
    static inline Action<double> onPlayed;

    // A command that knows nothing of the driver. It is called every frame, with the seconds since it began, until it
    // answers true; it fails by an Error.
    using OwnCommand = bool (*)(const std::vector<std::string>& words, float waited);
    static bool AddCommand(const std::string& name, OwnCommand command);

    // A visible node by its name, or by a path of names, as a player could touch it.
    static Ref<SceneObject> FindVisible(std::string_view path);
    static bool IsTextVisible(const std::string& wanted);
    static std::string Dump();  // the visible screen: names and texts as an indented tree

private:
    using Command = WalkScript::Command;
    enum class Outcome { Done, Again };
    using Way = Outcome (Driver::*)(const Command& command);

    static Way WayOf(std::string_view name);  // none for a command of another's
    bool GoElsewhere(Command& command);
    Outcome Run(const Command& command);
    Outcome WaitFor(bool isThere, float patience, const std::string& otherwise);
    void Fail(const Command& command, const std::string& why);
    Outcome LetTimePass(const Command& command);
    Outcome AllowErrors(const Command& command);

    // What hands do
    Outcome Tap(const Command& command);
    Outcome Click(const Command& command);
    Outcome Hold(const Command& command);
    Outcome Release(const Command& command);
    Outcome Move(const Command& command);
    Outcome Drag(const Command& command);
    Outcome Wheel(const Command& command);
    Outcome UseSecondFinger(const Command& command);
    Outcome Type(const Command& command);
    Outcome PressKey(const Command& command);

    // What eyes do
    Outcome Wait(const Command& command);
    Outcome Expect(const Command& command);
    Outcome ExpectAbsent(const Command& command);
    Outcome ExpectGone(const Command& command);
    Outcome ExpectEnd(const Command& command);
    Outcome Shoot(const Command& command);
    Outcome PrintDump(const Command& command);

    void TellPlayed();

    static constexpr float patience = 5;  // seconds of game time that something may take to appear
    static float PatienceOf(const Command& command) { return command.words.size() > 1 ? command.number(1) : patience; }

    std::vector<Command> commands;
    size_t at = 0;
    double since = -1;  // when the present command began
    double toldTime = 0;
    int phase = 0;  // of a command that takes several frames
    bool failed = false;
    bool allowsErrors = false;
};
