#pragma once
#include <string>
#include <vector>

// What a walk's files say, a command a line, in the order in which it is done.
class WalkScript {
public:
    struct Command {
        std::string place;  // file and line
        std::string name;
        std::vector<std::string> words;
        size_t next = 0;  // of `until`, `while` and `again`: where the walk goes on
        int rounds = 0;

        const std::string& word(size_t index) const { return Word(words, index); }
        float number(size_t index) const { return Number(word(index)); }
    };

    explicit WalkScript(const std::string& path) { Read(path); }

    // Both fail the walk: when the word is missing, and when it is no number.
    static const std::string& Word(const std::vector<std::string>& words, size_t index);
    static float Number(const std::string& text);

    std::vector<Command> commands;

private:
    void Read(const std::string& path);
    void ReadRounds(const Command& asks, const std::string& path);
};
