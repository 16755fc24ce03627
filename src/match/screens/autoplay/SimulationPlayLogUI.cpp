#include "match/screens/autoplay/SimulationPlayLogUI.h"

#include "cards/utility/TeamUtility.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/replay/ReplayManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Text.h"
#include "texts/AutoPlay.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(SimulationPlayLogUI)

namespace {
const DataCenter::ReplayManager& Replays() { return *DataCenter::Inst::replayMgr; }

// What happened on the bases, and who replaced whom, has no batter to list it under. A pinch hitter has.
bool IsListed(const Replay::Clip& clip) {
    using enum ClipType;
    constexpr std::array unlisted{hold_out,   tagup_1to2, tagup_2to3,  tagup_3toH,   steal_1to2,      steal_2to3,
                                  steal_3toH, steal_out,  out_on_base, change_pitch, change_defender, change_runner};
    return clip.endScene() && std::ranges::find(unlisted, clip.type) == unlisted.end();
}
}  // namespace

void SimulationPlayLogUI::OnEnter(State state) {
    using enum Match::GameStateType;
    ApplyDesc();
    switch (state) {
        case BatterAdmission:
        case Ready2Hit:
        case ThrowStart: return ApplyList(true);
        case TurnEnd: return ApplyList(Match::Instance::gameMgr->GetNextGameState() != BatterAdmission);
        case ChangeInning:
        case ChangePlayer:
        case GameEnd: return ApplyList(false);
        default: return;
    }
}

void SimulationPlayLogUI::OnExit(State state) {
    if (state == State::TurnEnd) ApplyEffect();
}

void SimulationPlayLogUI::ApplyDesc() const {
    const Match::GameInfo& info = Match::Instance::gameInfo();
    const Match::TeamInfo& team = *Match::Instance::attackTeam().teamInfo;
    const bool isAgainstPlayer = Match::Instance::gameMgr->gameSubMode() == Match::GameSubMode::MyClub_Ladder;
    UIUtil::SetText(
        txt_Desc, info.inningType() == Match::InningType::Bottom ? Texts::bottomAndScore : Texts::topAndScore,
        info.inning(), isAgainstPlayer ? team.teamName : Manage::Utility::GetTeamName(team.teamTID, false, true));
}

void SimulationPlayLogUI::ApplyList(bool addCurrBatter) const {
    constexpr int vertical = 1;
    if (!unit_Scroll) return;
    const Match::GameInfo& info = Match::Instance::gameInfo();
    const Match::Team& team = Match::Instance::attackTeam();
    unit_Scroll->RemoveAll();
    for (const auto& clip : Replays().currRec->GetClips(info.inningType(), info.inning())) {
        const Match::Player* batter = IsListed(*clip) ? team.FindBatter(clip->batter.cardTID) : nullptr;
        if (batter) AddRow().ApplyNormal(*batter, clip->common.batterOrder, clip->type, unit_Scroll->count() % 2 == 0);
    }
    if (addCurrBatter) AddRow().ApplyCurrent(*team.curBatter(), team.curBattingOrder, unit_Scroll->count() % 2 == 0);
    if (const auto scroll = unit_Scroll->scrollRect(); scroll->SeenPart(vertical) < 1) scroll->ScrollToBottom();
}

SimulationPlayLogItemUI& SimulationPlayLogUI::AddRow() const {
    return *unit_Scroll->AddItem<SimulationPlayLogItemUI>();
}

// From its beginning, also when it is still running.
void SimulationPlayLogUI::ApplyEffect() const {
    const auto last = Replays().GetLastClip();
    if (!last || !(last->isHomeRun() || last->type == ClipType::bunt_hr)) return;
    UIUtil::SetActive(go_Homerun, false);
    UIUtil::SetActive(go_Homerun, true);
}
