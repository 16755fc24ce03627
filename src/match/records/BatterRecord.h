#pragma once
#include "match/records/CountedRecord.h"

ENUM(BatterRecordType, Game, Bat, SacrificeHit, Hit1, Hit2, Hit3, Homerun, RBI, Runs, StrikeOut, Balls, BallD, StealTry,
     StealSuccess, BError, RecordMax)

// What a card did at bat and on the bases, in a match or in a season.
class BatterRecord : public CountedRecord<BatterRecordType> {
public:
    BatterRecord() = default;
    BatterRecord(int uniqueID, int cardTID, int teamTID) : CountedRecord(uniqueID, cardTID, teamTID) {}

    RecordType recordType() const override { return RecordType::Batter; }
    void Reset();  // the card and its position stay

    int HIT() const;
    int AB() const;
    float AVG() const;
    float OBP() const;
    float SLG() const;
    float OPS() const;
    int BSD() const;

    int lineup = 0;  // his place in the batting order
};
