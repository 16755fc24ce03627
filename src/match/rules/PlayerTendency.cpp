#include "match/rules/PlayerTendency.h"

#include "cards/tables/DefineConditionTBL.h"
#include "engine/offense/AIFunc.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"

namespace Match {
namespace {
using Detail = DefineConditionDetail;

bool IsWithin(float value, const DefineConditionData& row) { return value >= row.values[0] && value <= row.values[1]; }

// A count; with 0 for its upper end it has none.
bool CheckCondition_Range(int count, const DefineConditionData& row) {
    const int low = int(row.values[0]), high = int(row.values[1]);
    return count >= low && (high == 0 || count <= high);
}

bool HoldsForScore(const DefineConditionData& row) {
    const int lead = Instance::gameMgr->myLead();
    switch (row.subType) {
        case Detail::TieScore: return lead == 0;
        case Detail::Lead: return IsWithin(float(lead), row);
        case Detail::Chase: return IsWithin(float(-lead), row);
        default: return false;
    }
}

bool HoldsForRunners(const DefineConditionData& row) {
    using Engine::BaseRunnerState;
    const auto wanted = BaseRunnerState(row.values[0]), now = AIFunc::GetBaseRunnerState();
    return wanted == BaseRunnerState::Total ? now > BaseRunnerState::Base1B : now == wanted;
}

float Tally(const BatterRecord& record, Detail what) {
    if (what == Detail::B_Hit) return float(record.HIT());
    if (what < Detail::B_Hit1 || what > Detail::B_Error) return -1;
    return float(record.GetRecord(BatterRecordType(+BatterRecordType::Hit1 + +what - +Detail::B_Hit1)));
}

float Tally(const PitcherRecord& record, Detail what) {
    if (what == Detail::P_Out) return float(record.GetRecord(PitcherRecordType::Outs)) / 3;
    if (what < Detail::P_Hit || what > Detail::P_HBP) return -1;
    return float(record.GetRecord(PitcherRecordType(+PitcherRecordType::PHit + +what - +Detail::P_Hit)));
}
}  // namespace

PlayerTendency::PlayerTendency(const Player& player) : player(player) {
    auto design = player.playerBase->playerData();
    for (size_t index = 0; design && index < data.size(); ++index)
        if (const int TID = design->tendency[index]) data[index] = PlayerDefineTendencyTBL::GetData(TID);
}

void PlayerTendency::Reset() {
    isShowing = {};
    effect.Reset();
}

void PlayerTendency::Execute() {
    for (size_t index = 0; index < data.size(); ++index) {
        isShowing[index] = data[index] && Holds(*data[index]);
        if (!isShowing[index]) continue;
        effect.AddStat(data[index]->statEffectTID);
        effect.AddAction(player.actorPosition(), data[index]->actionEffectTID);
    }
}

// One without a condition always does.
bool PlayerTendency::Holds(const PlayerDefineTendencyData& tendency) const {
    return std::ranges::all_of(tendency.conditionTID, [&](int TID) { return !TID || CheckCondition(TID); });
}

bool PlayerTendency::CheckCondition(int conditionTID) const {
    auto row = DefineConditionTBL::GetData(conditionTID);
    if (!row) return false;
    const GameInfo& game = Instance::gameInfo();
    switch (row->type) {
        case DefineCondition::Inning: return IsWithin(float(game.inning()), *row);
        case DefineCondition::Score: return HoldsForScore(*row);
        case DefineCondition::RunnerState: return HoldsForRunners(*row);
        case DefineCondition::BallCount:
            if (row->subType == Detail::Ball) return CheckCondition_Range(game.ballCount(), *row);
            return row->subType == Detail::Strike && CheckCondition_Range(game.strikeCount(), *row);
        case DefineCondition::OutCount:
            return row->subType == Detail::Out && CheckCondition_Range(game.outCount(), *row);
        case DefineCondition::BatterRecordMatch:
            return player.batterRec() && IsWithin(Tally(*player.batterRec(), row->subType), *row);
        case DefineCondition::PitcherRecordMatch:
            return player.pitcherRec() && IsWithin(Tally(*player.pitcherRec(), row->subType), *row);
        default: return false;  // a season's totals are never asked
    }
}
}  // namespace Match
