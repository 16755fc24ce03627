#include "match/screens/autoplay/SimulationPlayerInfoUI.h"

#include "cards/records/TotalRecord.h"
#include "cardviews/card/CardPlace.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/AutoPlay.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitRecordUI.h"

COMPONENT(SimulationPlayerInfoUI)

namespace {
using Columns = std::array<UnitEnum::PlayerRecord, 3>;

// What is expected of him, by his place in the order.
Columns ColumnsOfBatter(int battingOrder) {
    using enum UnitEnum::PlayerRecord;
    if (battingOrder < 2) return {B_AVG, B_HIT, B_Runs};
    return battingOrder < 6 ? Columns{B_AVG, B_Homerun, B_RBI} : Columns{B_AVG, B_HIT, B_RBI};
}

Columns ColumnsOfPitcher(PlayerPosition position) {
    using enum UnitEnum::PlayerRecord;
    if (position == PlayerPosition::RP) return {P_ERA, P_Hold, P_WHIP};
    return position == PlayerPosition::CP ? Columns{P_ERA, P_Save, P_WHIP} : Columns{P_ERA, P_Win, P_Lose};
}
}  // namespace

void SimulationPlayerInfoUI::Apply(const Match::Team& side, const Match::Player& player) {
    isAtBat = &side == &Match::Instance::attackTeam();
    ApplyTitle(isCurPlayer);
    cardRoot->SetPlayer(player.playerBase);
    const Columns columns =
        isAtBat ? ColumnsOfBatter(side.curBattingOrder) : ColumnsOfPitcher(player.playerBase->position());
    for (int column = 0; column < int(columns.size()); ++column) recordUI->SetType(columns[size_t(column)], column);
    recordUI->Apply(player.totalRec());
    ApplyLineup(side);
}

void SimulationPlayerInfoUI::ApplyTitle(bool isOn) {
    isCurPlayer = isOn;
    UIUtil::SetText(txt_Lineup, isOn ? Texts::onField : isAtBat ? Texts::playersBatting : Texts::playersFielding);
    UIUtil::SetImage(img_btn, UIUtil::GetAtlas("MyClub"), isOn ? "MC_BTN_002" : "MC_BTN_001");
    UIUtil::SetActive(goCard, isOn);
    UIUtil::SetActive(goLineup, !isOn);
}

void SimulationPlayerInfoUI::ApplyLineup(const Match::Team& side) const {
    for (int order = 0; order < Match::battingOrderCount; ++order)
        lineupUI[size_t(order)]->Apply(*side.FindBatterByIndex(order), order);
    lineupUI.back()->Apply(*side.pitcher(), -1);
}

void SimulationPlayerInfoUI::OnChangedLineup(bool isCard) { ApplyTitle(isCard); }
