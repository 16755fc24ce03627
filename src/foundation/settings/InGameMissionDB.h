#pragma once
#include <map>

#include "foundation/settings/IClientDB.h"

struct InGameMissionDBData : DBBase {
    int tID = 0, count = 0;
    int flag = 0;  // its set
    int index = 0;
};

// Counts of a match's goals, in the sets 0 and 1.
class InGameMissionDB : public IClientDB {
public:
    void Load(int part = -1) override;  // forgets the other set
    void Save(int part = -1) override;
    void Clear(int part = -1) override;  // in memory too
    void Apply(const DBBase&, int = -1) override {}
    void Apply(const DBRecords& records, int part = -1) override;
    void OverLay(const DBBase& record, int part = -1) override;  // a goal's count

    std::map<int, std::vector<InGameMissionDBData>> dicMissions;
};
