#pragma once
#include "cards/records/CountedRecord.h"
#include "cards/records/PlayerRecord.h"

ENUM(BatterRecordType, Game, Bat, SacrificeHit, Hit1, Hit2, Hit3, Homerun, RBI, Runs, StrikeOut, Balls, BallD, StealTry,
     StealSuccess, BError, RecordMax)

// What a card did at bat and on the bases, in a match or in a season.
class BatterRecord : public CountedRecord<BatterRecordType> {
public:
    BatterRecord() = default;
    BatterRecord(int uniqueID, int cardTID, int teamTID) : CountedRecord(uniqueID, cardTID, teamTID) {}

    RecordType recordType() const override { return RecordType::Batter; }
    void Reset();                           // the card and its position stay
    void SetRecord(Type type, int value) {  // nothing sets a batter back to 0
        if (value > 0 && size_t(type) < size_t(Type::RecordMax)) record[size_t(type)] = value;
    }
    // What decides whether neighbours in a ranking share their rank. Rates are cut off: AVG at hundredths.
    int GetRecordDecimal1000Magnification(UnitEnum::PlayerRecord kind) const;

    int HIT() const;
    int AB() const;
    float AVG() const;
    float OBP() const;
    float SLG() const;
    float OPS() const;
    int BSD() const;

    int lineup = 0;  // his place in the batting order
};
