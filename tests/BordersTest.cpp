#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>
#include <regex>

// Who may know whom. A header that crosses one of these borders belongs elsewhere.
namespace {
using testing::IsEmpty;

// The floors of src/, from the ground up. An area includes only itself and what lies below, so no circle of includes
// runs through two of them. The names of texts are made from the tables. What a floor has to tell those above it, they
// follow: see Signal.
const std::vector<std::string> floors = {
    "texts", "runtime",  "foundation", "engine", "cards", "account", "net",      "facts", "protocol", "presentation",
    "ui",    "platform", "cardviews",  "match",  "club",  "modes",   "missions", "lobby", "startup",  "gallery"};

struct Border {
    const char* folder;
    const char* mayInclude;  // of our own headers
};
const Border borders[] = {
    // The ball game neither draws, nor sounds, nor opens screens: what it tells them goes through interfaces.
    {"src/engine", "(engine|foundation|runtime/(?!draw|ui|world|text|sound|video|driver)[a-z]+)/.*"},
    // The service shares frames, packets, ids and table rows with the game. What both compute stands in a …Rules.h.
    // It shares the card itself and the lineup too, so that ratings are summed up and places swapped in one way only,
    // what a record counts, and the words of the ball game.
    {"service",
     "(runtime|service|texts|net/wire|protocol/packets|foundation/tables)/.*|.*(TBL|Tables|Types?|Kind|Rules|Odds)\\.h|"
     "cards/(PlayerBase|PlayerBaseList|PlayerFactory|Roster|rules/CardChoice|utility/StatUtility|club/"
     "(MyClubInfo|Development))\\.h|"
     "cards/records/(Batter|Pitcher)Record\\.h|engine/core/EngineTypes\\.h|foundation/config/ServerConfig\\.h|"
     "facts/(today/PlayerLines|mail/SpecialMail)\\.h"},
    // It serves any topic and knows none. What one does by itself is an Ongoing.
    {"service/server", "service/server/.*|(?!service/).*"},
};

template <class See>
void SeeLines(const std::string& folder, See see) {
    for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        std::ifstream file(entry.path());
        for (std::string line; entry.is_regular_file() && std::getline(file, line);) see(entry.path().string(), line);
    }
}

// Each header of our own that is included below the folder, though it may not be.
template <class MayInclude>
std::vector<std::string> Trespasses(const std::string& folder, MayInclude mayInclude) {
    static const std::regex include("^#include \"([^\"]+)\"");
    std::vector<std::string> found;
    SeeLines(folder, [&](const std::string& path, const std::string& line) {
        std::smatch match;
        if (std::regex_search(line, match, include) && !mayInclude(match.str(1)))
            found.push_back(path + " includes " + match.str(1));
    });
    return found;
}

size_t FloorOf(const std::string& path) {
    return size_t(std::ranges::find(floors, path.substr(0, path.find('/'))) - floors.begin());
}
}  // namespace

TEST(Borders, NoFloorKnowsOfThoseAboveIt) {
    for (auto& area : std::filesystem::directory_iterator("src")) {
        if (!area.is_directory()) continue;
        const size_t floor = FloorOf(area.path().filename());
        EXPECT_LT(floor, floors.size()) << area.path() << " has no floor";
        EXPECT_THAT(Trespasses(area.path(), [&](const std::string& header) { return FloorOf(header) <= floor; }),
                    IsEmpty());
    }
}

TEST(Borders, DataKnowsNoPictures) {
    const std::regex shown("runtime/(draw|ui|world|text|sound|video|driver)/.*");
    for (auto area : {"foundation", "cards", "account", "net", "facts", "protocol"})
        EXPECT_THAT(Trespasses(std::string("src/") + area,
                               [&](const std::string& header) { return !std::regex_match(header, shown); }),
                    IsEmpty());
}

TEST(Borders, AreKept) {
    for (const Border& border : borders) {
        const std::regex allowed(border.mayInclude);
        EXPECT_THAT(
            Trespasses(border.folder, [&](const std::string& header) { return std::regex_match(header, allowed); }),
            IsEmpty());
    }
}

// What an answer brings becomes facts in src/protocol/, which says so. Above it the files `…Answers.cpp` read what is
// said to the player, and a box what nobody else shows. All other screens follow the facts. A match has a talk of its
// own with the service.
TEST(Borders, ScreensOnlyFollowFacts) {
    auto has = [](const std::string& text, std::string_view part) { return text.find(part) != text.npos; };
    for (size_t floor = FloorOf("protocol") + 1; floor < floors.size(); ++floor)
        SeeLines("src/" + floors[floor], [&](const std::string& path, const std::string& line) {
            const bool isMadeUp = has(path, "Gallery") || has(path, "Exhibit");
            EXPECT_TRUE(isMadeUp || !has(line, "hanged.Raise(")) << path << " changes a fact: " << line;
            const bool readsAnswer =
                has(line, "ReadFields<") || has(line, " Net::Answer(") || has(line, " Answer(packet");
            const bool mayRead = floors[floor] == "match" || has(path, "Answer") || has(path, "BoxUI.cpp");
            EXPECT_TRUE(mayRead || !readsAnswer) << path << " reads an answer: " << line;
        });
}
