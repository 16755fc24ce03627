#include "facts/season/awards/AwardPointTables.h"

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "foundation/tables/TableRegister.h"

TABLE(SeasonAwardPointFielderTBL)
TABLE(SeasonAwardPointStarterTBL)
TABLE(SeasonAwardPointRelieferTBL)
TABLE(SeasonGameMvpPointTBL)

namespace {
enum class Deed { Win = 1, Save, Hold, Out, Strikeout, Hit, Double, Triple, Homerun, RunBattedIn, Steal };

int PointsOf(Deed deed, int count) {
    auto row = SeasonGameMvpPointTBL::GetData(int(deed));
    return row ? row->weight * count : 0;
}

template <class Data, class Band, class Value>
int PointsIn(std::span<const Data> rows, Band Data::*band, Value value) {
    for (const Data& row : rows)
        if ((row.*band).IsRange(value)) return (row.*band).point;
    return 0;
}

int PitcherPoints(std::span<const SeasonAwardPointPitcherData> rows, const PitcherRecord& record) {
    using Data = SeasonAwardPointPitcherData;
    using Type = PitcherRecord::Type;
    return PointsIn(rows, &Data::era, record.ERA()) + PointsIn(rows, &Data::wins, record.GetRecord(Type::Win)) +
           PointsIn(rows, &Data::outs, record.GetRecord(Type::Outs)) +
           PointsIn(rows, &Data::strikeouts, record.GetRecord(Type::PStrikeOut)) +
           PointsIn(rows, &Data::whip, record.WHIP());
}
}  // namespace

int SeasonAwardPointFielderTBL::GetPoint(const BatterRecord& record) {
    using Type = BatterRecord::Type;
    auto rows = GetDatas();
    return PointsIn(rows, &Data::average, record.AVG()) + PointsIn(rows, &Data::hits, record.HIT()) +
           PointsIn(rows, &Data::homeruns, record.GetRecord(Type::Homerun)) +
           PointsIn(rows, &Data::runsBattedIn, record.GetRecord(Type::RBI)) +
           PointsIn(rows, &Data::steals, record.GetRecord(Type::StealSuccess));
}

int SeasonAwardPointStarterTBL::GetPoint(const PitcherRecord& record) { return PitcherPoints(GetDatas(), record); }
int SeasonAwardPointRelieferTBL::GetPoint(const PitcherRecord& record) { return PitcherPoints(GetDatas(), record); }

int SeasonGameMvpPointTBL::GetGamePlayPoint(const BatterRecord& record) {
    using Type = BatterRecord::Type;
    return PointsOf(Deed::Hit, record.HIT()) + PointsOf(Deed::Double, record.GetRecord(Type::Hit2)) +
           PointsOf(Deed::Triple, record.GetRecord(Type::Hit3)) +
           PointsOf(Deed::Homerun, record.GetRecord(Type::Homerun)) +
           PointsOf(Deed::RunBattedIn, record.GetRecord(Type::RBI)) +
           PointsOf(Deed::Steal, record.GetRecord(Type::StealSuccess));
}

int SeasonGameMvpPointTBL::GetGamePlayPoint(const PitcherRecord& record) {
    using Type = PitcherRecord::Type;
    return PointsOf(Deed::Win, record.GetRecord(Type::Win)) + PointsOf(Deed::Save, record.GetRecord(Type::Save)) +
           PointsOf(Deed::Hold, record.GetRecord(Type::Hold)) + PointsOf(Deed::Out, record.GetRecord(Type::Outs)) +
           PointsOf(Deed::Strikeout, record.GetRecord(Type::PStrikeOut));
}
