#include "match/screens/opening/GameOffLineupUI.h"

#include "engine/core/Chance.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/opening/Introductions.h"
#include "match/screens/opening/KeyPlayerUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Theme.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(GameOffLineupUI::GameOffLineupItem)
COMPONENT(GameOffLineupUI)

bool GameOffLineupUI::IsShownIn(State state) const {
    return IsAnyOf(state, State::AttackLineupInfo, State::HighlightAwayLineup, State::HighlightHomeLineup);
}

void GameOffLineupUI::Apply(State state) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const Match::Team& team = state == State::AttackLineupInfo      ? match.attackTeam()
                              : state == State::HighlightAwayLineup ? *match.awayTeam
                                                                    : *match.homeTeam;
    const Match::Player* key = team.FindBatterByIndex(Match::Chance::look().Int(0, int(offLineupCards.size())));
    for (int slot = 0; auto& item : offLineupCards) {
        const Match::Player* batter = team.FindBatterByIndex(slot++);
        item.Apply(*batter, false, batter == key);
    }
    pitcherCards.Apply(*team.pitcher(), true, false);
    uiKeyPlayer->Apply(key->playerBase);
    unitTeam->Apply(team.teamInfo->teamTID);
}

void GameOffLineupUI::GameOffLineupItem::Apply(const Match::Player& player, bool isPitching, bool isKey) const {
    const PlayerBase& card = *player.playerBase;
    const bool isSwitch = !card.isPitcher() && player.IsSwitchBatter();
    const bool isLeft = card.isPitcher() ? card.isLeftThrowHand() : card.isLeftHit();
    UIUtil::SetActive(goKeyGroup, isKey);
    unitPlayer->Apply(player.playerBase);
    unitRecord->Apply(Match::Introductions::RecordOf(player, isPitching));
    UIUtil::SetText(txtHand, isSwitch ? "S" : isLeft ? "L" : "R");
    UIUtil::SetColor(txtHand, *Theme::FindColor(isSwitch ? "grass" : isLeft ? "clay" : "sky"));
}
