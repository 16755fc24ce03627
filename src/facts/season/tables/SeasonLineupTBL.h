#pragma once
#include "cards/PlayerPosition.h"
#include "foundation/tables/Table.h"

struct SeasonLineupData {
    int teamTID = 0;
    int cardTID = 0;
    int lineupIndex = 0;
    PlayerPosition position{};
    int conditionTID = 0;
    std::array<int, 3> attributeTIDs{};

    COLUMNS(teamTID, cardTID, lineupIndex, position, conditionTID, attributeTIDs)
};

// The computer's teams in a season. Each level and year has its own file, loaded when somebody asks for it.
class SeasonLineupTBL : public GroupTable<SeasonLineupTBL, SeasonLineupData, &SeasonLineupData::teamTID> {
public:
    static RowList<Data> GetLineupList(int calendar, int level, int teamTID);
    void Destroy() override;

private:
    bool LoadLineup(const std::string& file);

    std::string fileName;
};
