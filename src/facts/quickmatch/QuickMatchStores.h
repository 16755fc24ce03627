#pragma once
#include <optional>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/records/PlayerRecord.h"
#include "facts/quickmatch/QuickMatchMode.h"
#include "facts/quickmatch/QuickMatchRecord.h"
#include "facts/quickmatch/QuickMatchTeamTBL.h"
#include "runtime/base/Dates.h"

// What is known of quick matches beside the one that is being prepared.
namespace QuickMatch {
// The teams to choose from.
class TeamListInfo {
public:
    using Teams = std::vector<Row<QuickMatchTeamData>>;

    void MakeList();
    const Teams& GetList(bool includeMyClub) const { return includeMyClub ? lstWithMyClub : lstWithoutMyClub; }
    Row<QuickMatchTeamData> GetMyClubData() const;
    Row<QuickMatchTeamData> GetRandomTeam() const;  // never the player's club

private:
    Teams lstWithMyClub, lstWithoutMyClub;
};

// The player's matches and what his teams did in them, by Mode.
struct RecordInfo {
    std::array<Record, +Mode::Max> record;
    std::array<PitcherRecord, +Mode::Max> pitcherRecord;
    std::array<BatterRecord, +Mode::Max> batterRecord;
};

ENUM(StatisticType, Most_Pick, Most_Win_Rate, Most_Hit, Most_Homerun, Least_ERA, Most_K)

// How each team has fared. Of teams that are equally good the first is the best.
struct Statistic {
    struct Data {
        int quickTeamTID = 0, teamTID = 0;
        int win = 0, draw = 0, lose = 0;
        PitcherRecord pitcherRec;
        BatterRecord batterRec;
    };
    struct Best {
        int teamTID = 0;  // of TeamListTBL; 0 while nobody has such a record
        float value = 0;
    };

    Best GetMostTeam() const;
    Best GetBestWinRateTeam() const;  // in percent
    Best GetBestRecordTeam(UnitEnum::PlayerRecord recType) const;
    Best GetBest(StatisticType type) const;
    static bool IsFloat(StatisticType type);

    std::vector<Data> statistics;
};

struct StatisticInfo {
    std::optional<Statistic> total, my;  // everybody's, and the player's own
    DateTime refreshTime;                // when the service told them
};

// The player's teams in short, for the lobby. 0 is no team.
struct MainMenuInfo {
    void Calculate(const Statistic& statistic);

    int mostTeamTID = 0, mostCount = 0;
    int bestWinTeamTID = 0, bestERATeamTID = 0;
    float bestWinRate = 0, bestERA = 0;  // the rate in percent
};

// His favourite teams, in a few slots. 0 is an empty one.
class BookmarkInfo {
public:
    void Initialize();
    bool IsBookmarkID(int teamTID) const;
    bool AddBookmarkID(int teamTID);  // false when it is one already, or no slot is free
    void DelBookmarkID(int teamTID);
    void SetBookmarkTeamTID(size_t index, int teamTID);
    int GetBookmarkTeamTID(size_t index) const { return index < bookmarkTeamTID.size() ? bookmarkTeamTID[index] : 0; }

private:
    size_t SlotOf(int teamTID) const;

    std::vector<int> bookmarkTeamTID;
};
}  // namespace QuickMatch
