#pragma once
#include <string>

#include "cards/records/CountedRecord.h"
#include "cards/records/PlayerRecord.h"

ENUM(PitcherRecordType, Game, Outs, Win, Lose, Save, OpponentBat, SacrificeHit, PHit, PHomerun, ER, PStrikeOut, Balls,
     BallD, QS, CG, SHO, Hold, PError, RecordMax)

// What a card did on the mound, in a match or in a season.
class PitcherRecord : public CountedRecord<PitcherRecordType> {
public:
    PitcherRecord() = default;
    PitcherRecord(int uniqueID, int cardTID, int teamTID) : CountedRecord(uniqueID, cardTID, teamTID) {}

    RecordType recordType() const override { return RecordType::Pitcher; }
    void Reset() { record = {}; }  // everything else stays
    void SetRecord(Type type, int value) {
        if (value >= 0 && size_t(type) < record.size()) record[size_t(type)] = value;
    }
    using CountedRecord::GetRecord;
    // What decides whether neighbours in a ranking share their rank: earned runs for ERA, thousandths for WHIP.
    int GetRecord(UnitEnum::PlayerRecord kind) const;

    std::string InningString() const;
    float Inning() const;
    float ERA() const;
    float OBA() const;
    float WHIP() const;
    float WinRate() const;
    float Kp9() const;
    float BBp9() const;
    float BBpK() const;
    int BSD() const;

    int pitchCount = 0;
};
