/*
 * Decides which of two records comes first in a ranking by a given kind. RankOf turns a record
 * into up to three numbers, compared from left to right, the later ones breaking ties. Values of
 * which more is better are negated, since the lower number wins; places left out are 0 and so
 * equal.
 */
#include "cards/records/RecordOrder.h"

namespace RecordOrder {
namespace {
using Rank = std::array<float, 3>;  // the lower comes first

Rank RankOf(UnitEnum::PlayerRecord kind, const BatterRecord& record) {
    using enum UnitEnum::PlayerRecord;
    const float count = float(record.GetRecordDecimal1000Magnification(kind)), atBats = float(record.AB());
    switch (kind) {
        case B_AB: return {-atBats};
        case B_AVG: return {-record.AVG(), atBats};
        case B_OBP: return {-record.OBP(), atBats};
        case B_SLG: return {-record.SLG(), atBats};
        case B_OPS: return {-record.OPS(), atBats};
        case B_HIT:
        case B_RBI:
        case B_Runs:
        case B_Balls:
        case B_BallD: return {-count, atBats};
        // Equal homers go to the higher slugging, then to fewer at-bats.
        case B_Homerun: return {-count, -record.SLG(), atBats};
        case B_SB:
        case B_StealSuccess:
            // With equal steals, fewer tries win: 10 of 12 comes before 10 of 15.
            return {-float(record.GetRecord(BatterRecordType::StealSuccess)),
                    float(record.GetRecord(BatterRecordType::StealTry))};
        default: return {-count};
    }
}

Rank RankOf(UnitEnum::PlayerRecord kind, const PitcherRecord& record) {
    using enum UnitEnum::PlayerRecord;
    const float count = float(record.GetRecord(kind)), outs = float(record.GetRecord(PitcherRecordType::Outs));
    switch (kind) {
        case P_Inning: return {-outs};
        case P_PRuns: return {-float(record.GetRecord(PitcherRecordType::ER))};
        case P_BSD: return {-float(record.BSD())};
        // A low ERA is good, so it isn't negated; at 2.50 each, 60 outs come before 45.
        case P_ERA: return {record.ERA(), -outs};
        case P_OBA: return {record.OBA(), -outs};
        case P_WHIP: return {record.WHIP(), -outs};
        case P_Win:
        case P_Hold:
        case P_Save:
        case P_PStrikeOut:
        case P_QS:
        case P_CG:
        case P_SHO: return {-count, -outs};
        default: return {-count};
    }
}
}  // namespace

bool CompareBy(UnitEnum::PlayerRecord kind, const BatterRecord& a, const BatterRecord& b) {
    // Equal ranks give false both ways, as sorting needs.
    return RankOf(kind, a) < RankOf(kind, b);
}

bool CompareBy(UnitEnum::PlayerRecord kind, const PitcherRecord& a, const PitcherRecord& b) {
    return RankOf(kind, a) < RankOf(kind, b);
}
}  // namespace RecordOrder
