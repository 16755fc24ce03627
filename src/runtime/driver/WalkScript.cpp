/*
 * Turns a walk's files into one flat list of commands. A `do` puts the other file's commands in
 * its own place, while `until` and `while` also set a question before them and an `again` after
 * them, tied together by indexes into the list. A file named in a script is looked for beside that
 * script.
 */
#include "runtime/driver/WalkScript.h"

#include <charconv>
#include <filesystem>
#include <fstream>
#include <iomanip>
#include <sstream>

#include "runtime/base/Error.h"

static std::vector<std::string> SplitWords(const std::string& line) {
    std::vector<std::string> words;
    std::istringstream in(line);
    while (in >> std::ws && in.peek() != EOF) {
        std::string word;
        // Quotes keep the spaces within a word, and "" gives an empty one.
        if (in.peek() == '"')
            in >> std::quoted(word);
        else
            in >> word;
        words.push_back(word);
    }
    return words;
}

const std::string& WalkScript::Word(const std::vector<std::string>& words, size_t index) {
    if (index >= words.size()) throw Error("a word is missing");
    return words[index];
}

float WalkScript::Number(const std::string& text) {
    float value = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // The whole text must be used up: "12x" stops at the x and is refused.
    if (error != std::errc() || end != text.data() + text.size()) throw Error("'" + text + "' is no number");
    return value;
}

void WalkScript::Read(const std::string& path) {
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
void WalkScript::ReadRounds(const Command& asks, const std::string& path) {
    // An index, not a reference: Read adds to the vector and may move it. With the question at 4
    // and three commands in the file, `again` lands at 8 and leads to 4, and the question's next
    // is 9, just past the loop.
    const size_t question = commands.size();
    commands.push_back(asks);
    Read(path);
    commands.push_back({asks.place, "again", {}, question});
    commands[question].next = commands.size();
}
