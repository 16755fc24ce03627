#include "cards/utility/PlayerUtility.h"

#include "cards/tables/PlayerDefinePitchTBL.h"
#include "cards/tables/PlayerDefinePositionIdTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "cards/utility/TextUtility.h"
#include "engine/tables/StadiumTBL.h"
#include "foundation/AppString.h"

namespace {
// The text of a member's id; empty where there is none.
template <size_t n>
std::string NameAt(const int (&ids)[n], int index) {
    return size_t(index) < n && ids[index] ? Manage::Utility::GetString(ids[index]) : "";
}

Row<PlayerData> CardOf(int playerTID, int year) {
    auto cards = PlayerTBL::FindPlayerTID(playerTID);
    if (cards.empty()) return {};
    if (year <= 0) return &cards[cards.size() - 1];
    auto found = std::ranges::find(cards, year, &PlayerData::year);
    return found == cards.end() ? Row<PlayerData>() : Row<PlayerData>(&*found);
}

constexpr int roles[] = {900054, 900034, 900055, 900056, 900057, 900058, 900059,
                         900060, 900061, 900062, 900035, 900036, 900037};
constexpr int mainStats[] = {900000, 900001, 900002, 900003, 900004, 900005, 900006, 900007, 900008, 900009};
constexpr int detailStats[] = {900010, 900011, 900012, 900013, 900014, 900015, 900016, 900017, 900018, 900019,
                               900020, 900021, 900026, 900027, 901001, 901002, 900028, 900029, 900024, 900025};
constexpr int shownStats[] = {0,      900004, 900018, 900019, 900005, 900020, 900021, 900007, 900022, 900023, 900009,
                              900024, 900025, 900006, 900026, 900027, 900008, 900028, 900029, 900000, 900010, 900011,
                              900001, 900012, 900013, 900002, 900014, 900015, 900003, 900016, 900017, 900097};
constexpr int rosters[] = {900077, 900074, 900075};
}  // namespace

namespace Manage {
std::string Utility::GetPlayerNameText(int cardTID) {
    auto card = PlayerTBL::GetData(cardTID);
    return card ? card->name : "--";
}

std::string Utility::GetPlayerYearNameText(int cardTID) {
    auto card = PlayerTBL::GetData(cardTID);
    if (!card) return "--";
    return card->name.empty() ? "-" : Format("{0} {1}", GetPlayerSubYear(card->year), card->name);
}

int Utility::GetPlayerTIDByPlayerUniqueTID(int playerTID, int year) {
    auto card = CardOf(playerTID, year);
    return card ? card->cardTID : 0;
}

std::string Utility::GetPlayerNameTextByPlayerUniqueID(int playerTID, int year) {
    auto card = CardOf(playerTID, year);
    return card ? card->name : "--";
}

PlayerPosition Utility::GetPlayerMainPosition(int cardTID) {
    auto card = PlayerTBL::GetData(cardTID);
    return card ? card->mainposition : PlayerPosition::Max;
}

bool Utility::IsPitcherPosition(PlayerPosition position) { return PlayerDefinePositionIdTBL::IsPitcher(position); }

bool Utility::IsFormationIgnorePosition(PlayerPosition position) {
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
    return GetString(position == PlayerPosition::Max ? row->stringTID : row->commonStrTID);
}

std::string Utility::GetPositionNameENG(int cardTID) { return GetPositionNameENG(GetPlayerMainPosition(cardTID)); }

std::string Utility::GetRoleString(PlayerPosition position) { return GetString(GetRoleStringTID(position)); }

int Utility::GetRoleStringTID(PlayerPosition position) {
    return size_t(position) < std::size(roles) ? roles[size_t(position)] : 0;
}

std::string Utility::GetLineupPositionPitcherName(int slotIndex) {
    if (slotIndex < 0 || slotIndex > 10) return "--";
    return GetString(slotIndex == 10 ? 900041 : 900042 + slotIndex);
}

std::string Utility::GetAllStarPositionPitcherName(int slotIndex) {
    return slotIndex < 0 || slotIndex > 10 ? "--" : GetString(911820 + slotIndex);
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
    if (isShort && stat == UnitEnum::PlayerStat::P_BP_FastBall) return GetString(901001);
    if (isShort && stat == UnitEnum::PlayerStat::P_BP_Others) return GetString(901002);
    return NameAt(shownStats, +stat);
}

std::string Utility::GetRosterName(RosterType roster) { return NameAt(rosters, +roster); }

Row<StadiumData> Utility::GetStadiumData(int stadiumTID) { return StadiumTBL::GetData(stadiumTID); }

std::string Utility::GetStadiumName(int stadiumTID, bool isShort) {
    auto stadium = GetStadiumData(stadiumTID);
    return stadium ? AppString::GetString(isShort ? stadium->abbrStringTID : stadium->nameStringTID) : "";
}
}  // namespace Manage
