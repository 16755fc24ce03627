/*
 * Builds the tutorial match from fixed teams and settings and hands it to the loading page.
 * Prepare makes fresh match data, sets mode and module, and lets Describe add the teams, stadium,
 * innings and weather. Only when that has worked does it stop the music, mark the tutorial as
 * entered and open the page. On failure it logs an error and returns false with the running music
 * and the tutorial's mark untouched.
 */
#include "match/flow/TutorialMatch.h"

#include "cards/TeamFactory.h"
#include "foundation/app/DataCenter.h"
#include "foundation/scenes/SceneType.h"
#include "match/data/DataLoader.h"
#include "match/data/GameData.h"
#include "match/flow/MatchTutorialManager.h"
#include "match/screens/GameLoadingPageUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

using namespace Match;

namespace {
// The team's table id doubles as its unique code. bPlay is set for the away side alone, which is
// the one that bats first.
bool BuildTutorialTeam(DataManager& dataMgr, FieldType side, int teamTID, int uniformTID) {
    return TeamFactory::BuildTutorialTeam(dataMgr, {.uniqueCode = teamTID,
                                                    .fieldType = side,
                                                    .teamTID = teamTID,
                                                    .uniformTID = uniformTID,
                                                    .bPlay = side == FieldType::Away});
}

// Nine innings on a fair day, and the player bats first.
bool Describe(DataManager& dataMgr) {
    if (!BuildTutorialTeam(dataMgr, FieldType::Home, 201903, 3)) return false;
    if (!BuildTutorialTeam(dataMgr, FieldType::Away, 201908, 8)) return false;
    DataLoader loader;
    loader.gameLevel = dataMgr.setInfo.gameLevel;
    loader.startInning = 1;
    loader.endInning = 9;
    loader.stadiumTID = 200001;
    loader.weatherTID = loader.timeTID = 1;
    loader.isWithDH = true;
    // GetTeam's result is dereferenced here, so both teams must have been built by now; the early
    // returns above see to that.
    loader.homeTeamData = DataLoader::MakeTeamLoadData(*dataMgr.teamMgr.GetTeam(FieldType::Home));
    loader.awayTeamData = DataLoader::MakeTeamLoadData(*dataMgr.teamMgr.GetTeam(FieldType::Away));
    dataMgr.ApplyGameLoader(MakeShared<GameLoader>());
    return loader.ApplyMatchData(dataMgr);
}
}  // namespace

bool TutorialMatch::IsPlayable() { return Assets::Find("templates/GamePlay/TutorialPlayUI.xml").has_value(); }

bool TutorialMatch::Prepare(GameSubMode from) {
    auto dataMgr = MakeShared<DataManager>();
    dataMgr->ApplyGameMode(GameMode::Tutorial, from);
    dataMgr->moduleType = PlayModuleType::SingleTutorial;
    if (!Describe(*dataMgr)) {
        Log::Error("the tables don't make the two teams of the tutorial");
        return false;
    }
    AppSound::StopBGMSound();
    DataCenter::Inst::matchTutorialMgr->Initialize();
    GameData::OnMatchMode(dataMgr, GameMode::Tutorial, GameSubMode::None);
    GameLoadingPageUI::Open();
    return true;
}
