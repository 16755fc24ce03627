#include "match/results/score/BoxScore.h"

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/records/PlayerRecord.h"
#include "cards/records/RecordUtility.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "texts/MatchResults.h"
#include "texts/String.h"
#include "ui/widgets/PlayResultTexts.h"

namespace BoxScore {
using namespace Manage::Utility;
using Match::GameSituation;
using Match::GameSituationType;
using UnitEnum::PlayerRecord;
namespace Records = Manage::Record::Utility;

namespace {
// None for the columns that only a box score has.
PlayerRecord KindOfRecord(RecordType column) {
    using enum PlayerRecord;
    switch (column) {
        case RecordType::AB: return B_AB;
        case RecordType::H: return B_HIT;
        case RecordType::RBI: return B_RBI;
        case RecordType::R: return B_Runs;
        case RecordType::BA: return B_AVG;
        case RecordType::Game: return P_Game;
        case RecordType::Win: return P_Win;
        case RecordType::Lose: return P_Lose;
        case RecordType::Save: return P_Save;
        case RecordType::Inning: return P_Inning;
        case RecordType::OpponentBat: return P_OpponentBat;
        case RecordType::PHit: return P_PHit;
        case RecordType::BSD: return P_BSD;
        case RecordType::HRA: return P_PHomerun;
        case RecordType::SO_K: return P_PStrikeOut;
        case RecordType::ER: return P_PRuns;
        case RecordType::ERA: return P_ERA;
        default: return None;
    }
}

int DecisionOf(const PitcherRecord& record) {
    using enum PitcherRecordType;
    if (record.GetRecord(Win)) return Texts::statW;
    if (record.GetRecord(Lose)) return Texts::statL;
    if (record.GetRecord(Save)) return Texts::statSV;
    return record.GetRecord(Hold) ? Texts::statHLD : Texts::noDecision;
}
}  // namespace

Innings::Innings(const GameSituation& plays) {
    if (plays.lstInfo.empty()) return;
    first = plays.lstInfo.front().inning;
    last = std::max(last, plays.lstInfo.back().inning);
}

std::string GetRecordName(RecordType column) {
    if (column <= RecordType::Inning12) return GetString(Texts::positionShort + +column);
    if (column == RecordType::WinLose) return GetString(Texts::pitchersDecision);
    if (column == RecordType::PitchCount) return GetString(Texts::pitchesThrown);
    return Records::GetRecordName(KindOfRecord(column));
}

std::string GetPitcherRecord(RecordType column, const PitcherRecord& record) {
    if (column == RecordType::WinLose) return GetString(DecisionOf(record));
    if (column == RecordType::PitchCount)  // nobody counts those of a game that was played elsewhere
        return record.pitchCount ? GetNumberString(record.pitchCount) : "-";
    return Records::GetRecordValueString(KindOfRecord(column), &record);
}

std::string GetBatterRecord(RecordType column, const BatterRecord& record, const GameSituation::List& hisPlays) {
    if (column == RecordType::Position) return GetPositionNameENG(PlayerPosition(record.position));
    if (!IsInning(column)) return Records::GetRecordValueString(KindOfRecord(column), &record);

    std::string text;
    for (auto turn : TurnsAtBat(+column, hisPlays))
        text += (text.empty() ? "" : "\n/ ") + Unit::Utility::GetResultShortString(turn);
    return text.empty() ? "-" : text;
}

std::vector<GameSituationType> TurnsAtBat(int inning, const GameSituation::List& hisPlays) {
    constexpr size_t shown = 2;
    std::vector<GameSituationType> turns;
    for (auto& play : hisPlays)
        if (play.inning == inning && GameSituation::IsBatterSituation(play.situation) && turns.size() < shown)
            turns.push_back(play.situation);
    return turns;
}

std::string NotablePlays(const GameSituation& plays, FieldType side) {
    using enum GameSituationType;
    constexpr std::pair<GameSituationType, int> titles[]{
        {HR, Texts::statHR},     {HIT_3B, Texts::stat3B}, {HIT_2B, Texts::stat2B}, {E, Texts::errorShort},
        {SB, Texts::stolenBase}, {PKO, Texts::pickedOff}, {GDP, Texts::doublePlay}};
    std::string text;
    for (auto [type, title] : titles) {
        auto list = plays.GetListByType(type, Match::BattingHalf(type == E ? Match::OtherSide(side) : side));
        if (list.empty()) continue;
        text += Format("<colorid=#5>[{0}]</colorid> \n", GetString(title));
        for (auto& play : list)
            text += (&play == &list.front() ? "" : " / ") +
                    GetStringFormat(type == HR ? Texts::homeRunBy : Texts::playInInning,
                                    GetPlayerNameText(play.cardTID), play.inning, play.extraValue);
        text += "\n";
    }
    return text;
}
}  // namespace BoxScore
