#pragma once
#include <optional>
#include <string>
#include <vector>

#include "runtime/base/Dates.h"
#include "runtime/base/Math.h"
#include "runtime/object/Action.h"
#include "runtime/object/Ref.h"

class SceneObject;

// Plays the game from a file, a command a line, as a player would: docs/driver.md lists them.
class Driver {
public:
    explicit Driver(const std::string& path);

    // What this frame does. False once the commands are through, or one of them didn't hold.
    bool Next();
    // Whether all held, once the game has ended: a game that ends before its walk has failed it.
    bool Finish();

    static DateTime FirstDate() { return DateTime::Of(2026, 5, 12, 12); }  // when every walk begins
    // The walk has moved the date by so much, or set it (none): the game's own service goes along.
    static inline Action<std::optional<TimeSpan>> onDate;

    // A command of the game's own. It is called every frame, with the seconds since it began, until it answers true;
    // it fails by an Error.
    using OwnCommand = bool (*)(const std::vector<std::string>& words, float waited);
    static bool AddCommand(const std::string& name, OwnCommand command);

    // A visible node by its name, or by a path of names, as a player could touch it.
    static Ref<SceneObject> FindVisible(std::string_view path);
    static std::string Dump();  // the visible screen: names and texts as an indented tree

private:
    struct Command {
        std::string place;  // file and line
        std::string name;
        std::vector<std::string> words;
        size_t next = 0;  // of `until`, `while` and `again`: where the walk goes on
        int rounds = 0;

        const std::string& word(size_t index) const;  // fails the walk when it is missing
    };
    enum class Outcome { Done, Again };

    void Read(const std::string& path);
    void ReadRounds(const Command& asks, const std::string& path);
    bool HasMoved(Command& command);
    Outcome Run(const Command& command);
    // None when the command is of another kind.
    std::optional<Outcome> Touch(const Command& command);
    std::optional<Outcome> Look(const Command& command);
    std::optional<Outcome> Arrange(const Command& command);
    Outcome Wait(const Command& command, float seconds);
    Outcome Tap(const Command& command);
    Outcome Type(const Command& command);
    Outcome Drag(const Command& command);
    Outcome Shoot(const std::string& path);
    Outcome Click(const Command& command);
    Outcome Wheel(const Command& command);
    static Vec2 PlaceIn(const Command& command);
    Outcome WaitFor(bool isThere, float patience, const std::string& otherwise);
    void Fail(const Command& command, const std::string& why);

    std::vector<Command> commands;
    size_t at = 0;
    double since = -1;  // when the present command began
    int phase = 0;      // of a command that takes several frames
    bool failed = false;
    bool allowsErrors = false;
};
