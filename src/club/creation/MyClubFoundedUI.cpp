#include "club/creation/MyClubFoundedUI.h"

#include <algorithm>

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "cardviews/card/PlayerCard.h"
#include "facts/match/RosterFactory.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(MyClubFoundedUI)

void MyClubFoundedUI::Apply(int teamTID) {
    unitTeamUI->Apply(teamTID);
    auto roster = RosterFactory::BuildRoster_MyClubSelectTeam(teamTID);
    if (!roster) return;
    PlayerList best = roster->GetMainRosterPlayers();
    std::ranges::stable_sort(best, std::greater(), [](auto& card) { return card->overall(); });
    if (best.size() < cards.size()) return;
    // The star lies in front, so he is the last.
    for (size_t i = 0; i < cards.size(); ++i) cards[i]->SetPlayer(best[(i + 1) % cards.size()]);
}

void MyClubFoundedUI::OnShown() { AppSound::PlayUISound(UIEffectSound::RewardShow); }

bool MyClubFoundedUI::Shuts() {
    OnClickEnter();
    return true;
}

void MyClubFoundedUI::OnClickEnter() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onEnter.Take()();
}
