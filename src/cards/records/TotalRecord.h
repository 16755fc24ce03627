#pragma once
#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/records/RealRecord.h"
#include "runtime/object/Shared.h"

// A card's match, which belongs to its recorder, and its season so far, seen as one. Or the real season of its player,
// in place of both.
class TotalRecord : public IRecord {
public:
    TotalRecord(int uniqueID, int cardTID, int teamTID) : IRecord(uniqueID, cardTID, teamTID) {}

    RecordType recordType() const override { return RecordType::Total; }
    void Reset();
    void SetBatterRecord(const BatterRecord* game, Shared<BatterRecord> season);
    void SetRecord(const PitcherRecord* game, Shared<PitcherRecord> season);
    void SetRecord(Shared<RealRecord> record);

    // All plays of both, with every average
    BatterRecord batter() const;
    PitcherRecord pitcher() const;
    const Shared<RealRecord>& real() const { return realRecord; }

    int GetRecord(BatterRecord::Type type) const { return batter().GetRecord(type); }
    int GetRecord(PitcherRecord::Type type) const { return pitcher().GetRecord(type); }
    float GetRecord(PlayerBaseRecord type) const { return realRecord ? realRecord->GetRecord(type) : 0; }

private:
    const BatterRecord* gameBatter = nullptr;
    const PitcherRecord* gamePitcher = nullptr;
    Shared<BatterRecord> seasonBatter;
    Shared<PitcherRecord> seasonPitcher;
    Shared<RealRecord> realRecord;
};
