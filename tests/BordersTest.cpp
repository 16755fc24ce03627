#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>

// Who may know whom. A header that crosses one of these borders belongs elsewhere.
namespace {
struct Border {
    const char* folder;
    const char* mayInclude;  // of our own headers
};
const Border borders[] = {
    // What the game stands on knows nothing of baseball.
    {"src/runtime", "runtime/.*"},
    // The ball game neither draws, nor sounds, nor opens screens: what it tells them goes through interfaces.
    {"src/engine", "(engine|foundation|runtime/(?!draw|ui|world|text|sound|video|driver)[a-z]+)/.*"},
    // The service shares frames, packets, ids and table rows with the game. What both compute stands in a …Rules.h.
    // It shares the card itself and the lineup too, so that ratings are summed up and places swapped in one way only,
    // what a record counts, and the words of the ball game.
    {"service",
     "(runtime|service|net/wire|protocol/packets|foundation/tables)/.*|.*(TBL|Tables|Types?|Kind|Rules|Odds)\\.h|"
     "cards/(PlayerBase|PlayerBaseList|PlayerFactory|Roster|utility/StatUtility|club/(MyClubInfo|Development))\\.h|"
     "cards/records/(Batter|Pitcher)Record\\.h|engine/core/EngineTypes\\.h"},
};

std::vector<std::string> Trespasses(const Border& border) {
    std::vector<std::string> found;
    static const std::regex include("^#include \"([^\"]+)\"");
    const std::regex allowed(border.mayInclude);
    if (!std::filesystem::exists(border.folder)) return found;
    for (auto& entry : std::filesystem::recursive_directory_iterator(border.folder)) {
        std::ifstream file(entry.path());
        std::smatch match;
        for (std::string line; entry.is_regular_file() && std::getline(file, line);)
            if (std::regex_search(line, match, include) && !std::regex_match(match.str(1), allowed))
                found.push_back(entry.path().string() + " includes " + match.str(1));
    }
    return found;
}
}  // namespace

TEST(Borders, AreKept) {
    for (const Border& border : borders) EXPECT_EQ(Trespasses(border), std::vector<std::string>());
}
