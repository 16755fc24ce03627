#pragma once
#include "runtime/base/Enum.h"

ENUM(RecordType, Batter, Pitcher, Streak, Real, Custom, Total, Max)

// What all kinds of records have in common: the card they are about, and its team.
class IRecord {
public:
    virtual ~IRecord() = default;
    virtual RecordType recordType() const = 0;

    int uniqueID = 0;  // the cardUID
    int cardTID = 0;
    int teamTID = 0;

protected:
    IRecord() = default;
    IRecord(int uniqueID, int cardTID, int teamTID) : uniqueID(uniqueID), cardTID(cardTID), teamTID(teamTID) {}
    IRecord(const IRecord&) = default;
    IRecord& operator=(const IRecord&) = default;
};
