#pragma once
#include <array>
#include <string>

#include "cards/PlayerPosition.h"
#include "cards/records/IRecord.h"
#include "cards/records/PlayerBaseRecordTBL.h"

class PlayerBase;

// What a player did in his real season. Averages are as the league tells them.
class RealRecord : public IRecord {
public:
    RealRecord(int uniqueID, int cardTID, int teamTID) : IRecord(uniqueID, cardTID, teamTID) {}
    explicit RealRecord(const PlayerBase& card);

    RecordType recordType() const override { return RecordType::Real; }
    bool isGamePlay() const { return order != 0; }
    bool isPitcher() const;

    float GetRecord(PlayerBaseRecord type) const;
    void SetRecord(PlayerBaseRecord type, float value);  // what isn't above 0 changes nothing
    void Reset() { record = {}; }

    float Inning() const { return GetRecord(PlayerBaseRecord::OUT) / 3; }
    std::string InningString() const;

    PlayerPosition position{};
    int order = 0;  // in the lineup of today's game; 0 when he doesn't play
    int year = 0;
    std::array<float, +PlayerBaseRecord::Max> record{};
};
