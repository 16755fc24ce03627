#include <filesystem>
#include <iostream>
#include <sstream>

#include "foundation/tables/AppTables.h"
#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/device/Folders.h"
#include "tools/matches/DerbyDuel.h"
#include "tools/matches/DuelGame.h"
#include "tools/matches/HighlightGame.h"
#include "tools/matches/PlayByPlay.h"
#include "tools/matches/PlayPicture.h"
#include "tools/matches/ReplayedGame.h"
#include "tools/matches/SeenGame.h"
#include "tools/matches/SimulatedSeason.h"

namespace Match {
namespace {
using Words = std::vector<std::string>;

constexpr const char* help =
    R"(The player behind tools/match, which says what all this means. It plays its share of the work on one core:
  games FIRST_SEED COUNT played|seen|statistical|highlights LEVEL|-
  duels FIRST_SEED COUNT LEVEL PERSON CONTROLS MILLISECONDS_LATE PITCH|-
  derby FIRST_SEED COUNT MILLISECONDS_LATE LEAST_FOCUS
  seasons FIRST_SEED COUNT LEVEL POINTS_OF_A_NEW_CLUB|-
  replays FIRST_SEED COUNT
  balls FIRST_SEED
  watch SEED LEVEL|- TURN PICTURE
  play SEED KMH UP SIDE RUNNERS OUTS PICTURE
For balls, each line of its input is one: KMH UP SIDE
)";

// Whether the help has such a command, with no more words than these.
bool isWhole(const Words& words) {
    std::istringstream lines(help);
    for (std::string line; !words.empty() && std::getline(lines, line);)
        if (line.starts_with("  " + words[0] + " ")) return std::ranges::count(line, ' ') <= std::ssize(words) + 1;
    return false;
}

constexpr int testGround = 200004;

Exhibition GameOf(uint64_t seed, const std::string& level = "-") {
    Exhibition game = Exhibition::OfSeed(seed);
    game.isHomeUser = level != "-";
    game.level = game.isHomeUser ? GameLevel(std::stoi(level)) : GameLevel::User;  // no side is made weaker or stronger
    return game;
}

Exhibition AtTestGround(uint64_t seed) {
    Exhibition game = GameOf(seed);
    game.stadiumTID = testGround;
    return game;
}

template <class Game>
void PlayGames(uint64_t first, int count, const std::string& level) {
    for (uint64_t seed = first; seed < first + count; ++seed) {
        Game game(GameOf(seed, level));
        game.PlayToEnd();
        std::cout << game.Json() << '\n';
    }
}

// He is at home in every other game.
void PlayDuels(uint64_t first, int count, GameLevel level, const std::string& person, const std::string& controls,
               float lateness, const std::string& pitch) {
    for (uint64_t seed = first; seed < first + count; ++seed) {
        Exhibition exhibition = Exhibition::OfSeed(seed);
        exhibition.module = PlayModuleType::SinglePlay;
        exhibition.isHomeUser = seed % 2 == 0;
        exhibition.isAwayUser = !exhibition.isHomeUser;
        exhibition.level = level;
        DuelGame game(exhibition, Duelist::Named(person), FromName<BatControls>(controls).value(), lateness);
        if (pitch != "-") game.SetPitch(pitch);
        game.PlayToEnd();
        std::cout << game.Json() << '\n';
    }
}

void PlayReplays(uint64_t first, int count) {
    DataCenter::Inst::replayMgr = MakeShared<DataCenter::ReplayManager>();
    Folders::Use(std::filesystem::temp_directory_path() / "rexball-replays");  // not among the player's own
    ReplayedGame::ShowEveryPlay();
    for (uint64_t seed = first; seed < first + count; ++seed) {
        ReplayedGame game(GameOf(seed));
        game.PlayToEnd();
        for (const std::string& fault : game.Watch()) std::cout << Format("seed {0}, {1}\n", seed, fault);
        std::cout << Format("seed {0}: {1} plays\n", seed, game.plays);
    }
}

void PlayBalls(uint64_t seed) {
    for (BattedBall ball; std::cin >> ball.kmh >> ball.up >> ball.side; ++seed) {
        PlayedGame game(AtTestGround(seed), Standing{.batter = int(seed % 997 % battingOrderCount)});
        const Turn& turn = game.PlayTurn(Script::Hit(ball));
        std::cout << '{' << Format("\"carry\": {0:F1}, \"result\": \"{1}\"", turn.carry, PlayByPlay::Booked(turn))
                  << "}\n";
    }
}

void Watch(const Exhibition& exhibition, int drawnTurn, const std::string& file) {
    PlayedGame game(exhibition);
    PlayPicture picture;
    game.afterStep = [&] {
        if (game.turn().number == drawnTurn) picture.Trace();
    };
    for (bool isNewHalf = true; !game.isOver();) {
        const Turn& turn = game.PlayTurn();
        if (isNewHalf) std::cout << Format("\n{0} of inning {1}\n", NameOf(turn.half), turn.inning);
        std::cout << PlayByPlay::Tell(turn) << '\n';
        if (turn.number == drawnTurn) picture.Save(file, PlayByPlay::Tell(turn));
        isNewHalf = turn.outs >= 3;
        if (isNewHalf || game.isOver())
            std::cout << Format("    Away {0}, home {1}\n", Instance::gameInfo().awayScore(),
                                Instance::gameInfo().homeScore());
    }
}

void PlayOne(uint64_t seed, BattedBall ball, const Standing& standing, const std::string& file) {
    PlayedGame game(AtTestGround(seed), standing);
    PlayPicture picture;
    game.afterStep = [&] { picture.Trace(); };
    const std::string words = PlayByPlay::Tell(game.PlayTurn(Script::Hit(ball)));
    std::cout << words << '\n';
    if (!file.empty()) picture.Save(file, words);
}

void Run(const Words& words) {
    const std::string& command = words[0];
    const uint64_t seed = std::stoull(words.at(1));
    auto whole = [&](size_t i) { return std::stoi(words.at(i)); };
    auto real = [&](size_t i) { return std::stof(words.at(i)); };
    AppTables::Initialize();
    if (command == "games" && words.at(3) == "statistical")
        PlayGames<StatisticalGame>(seed, whole(2), words.at(4));
    else if (command == "games" && words.at(3) == "highlights")
        PlayGames<HighlightGame>(seed, whole(2), words.at(4));
    else if (command == "games" && words.at(3) == "seen")
        PlayGames<SeenGame>(seed, whole(2), words.at(4));
    else if (command == "games")
        PlayGames<PlayedGame>(seed, whole(2), words.at(4));
    else if (command == "duels")
        PlayDuels(seed, whole(2), GameLevel(whole(3)), words.at(4), words.at(5), real(6) / 1000, words.at(7));
    else if (command == "derby")
        for (int i = 0; i < whole(2); ++i) std::cout << PlayDerbyTurn(seed + i, real(3) / 1000, real(4)) << '\n';
    else if (command == "seasons")
        for (int i = 0; i < whole(2); ++i)
            std::cout << SimulateSeason(seed + i, whole(3), words.at(4) == "-" ? std::nullopt : std::optional(whole(4)))
                      << '\n';
    else if (command == "replays")
        PlayReplays(seed, whole(2));
    else if (command == "balls")
        PlayBalls(seed);
    else if (command == "watch")
        Watch(GameOf(seed, words.at(2)), whole(3), words.at(4));
    else
        PlayOne(seed, {real(2), real(3), real(4)}, {.runners = words.at(5), .outs = whole(6)}, words.at(7));
}
}  // namespace
}  // namespace Match

int main(int count, char** given) {
    const Match::Words words(given + 1, given + count);
    if (std::ranges::count(words, "--help")) {
        std::cout << Match::help;
        return 0;
    }
    if (!Match::isWhole(words)) {
        std::cerr << Match::help;
        return 2;
    }
    try {
        Match::Run(words);
    } catch (const std::exception& error) {
        Log::Error(error.what());
    }
    return Log::errorCount() > 0;
}
