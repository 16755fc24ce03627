/*
 * Gives names, values and texts for any kind of record, so that lists needn't know which class
 * they show. The ValueOf overload for IRecord finds the actual class and passes the question on to
 * the overload for it. GetRecordValue turns a missing answer into 0, while GetRecordValueString
 * shows it as "-" and otherwise picks the format by the kind of value. IsRegulation builds on
 * GetRecordValue; names come from the text tables and don't depend on a record.
 */
#include "cards/records/RecordUtility.h"

#include <optional>

#include "cards/records/RecordCalc.h"
#include "cards/records/TotalRecord.h"
#include "cards/utility/TextUtility.h"
#include "texts/String.h"

using enum UnitEnum::PlayerRecord;
using Manage::Utility::GetNumberString;
using Manage::Utility::GetString;
using UnitEnum::PlayerRecord;

namespace {
// Each from the first of its kind on
constexpr int batterNames[] = {Texts::statG,   Texts::statPA,    Texts::statSAC, Texts::stat1B,     Texts::stat2B,
                               Texts::stat3B,  Texts::statHR,    Texts::statRBI, Texts::statR,      Texts::statSO,
                               Texts::statBB,  Texts::statHBP,   Texts::statSBA, Texts::stolenBase, Texts::statSB,
                               Texts::statAB,  Texts::statH,     Texts::statAVG, Texts::statOBP,    Texts::statSLG,
                               Texts::statOPS, Texts::errorShort};
// GetRecordName finds a name by its distance from P_Game, so the order must be that of
// PlayerRecord. A kind put in between there needs its name at the same place here, or all later
// names shift.
constexpr int pitcherNames[] = {Texts::statG,
                                Texts::statOuts,
                                Texts::statW,
                                Texts::statL,
                                Texts::statSV,
                                Texts::statBF,
                                Texts::statSAC,
                                Texts::statHitsAllowed,
                                Texts::statHomeRunsAllowed,
                                Texts::statER,
                                Texts::statStrikeoutsThrown,
                                Texts::statBB,
                                Texts::statHBP,
                                Texts::statQS,
                                Texts::statCG,
                                Texts::statSHO,
                                Texts::statIP,
                                Texts::statWalksAndHitBatters,
                                Texts::statERA,
                                Texts::statBAA,
                                Texts::statWHIP,
                                Texts::statHLD,
                                Texts::statWinRate,
                                Texts::statStrikeoutsPerNine,
                                Texts::statWalksPerNine,
                                Texts::statWalksPerStrikeout,
                                Texts::errorShort,
                                Texts::statWinsLosses,
                                Texts::statSavesAndHolds};

// An empty result means that a batter's record doesn't hold this kind, which differs from a value
// of 0: the one is shown as "-", the other as a number.
std::optional<float> ValueOf(PlayerRecord type, const BatterRecord& record) {
    // Plain counts are read by their distance from B_Game, so PlayerRecord and BatterRecordType
    // must agree in order up to B_StealSuccess. B_Error lies outside this range and gets its own
    // case.
    if (type >= B_Game && type <= B_StealSuccess) return float(record.record[size_t(+type - +B_Game)]);
    switch (type) {
        case B_SB: return float(record.GetRecord(BatterRecord::Type::StealSuccess));
        case B_Error: return float(record.GetRecord(BatterRecord::Type::BError));
        case B_AB: return float(record.AB());
        case B_HIT: return float(record.HIT());
        case B_AVG: return record.AVG();
        case B_OBP: return record.OBP();
        case B_SLG: return record.SLG();
        case B_OPS: return record.OPS();
        default: return {};
    }
}

// Works as for batters: plain counts by distance from P_Game, the rest by case. Hold and PError
// follow SHO directly in PitcherRecordType but are looked up by name, so their places in
// PlayerRecord don't matter.
std::optional<float> ValueOf(PlayerRecord type, const PitcherRecord& record) {
    if (type >= P_Game && type <= P_SHO) return float(record.record[size_t(+type - +P_Game)]);
    switch (type) {
        case P_Hold: return float(record.GetRecord(PitcherRecord::Type::Hold));
        case P_Error: return float(record.GetRecord(PitcherRecord::Type::PError));
        case P_BSD: return float(record.BSD());
        case P_Inning: return record.Inning();
        case P_ERA: return record.ERA();
        case P_OBA: return record.OBA();
        case P_WHIP: return record.WHIP();
        case P_WinRate: return record.WinRate();
        case P_Kp9: return record.Kp9();
        case P_BBp9: return record.BBp9();
        case P_BBpK: return record.BBpK();
        default: return {};
    }
}

// The table's values come ready-made and have an order of their own, so each kind is matched by
// name. Kinds that the table has no column for, such as strikeouts of a batter, stay empty.
std::optional<float> ValueOf(PlayerRecord type, const RealRecord& record) {
    using enum PlayerBaseRecord;
    switch (type) {
        case B_Homerun: return record.GetRecord(HOMERUN);
        case B_RBI: return record.GetRecord(RBI);
        case B_Runs: return record.GetRecord(Runs);
        case B_Balls: return record.GetRecord(Balls);
        case B_StealSuccess:
        case B_SB: return record.GetRecord(SB);
        case B_AB: return record.GetRecord(AB);
        case B_HIT: return record.GetRecord(HIT);
        case B_AVG: return record.GetRecord(AVG);
        case B_OBP: return record.GetRecord(OBP);
        case B_SLG: return record.GetRecord(SLG);
        // The table has no column for OPS, so it is added up from its two parts.
        case B_OPS: return record.GetRecord(OBP) + record.GetRecord(SLG);
        case P_Game: return record.GetRecord(GAME);
        case P_Win: return record.GetRecord(WIN);
        case P_Lose: return record.GetRecord(LOSE);
        case P_Save: return record.GetRecord(SAVE);
        case P_PStrikeOut: return record.GetRecord(SO);
        // PlayerBaseRecord has a P_Balls too, and the using in this function hides the outer one.
        // The case therefore needs the full name, while the argument means the column of the
        // table.
        case PlayerRecord::P_Balls: return record.GetRecord(P_Balls);
        case P_Inning: return record.Inning();
        case P_BSD: return record.GetRecord(BSD);
        case P_ERA: return record.GetRecord(ERA);
        case P_OBA: return record.GetRecord(OBA);
        case P_WHIP: return record.GetRecord(WHIP);
        case P_Hold: return record.GetRecord(HOLD);
        default: return {};
    }
}

// The casts below rely on recordType() telling the true class; a new class that answers with one
// of these types without deriving from its class would be read wrongly.
std::optional<float> ValueOf(PlayerRecord type, const IRecord* record) {
    bool isBatter = Manage::Record::Utility::IsBatterRecord(type);
    // With no record to tell the class, the kind asked for decides which empty record stands in.
    // Its counts and averages are 0, so a missing record shows numbers rather than "-".
    if (!record) return isBatter ? ValueOf(type, BatterRecord()) : ValueOf(type, PitcherRecord());
    switch (record->recordType()) {
        case RecordType::Batter: return ValueOf(type, static_cast<const BatterRecord&>(*record));
        case RecordType::Pitcher: return ValueOf(type, static_cast<const PitcherRecord&>(*record));
        case RecordType::Real: return ValueOf(type, static_cast<const RealRecord&>(*record));
        case RecordType::Total: {
            auto& total = static_cast<const TotalRecord&>(*record);
            // A real season, if there is one, takes precedence over what was counted in the game.
            if (total.real()) return ValueOf(type, *total.real());
            return isBatter ? ValueOf(type, total.batter()) : ValueOf(type, total.pitcher());
        }
        default: return {};
    }
}

// Each half goes through GetRecordValueString again and gets its own format, as in "12-5". Neither
// half may be a paired kind itself, or the calls could go round in circles.
std::string Pair(PlayerRecord first, PlayerRecord second, const IRecord* record) {
    return Format("{0}-{1}", Manage::Record::Utility::GetRecordValueString(first, record),
                  Manage::Record::Utility::GetRecordValueString(second, record));
}
}  // namespace

namespace Manage::Record {
std::string Utility::GetRecordName(PlayerRecord type) {
    // The bounds themselves are no kinds, hence the strict comparisons; outside both ranges the
    // name is empty.
    if (type > B_MinRange && type < B_MaxRange) return GetString(batterNames[+type - +B_Game]);
    if (type > P_MinRange && type < P_MaxRange) return GetString(pitcherNames[+type - +P_Game]);
    return "";
}

bool Utility::IsBatterRecord(PlayerRecord type) { return type > B_MinRange && type < B_MaxRange; }

float Utility::GetRecordValue(PlayerRecord type, const IRecord* record) { return ValueOf(type, record).value_or(0); }

std::string Utility::GetRecordValueString(PlayerRecord type, const IRecord* record) {
    // Max stands for a missing record, which thus still gets its pairs below.
    auto kind = record ? record->recordType() : RecordType::Max;
    // Pairs have no single value in ValueOf, so they must be caught before it is asked. A batter's
    // record falls through and ends as "-".
    if (type == P_WIN_LOSE && kind != RecordType::Batter) return Pair(P_Win, P_Lose, record);
    if (type == P_SAVE_HOLD && kind != RecordType::Batter) return Pair(P_Save, P_Hold, record);

    auto value = ValueOf(type, record);
    if (!value) return "-";
    switch (type) {
        case B_AVG:
        case B_OBP:
        case B_SLG:
        case B_OPS:
        case P_OBA: return Format("{0:.000}", *value);
        // Totals show 0.6 as "0.60", other records as ".600".
        case P_WinRate: return Format(kind == RecordType::Total ? "{0:0.00}" : "{0:.000}", *value);
        case P_ERA:
        case P_WHIP:
        case P_Kp9:
        case P_BBp9:
        case P_BBpK: return Format("{0:0.00}", *value);
        // Back from innings to outs. The 0.01 makes up for rounding in the float: 16 outs are
        // 5.3333 innings, and should three times that fall just short of 16, the cut would lose an
        // out. The text is "5 1/3".
        case P_Inning: return RecordCalc::InningString(int(*value * 3 + 0.01f));
        // Counts are held as floats here but shown whole, with any fraction cut off.
        default: return GetNumberString(int64_t(*value));
    }
}

bool Utility::IsRegulation(const IRecord& record, int teamGames) {
    constexpr float regulationsBats = 3.1f, regulationsOuts = 3;  // a game of the team
    // Batters are measured by plate appearances, not at-bats, so walks count too: 10 games of the
    // team ask for 31, and 11 games, at 34.1, for 35. Pitchers need 30 outs in 10 games. With 0
    // games everyone of these two types qualifies, while other types, Total included, never do.
    if (record.recordType() == RecordType::Batter)
        return float(teamGames) * regulationsBats <= GetRecordValue(B_Bat, &record);
    return record.recordType() == RecordType::Pitcher &&
           float(teamGames) * regulationsOuts <= GetRecordValue(P_Outs, &record);
}

std::string Utility::GetSituationName(Match::GameSituationType type) {
    using enum Match::GameSituationType;
    switch (type) {
        case HIT: return GetString(Texts::statH);
        case HIT_2B: return GetString(Texts::stat2B);
        case HIT_3B: return GetString(Texts::stat3B);
        case HR: return GetString(Texts::statHR);
        case BB: return GetString(Texts::statBB);
        case HBP: return GetString(Texts::statHBP);
        case SF: return GetString(Texts::playSF);
        case SAC: return GetString(Texts::playSAC);
        // An error reads the same whether or not it put the batter on base.
        case E:
        case ROE: return GetString(Texts::errorShort);
        case SB: return GetString(Texts::stolenBase);
        case CS: return GetString(Texts::caughtStealing);
        case OOB: return GetString(Texts::outOnBases);
        case PKO: return GetString(Texts::pickedOff);
        case SO: return GetString(Texts::statSO);
        case GO: return GetString(Texts::playGO);
        case AO: return GetString(Texts::playFO);
        case GDP: return GetString(Texts::playDP);
        case TP: return GetString(Texts::triplePlay);
        // Substitutions and wild pitches have no name here and come out as "-", like Max.
        default: return "-";
    }
}
}  // namespace Manage::Record
