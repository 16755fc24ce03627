#include "match/data/GameData.h"

#include "club/MyClubManager.h"
#include "club/season/SeasonManager.h"
#include "club/season/SeasonUtility.h"
#include "foundation/app/DataCenter.h"
#include "modes/challenge/ChallengeManager.h"
#include "modes/championship/ChampionshipManager.h"
#include "modes/quickmatch/QuickMatchManagerX.h"

void GameData::OnMatchMode(Match::GameMode mode, Match::GameSubMode subMode) {
    using enum Match::GameMode;
    matchMode = mode;
    matchSubMode = subMode;
    if (mode == QuickMatch) matchDataMgr = DataCenter::Inst::quickMatchMgr->matchInfo.matchDataMgr;
    if (mode == MyClub && subMode == Match::GameSubMode::MyClub_Versus)
        matchDataMgr = DataCenter::Inst::myClubMgr->versus.matchDataMgr;
    if (mode == MyClub && subMode == Match::GameSubMode::MyClub_Season)
        matchDataMgr = MyClub::Utility::scheduleMgr().matchDataMgr;
    if (mode == Championship) matchDataMgr = ChampionshipManager::Inst().matchMgr;
    if (mode == Challenge) matchDataMgr = ChallengeManager::Inst().matchDataMgr;
    if (mode == Editor) matchDataMgr = nullptr;
}
