/*
 * Sets up the tutorial match from fixed teams and conditions. Prepare fills a new DataManager
 * through Describe, and only when that succeeds does it stop the music, reset the tutorial's
 * progress, publish the match in GameData and open the loading page.
 */
#include "match/tutorial/TutorialMatch.h"

#include "facts/match/DataLoader.h"
#include "facts/match/GameData.h"
#include "facts/match/TeamFactory.h"
#include "foundation/app/DataCenter.h"
#include "foundation/scenes/SceneType.h"
#include "match/screens/GameLoadingPageUI.h"
#include "match/tutorial/MatchTutorialManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

using namespace Match;

namespace {
bool BuildTutorialTeam(DataManager& dataMgr, FieldType side, int teamTID, int uniformTID, bool isUsers) {
    return TeamFactory::BuildTutorialTeam(
        dataMgr,
        {.uniqueCode = teamTID, .fieldType = side, .teamTID = teamTID, .uniformTID = uniformTID, .bPlay = isUsers});
}

// Nine innings on a fair day; the visitors bat.
bool Describe(DataManager& dataMgr, bool isDef) {
    // The visitors bat first, so the user's side follows from isDef: false makes him the visitor
    // who bats, true the home team that pitches.
    if (!BuildTutorialTeam(dataMgr, FieldType::Home, 201903, 3, isDef)) return false;
    if (!BuildTutorialTeam(dataMgr, FieldType::Away, 201908, 8, !isDef)) return false;
    DataLoader loader;
    loader.gameLevel = dataMgr.setInfo.gameLevel;
    loader.startInning = 1;
    loader.endInning = 9;
    loader.stadiumTID = 200001;
    loader.weatherTID = loader.timeTID = 1;
    loader.isWithDH = true;
    // Both teams are read back from teamMgr, so they must have been built above.
    loader.homeTeamData = DataLoader::MakeTeamLoadData(*dataMgr.teamMgr.GetTeam(FieldType::Home));
    loader.awayTeamData = DataLoader::MakeTeamLoadData(*dataMgr.teamMgr.GetTeam(FieldType::Away));
    dataMgr.ApplyGameLoader(MakeShared<GameLoader>());
    return loader.ApplyMatchData(dataMgr);
}
}  // namespace

bool TutorialMatch::Prepare(GameSubMode from, bool isDef) {
    auto dataMgr = MakeShared<DataManager>();
    dataMgr->ApplyGameMode(GameMode::Tutorial, from);
    dataMgr->moduleType = PlayModuleType::SingleTutorial;
    // On failure the new DataManager is simply dropped, before the steps that others would notice.
    if (!Describe(*dataMgr, isDef)) {
        Log::Error("the tables don't make the two teams of the tutorial");
        return false;
    }
    AppSound::StopBGMSound();
    // Sets isEnter again, which the practice module reads before the first pitch to decide on its
    // welcome.
    DataCenter::Inst::matchTutorialMgr->Initialize();
    GameData::OnMatchMode(dataMgr, GameMode::Tutorial, GameSubMode::None);
    GameLoadingPageUI::Open();
    return true;
}
