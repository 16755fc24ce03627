/*
 * Turns ids and enum values of cards, positions, pitches, ratings and stadiums into text. Most
 * methods look up a table row or an entry of the arrays below, take a text id from it and fetch
 * the text. Methods that take a card's id for a position go through GetPlayerMainPosition first,
 * and those that take a person and a year go through CardOf. A failed lookup gives a placeholder,
 * an empty text, 0 or PlayerPosition::Max, so callers needn't check beforehand.
 */
#include "cards/utility/PlayerUtility.h"

#include "cards/tables/PlayerDefinePitchTBL.h"
#include "cards/tables/PlayerDefinePositionIdTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "cards/utility/TextUtility.h"
#include "engine/tables/StadiumTBL.h"
#include "foundation/AppString.h"
#include "texts/String.h"

namespace {
// The text of a member's id; empty where there is none.
template <size_t n>
std::string NameAt(const int (&ids)[n], int index) {
    // The cast turns a negative index into a huge one, so a single comparison guards both ends. An
    // id of 0 marks an entry without a name.
    return size_t(index) < n && ids[index] ? Manage::Utility::GetString(ids[index]) : "";
}

// Finds a person's card for a year. With a year of 0 or less it takes the last entry of his list,
// so the list has to end with his latest card. A year he has no card for gives an empty row, not
// the nearest year.
Row<PlayerData> CardOf(int playerTID, int year) {
    auto cards = PlayerTBL::FindPlayerTID(playerTID);
    if (cards.empty()) return {};
    if (year <= 0) return &cards[cards.size() - 1];
    auto found = std::ranges::find(cards, year, &PlayerData::year);
    return found == cards.end() ? Row<PlayerData>() : Row<PlayerData>(&*found);
}

// Indexed by the value of PlayerPosition, so the order has to follow that enum: 0 is DH, 2 is C
// and 12 is CP.
constexpr int roles[] = {Texts::posDH, Texts::posP,  Texts::posC,  Texts::pos1B, Texts::pos2B,
                         Texts::pos3B, Texts::posSS, Texts::posLF, Texts::posCF, Texts::posRF,
                         Texts::posSP, Texts::posRP, Texts::posCP};
// Indexed by PlayerStat; a change to the order of that enum has to be made here too.
constexpr int mainStats[] = {Texts::contact,  Texts::power,   Texts::battingEye, Texts::running, Texts::fielding,
                             Texts::throwing, Texts::control, Texts::stuff,      Texts::stamina, Texts::composure};
// Indexed by PlayerDetailStat, two for each entry of mainStats in the same order: entries 2 and 3,
// impact and followThrough, belong to entry 1, power.
constexpr int detailStats[] = {Texts::batToBall,    Texts::batControl,    Texts::impact,      Texts::followThrough,
                               Texts::pitchReading, Texts::discipline,    Texts::baseRunning, Texts::stealing,
                               Texts::sureHands,    Texts::range,         Texts::armStrength, Texts::armAccuracy,
                               Texts::basesEmpty,   Texts::underPressure, Texts::fastball,    Texts::breakingBalls,
                               Texts::pitchLimit,   Texts::recovery,      Texts::poise,       Texts::pitchCommand};
// Indexed by UnitEnum::PlayerStat, which mixes main and detail ratings in an order of its own.
// Entry 0 has no text and gives an empty name.
constexpr int shownStats[] = {0,
                              Texts::fielding,
                              Texts::sureHands,
                              Texts::range,
                              Texts::throwing,
                              Texts::armStrength,
                              Texts::armAccuracy,
                              Texts::stuff,
                              Texts::fastballPower,
                              Texts::breakingBallPower,
                              Texts::composure,
                              Texts::poise,
                              Texts::pitchCommand,
                              Texts::control,
                              Texts::basesEmpty,
                              Texts::underPressure,
                              Texts::stamina,
                              Texts::pitchLimit,
                              Texts::recovery,
                              Texts::contact,
                              Texts::batToBall,
                              Texts::batControl,
                              Texts::power,
                              Texts::impact,
                              Texts::followThrough,
                              Texts::battingEye,
                              Texts::pitchReading,
                              Texts::discipline,
                              Texts::running,
                              Texts::baseRunning,
                              Texts::stealing,
                              Texts::position};
// Indexed by RosterType; a roster beyond these three gets an empty name.
constexpr int rosters[] = {Texts::rosterInventory, Texts::rosterLineup, Texts::rosterFarm};
}  // namespace

namespace Manage {
std::string Utility::GetPlayerNameText(int cardTID) {
    auto card = PlayerTBL::GetData(cardTID);
    return card ? card->name : "--";
}

std::string Utility::GetPlayerYearNameText(int cardTID) {
    auto card = PlayerTBL::GetData(cardTID);
    if (!card) return "--";
    // Two placeholders tell the cases apart: "--" is an unknown card, "-" a card whose row has no
    // name.
    return card->name.empty() ? "-" : Format("{0} {1}", GetPlayerSubYear(card->year), card->name);
}

int Utility::GetPlayerTIDByPlayerUniqueTID(int playerTID, int year) {
    auto card = CardOf(playerTID, year);
    // 0 means that the person has no card from that year.
    return card ? card->cardTID : 0;
}

std::string Utility::GetPlayerNameTextByPlayerUniqueID(int playerTID, int year) {
    auto card = CardOf(playerTID, year);
    return card ? card->name : "--";
}

PlayerPosition Utility::GetPlayerMainPosition(int cardTID) {
    auto card = PlayerTBL::GetData(cardTID);
    // Max stands for an unknown card. The methods that name a card's position pass it on to the
    // position table like any other value.
    return card ? card->mainposition : PlayerPosition::Max;
}

bool Utility::IsPitcherPosition(PlayerPosition position) { return PlayerDefinePositionIdTBL::IsPitcher(position); }

bool Utility::IsFormationIgnorePosition(PlayerPosition position) {
    // Relies on the order of the enum: SP and whatever follows it are pitching roles, while the
    // plain P comes earlier and counts as a fielder.
    return position == PlayerPosition::DH || position >= PlayerPosition::SP;
}

std::string Utility::GetPositionName(PlayerPosition position) {
    auto row = PlayerDefinePositionIdTBL::GetData(position);
    return row ? GetString(row->stringTID) : "";
}

std::string Utility::GetPositionName(int cardTID) { return GetPositionName(GetPlayerMainPosition(cardTID)); }

std::string Utility::GetPositionNameENG(PlayerPosition position) {
    auto row = PlayerDefinePositionIdTBL::GetData(position);
    if (!row) return "";
    // Max takes its text from stringTID, the column GetPositionName uses; the other positions take
    // theirs from commonStrTID.
    return GetString(position == PlayerPosition::Max ? row->stringTID : row->commonStrTID);
}

std::string Utility::GetPositionNameENG(int cardTID) { return GetPositionNameENG(GetPlayerMainPosition(cardTID)); }

std::string Utility::GetRoleString(PlayerPosition position) { return GetString(GetRoleStringTID(position)); }

int Utility::GetRoleStringTID(PlayerPosition position) {
    // A position outside the array gives text id 0.
    return size_t(position) < std::size(roles) ? roles[size_t(position)] : 0;
}

std::string Utility::GetLineupPositionPitcherName(int slotIndex) {
    if (slotIndex < 0 || slotIndex > 10) return "--";
    // Slots 0 to 9 use text ids that follow each other from slotSP1, so slot 3 reads slotSP1 + 3.
    // Slot 10 has an id of its own, and the ids in Texts must keep that run.
    return GetString(slotIndex == 10 ? Texts::slotCP : Texts::slotSP1 + slotIndex);
}

std::string Utility::GetAllStarPositionPitcherName(int slotIndex) {
    // Here all eleven slots, the last one included, lie in one run of ids from placeSP1.
    return slotIndex < 0 || slotIndex > 10 ? "--" : GetString(Texts::placeSP1 + slotIndex);
}

std::string Utility::GetPitchTypeString(int pitchTID) {
    auto pitch = PlayerDefinePitchTBL::GetData(pitchTID);
    return pitch ? GetString(pitch->stringTID) : "";
}

std::string Utility::GetPitchTypeEngString(int pitchTID) {
    auto pitch = PlayerDefinePitchTBL::GetData(pitchTID);
    return pitch ? GetString(pitch->commonStrTID) : "";
}

std::string Utility::GetStatName(PlayerDetailStat stat) { return NameAt(detailStats, +stat); }

std::string Utility::GetStatName(PlayerStat stat) { return NameAt(mainStats, +stat); }

std::string Utility::GetStatName(UnitEnum::PlayerStat stat, UnitEnum::Length length) {
    bool isShort = length == UnitEnum::Length::Short;
    // Only these two ratings have a shorter text; the others read the same at either length.
    if (isShort && stat == UnitEnum::PlayerStat::P_BP_FastBall) return GetString(Texts::fastball);
    if (isShort && stat == UnitEnum::PlayerStat::P_BP_Others) return GetString(Texts::breakingBalls);
    return NameAt(shownStats, +stat);
}

std::string Utility::GetRosterName(RosterType roster) { return NameAt(rosters, +roster); }

Row<StadiumData> Utility::GetStadiumData(int stadiumTID) { return StadiumTBL::GetData(stadiumTID); }

std::string Utility::GetStadiumName(int stadiumTID, bool isShort) {
    auto stadium = GetStadiumData(stadiumTID);
    // Stadium texts come from AppString, not from the GetString that names positions and pitches.
    return stadium ? AppString::GetString(isShort ? stadium->abbrStringTID : stadium->nameStringTID) : "";
}
}  // namespace Manage
