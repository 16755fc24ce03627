// What walks can say about matches: docs/driver.md.
#include <filesystem>

#include "facts/match/GameData.h"
#include "facts/match/GameSituation.h"
#include "foundation/app/AppData.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/Exhibition.h"
#include "match/data/GameInfo.h"
#include "match/data/Standing.h"
#include "match/derby/DerbyTrial.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/GameLoadingPageUI.h"
#include "runtime/base/Files.h"
#include "runtime/driver/Driver.h"
#include "ui/MainUI.h"
#include "ui/app/AppMaster.h"
#include "ui/app/AppScene.h"

namespace Match {
namespace {
using Words = std::vector<std::string>;

// The words after a key, as in "outs 2".
class MatchWords {
public:
    explicit MatchWords(const Words& words) : words(words) {}

    bool Has(std::string_view key) const { return std::ranges::count(words, key) > 0; }
    std::string Text(std::string_view key, size_t skip = 0) const {
        // A missing key gives the end of the words, so the index lies past the last one and the
        // text is empty. In "count 3 2" the key with skip 0 gives 3, and with skip 1 gives 2.
        const auto at = size_t(std::ranges::find(words, key) - words.begin()) + 1 + skip;
        return at < words.size() ? words[at] : "";
    }
    // The usual value stands in only for a missing key; a key without a number after it makes stoi
    // throw.
    int Number(std::string_view key, int usual = 0, size_t skip = 0) const {
        return Has(key) ? std::stoi(Text(key, skip)) : usual;
    }

private:
    // Only a reference, so the words must outlive this object.
    const Words& words;
};

// The first word is the seed and must be a number; the others are looked up by key, so their order
// is free. "42 play home inning 7 bottom outs 2" is a match of seed 42 that the home user takes up
// in the bottom of the seventh with two out.
Shared<DataManager> DescribeMatch(const Words& words) {
    using enum PlayModuleType;
    const MatchWords said(words);
    // A derby takes nothing but the seed; the other words are ignored.
    if (said.Has("derby")) return DescribeDerbyTrial(std::stoull(words.at(0)));
    Exhibition exhibition = Exhibition::OfSeed(std::stoull(words.at(0)));
    // play wins over auto when both are said; with neither the match is only viewed.
    exhibition.module = said.Has("play") ? SinglePlay : said.Has("auto") ? SingleSimulation : SingleView;
    exhibition.isHomeUser = said.Has("home");
    exhibition.isAwayUser = said.Has("away");
    exhibition.level = GameLevel(said.Number("level", +GameLevel::Normal));
    auto data = exhibition.Describe();
    // What isn't said keeps the value that the exhibition chose.
    data->setInfo.timeTID = said.Number("time", data->setInfo.timeTID);
    data->setInfo.weatherTID = said.Number("weather", data->setInfo.weatherTID);
    if (said.Has("bats")) data->setInfo.playStyle = PlayStyle::Attack;
    // Without an inning the match starts from its beginning, and outs, count, score and on have no
    // effect.
    if (!said.Has("inning")) return data;

    Standing standing;
    standing.inning = said.Number("inning");
    standing.half = said.Has("bottom") ? InningType::Bottom : InningType::Top;
    standing.outs = said.Number("outs");
    // Balls come before strikes and the visitors' runs before the home team's: "count 3 2 score 4
    // 1" is three balls and two strikes with the visitors ahead by 4 to 1.
    standing.balls = said.Number("count");
    standing.strikes = said.Number("count", 0, 1);
    standing.awayRuns = said.Number("score");
    standing.homeRuns = said.Number("score", 0, 1);
    const std::string runners = said.Text("on");
    standing.runners = runners;
    TakeUp(*data, standing);
    return data;
}

// The call with no time waited starts the match and returns false; the later ones only ask whether
// it is ready. Comparing the DataManagers keeps a match that was running before from passing for
// the new one.
bool BeginMatchOfWalk(const Words& words, float waited) {
    if (waited > 0) return Instance::isValid() && Instance::dataMgr == GameData::matchDataMgr && !Instance::isLoading();
    // A walk may begin with this command, so the app is set up here if nothing has done it yet.
    if (!AppData::isValid()) AppMaster::Initialize(), AppData::Initialize();
    // Schemes are counted from 1 in a walk and from 0 in the settings: "scheme 2" stores 1.
    if (const MatchWords said(words); said.Has("scheme"))
        GameSetting::UpdateSetting(SettingType::PB_ControlType, said.Number("scheme") - 1);
    auto data = DescribeMatch(words);
    GameData::OnMatchMode(data, data->gameMode, data->gameSubMode);
    GameLoadingPageUI::Open();
    AppScene::Load(SceneType::GamePlayScene, true);
    return false;
}

bool WaitForState(const Words& words, float waited) {
    const std::string now = Instance::isValid() ? NameOf(Instance::gameMgr->GetGameState()) : "no match";
    // Compared before the time is checked, so a state reached at the last moment still counts.
    if (now == words.at(0)) return true;
    // The second word is the limit, 60 if there is none. The error names the state in which the
    // match is stuck.
    if (waited > (words.size() > 1 ? std::stof(words[1]) : 60)) throw Error("the match is in " + now);
    return false;
}

// Like a picture's, its folder is made for it.
void WriteDown(const std::string& path, const std::string& text) {
    // A bare file name has no parent folder; made absolute first, it has the current one.
    Files::MakeFolder(std::filesystem::absolute(path).parent_path());
    Files::Write(path, text);
}

// Reads the running match without a check, so a walk must have waited for one.
bool WriteStory(const Words& words, float) {
    WriteDown(words.at(0), Instance::gameMgr->gameSituation->Story());
    return true;
}

bool WaitForInning(const Words& words, float waited) {
    // The limit has no default here: without a second word at() throws.
    if (waited > std::stof(words.at(1))) throw Error("that inning hasn't come");
    // A later inning will do as well, so waiting for 5 also ends in the 6th.
    return Instance::isValid() && Instance::gameInfo().inning() >= std::stoi(words.at(0));
}

bool WriteStanding(const Words& words, float) {
    WriteDown(words.at(0), StandingOf(*Instance::gameMgr));
    return true;
}

// Its initializer adds the commands at program start. The chain stops at the first AddCommand that
// returns false, and those after it aren't added.
const bool hasMatchCommands = Driver::AddCommand("match", BeginMatchOfWalk) &&
                              Driver::AddCommand("state", WaitForState) && Driver::AddCommand("story", WriteStory) &&
                              Driver::AddCommand("inning", WaitForInning) &&
                              Driver::AddCommand("standing", WriteStanding);
}  // namespace
}  // namespace Match
