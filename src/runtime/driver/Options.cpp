#include "runtime/driver/Options.h"

#include <charconv>
#include <cstdio>

namespace {
constexpr const char* help = R"(Rexball 3

  play                     start the game
  play --drive FILE        play through the commands in FILE, and leave with 0 when all held
  play --headless          without a window
       --seed N            the same chances again
       --data DIR          settings, databases and caches go there
       --service HOST:PORT play with that game service instead of starting one
       --listen ADDRESS    let a friend join, who reaches this machine by that address
       --join FILE         play at the friend's who gave you this file
       --speed N           game time runs N times as fast; without a window, no faster than that
       --date SECONDS      the game and its own service begin at that time, counted from 1970
       --scene NAME        start in that scene, to look at it
       --help              this text
)";

template <class T>
bool ReadNumber(const std::string& text, T& value) {
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    return error == std::errc() && end == text.data() + text.size();
}
}  // namespace

std::optional<Options> Options::Read(int count, char** words, int& status) {
    Options options;
    status = 0;
    for (int i = 1; i < count; ++i) {
        std::string word = words[i];
        if (word == "--help") {
            std::fputs(help, stdout);
            return {};
        }
        if (word == "--headless") {
            options.headless = true;
            continue;
        }
        std::string value = i + 1 < count ? words[++i] : "";
        bool fits = !value.empty();
        if (word == "--drive")
            options.driveFile = value;
        else if (word == "--data")
            options.dataFolder = value;
        else if (word == "--scene")
            options.scene = value;
        else if (word == "--service")
            options.service = value;
        else if (word == "--listen")
            options.listen = value;
        else if (word == "--join")
            options.join = value;
        else if (word == "--seed")
            fits = ReadNumber(value, options.seed.emplace());
        else if (word == "--date")
            fits = ReadNumber(value, options.date.emplace());
        else if (word == "--speed")
            fits = ReadNumber(value, options.speed.emplace()) && *options.speed > 0;
        else
            fits = false;
        if (!fits) {
            std::fprintf(stderr, "'%s %s' makes no sense here\n\n%s", word.c_str(), value.c_str(), help);
            status = 2;
            return {};
        }
    }
    return options;
}
