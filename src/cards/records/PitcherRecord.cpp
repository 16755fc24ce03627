/*
 * Turns the counts of a pitcher into averages and ranking values. Averages aren't stored but
 * worked out from the counts at every call, with the arithmetic left to RecordCalc. Time on the
 * mound is counted in outs, and innings are derived from them.
 */
#include "cards/records/PitcherRecord.h"

#include "cards/records/RecordCalc.h"

std::string PitcherRecord::InningString() const { return RecordCalc::InningString(GetRecord(Type::Outs)); }

float PitcherRecord::Inning() const { return RecordCalc::Inning(GetRecord(Type::Outs)); }

float PitcherRecord::ERA() const {
    return RecordCalc::ERA(GetRecord(Type::Game), GetRecord(Type::ER), GetRecord(Type::Outs));
}

float PitcherRecord::OBA() const { return RecordCalc::OBA(GetRecord(Type::PHit), GetRecord(Type::OpponentBat)); }

// Unlike the other averages it takes innings, not outs: 4 outs go in as 1.333.
float PitcherRecord::WHIP() const { return RecordCalc::WHIP(GetRecord(Type::Balls), GetRecord(Type::PHit), Inning()); }

float PitcherRecord::WinRate() const { return RecordCalc::WinRate(GetRecord(Type::Win), GetRecord(Type::Lose)); }

float PitcherRecord::Kp9() const { return RecordCalc::Kp9(GetRecord(Type::PStrikeOut), GetRecord(Type::Outs)); }

float PitcherRecord::BBp9() const { return RecordCalc::BBp9(GetRecord(Type::Balls), GetRecord(Type::Outs)); }

float PitcherRecord::BBpK() const { return RecordCalc::BBpK(GetRecord(Type::Balls), GetRecord(Type::PStrikeOut)); }

int PitcherRecord::BSD() const { return RecordCalc::BSD(GetRecord(Type::Balls), GetRecord(Type::BallD)); }

int PitcherRecord::GetRecord(UnitEnum::PlayerRecord kind) const {
    using enum UnitEnum::PlayerRecord;
    // The distance from P_Game is the index in Type, so both enums must keep the same order here.
    if (kind >= P_Outs && kind <= P_SHO && kind != P_PRuns) return GetRecord(Type(+kind - +P_Game));
    switch (kind) {
        case P_ERA: return GetRecord(Type::ER);
        // Cut off: 4 walks and hits in 3 innings give 1333.
        case P_WHIP: return int(WHIP() * 1000);
        case P_Hold: return GetRecord(Type::Hold);
        case B_Error: return GetRecord(Type::PError);
        default: return GetRecord(Type::Game);
    }
}
