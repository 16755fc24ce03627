/*
 * Turns the counts of a batter into totals, rates and ranking values. Totals and rates aren't
 * stored: they are worked out from the counts at every call, with the arithmetic left to
 * RecordCalc. OPS builds on OBP and SLG, and these on HIT and AB, so a changed count shows in all
 * of them at once.
 */
#include "cards/records/BatterRecord.h"

#include "cards/records/RecordCalc.h"

void BatterRecord::Reset() {
    record = {};
    lineup = order = 0;
}

int BatterRecord::HIT() const {
    return RecordCalc::HIT(GetRecord(Type::Hit1), GetRecord(Type::Hit2), GetRecord(Type::Hit3),
                           GetRecord(Type::Homerun));
}

int BatterRecord::AB() const {
    return RecordCalc::AB(GetRecord(Type::Bat), GetRecord(Type::SacrificeHit), GetRecord(Type::Balls),
                          GetRecord(Type::BallD));
}

float BatterRecord::AVG() const { return RecordCalc::AVG(HIT(), AB()); }

float BatterRecord::OBP() const {
    return RecordCalc::OBP(HIT(), AB(), GetRecord(Type::Balls), GetRecord(Type::BallD), GetRecord(Type::SacrificeHit));
}

float BatterRecord::SLG() const {
    return RecordCalc::SLG(HIT(), AB(), GetRecord(Type::Hit2), GetRecord(Type::Hit3), GetRecord(Type::Homerun));
}

float BatterRecord::OPS() const { return RecordCalc::OPS(OBP(), SLG()); }

int BatterRecord::BSD() const { return RecordCalc::BSD(GetRecord(Type::Balls), GetRecord(Type::BallD)); }

int BatterRecord::GetRecordDecimal1000Magnification(UnitEnum::PlayerRecord kind) const {
    using enum UnitEnum::PlayerRecord;
    // These kinds must run in the order of Type, as their distance from B_Game serves as the index
    // of the count.
    if (kind >= B_Bat && kind <= B_StealSuccess) return GetRecord(Type(+kind - +B_Game));
    switch (kind) {
        case B_HIT: return HIT();
        case B_AVG: return int(AVG() * 100);
        // Cut off, not rounded: 0.3758 gives 375.
        case B_OBP: return int(OBP() * 1000);
        case B_SLG: return int(SLG() * 1000);
        case B_OPS: return int(OPS() * 1000);
        case B_Error: return GetRecord(Type::BError);
        default: return GetRecord(Type::Game);
    }
}
