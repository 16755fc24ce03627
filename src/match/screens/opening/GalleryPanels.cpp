#include "match/screens/opening/GalleryPanels.h"

#include "match/data/Exhibition.h"
#include "match/flow/Instance.h"
#include "match/screens/GameStateUI.h"
#include "modes/challenge/ChallengeManager.h"
#include "runtime/object/Reflect.h"

COMPONENT(GalleryPanels)

namespace {
constexpr std::pair<const char*, Match::GameStateType> rarePanels[] = {
    {"PrevMatchUI", Match::GameStateType::PreviousInfo}, {"RankerInfoUI", Match::GameStateType::RankerInfo}};

void MakeUpHistory() {
    constexpr int today = 910045;
    Match::DataManager& match = *Match::Instance::dataMgr;
    const int away = match.teamMgr.awayTeam()->teamTID, home = match.teamMgr.homeTeam()->teamTID;
    const int other = Match::Exhibition::Clubs().back();
    match.awayTeamRecentRecords = {{away, other, 12, 4, 0}, {away, other, 1, 2, 1}, {other, away, 3, 3, 2},
                                   {other, away, 0, 5, 0},  {away, home, 7, 6, 0}};
    match.homeTeamRecentRecords = {{other, home, 2, 1, 1}, {home, other, 4, 0, 0}};
    ChallengeManager::Inst().rankBreaker.selectedRanker = {{"Old Barn", home, today, 0, 3}};
}
}  // namespace

void GalleryPanels::ShowNext() {
    if (panel) DestroyObject(&panel->object());
    if (next == std::size(rarePanels)) {
        next = 0;
        return;
    }
    MakeUpHistory();
    const auto [name, state] = rarePanels[next++];
    panel = UIBase::MakeUI<StatePanel>(&object(), UIResc("GamePlay", name));
    panel->OnEnter(state);
}
