/*
 * Translates the widgets' rating keys into the two kinds of rating that cards hold, and reads
 * them. PlaceOf does the arithmetic for both conversions; GetStat tries the main rating first,
 * then the part.
 */
#include "ui/widgets/cards/StatKeys.h"

#include "cards/PlayerBase.h"
#include "cards/utility/StatUtility.h"

namespace {
// The order is that of the keys, three to each entry; moving one would shift what its keys mean.
constexpr PlayerStat mains[] = {PlayerStat::D_Defense, PlayerStat::D_Throw,   PlayerStat::P_BallPower,
                                PlayerStat::P_Mental,  PlayerStat::P_Control, PlayerStat::P_Stamina,
                                PlayerStat::B_Contact, PlayerStat::B_Power,   PlayerStat::B_BattingEye,
                                PlayerStat::R_Sense};

struct Place {
    PlayerStat main = PlayerStat::Max;
    int part = 0;  // 0 for the rating itself
};
// Keys count from 1. Key 5 gives at = 4, so mains[1] and part 1, its first part. A key outside the
// range gives Max with part 0, which both conversions turn into Max.
Place PlaceOf(UnitEnum::PlayerStat stat) {
    int at = +stat - 1;
    return at >= 0 && at < 3 * int(std::size(mains)) ? Place{mains[at / 3], at % 3} : Place();
}
}  // namespace

PlayerStat UnitUtil::ConvertToStat(UnitEnum::PlayerStat stat) {
    Place place = PlaceOf(stat);
    return place.part == 0 ? place.main : PlayerStat::Max;
}

PlayerDetailStat UnitUtil::ConvertToDetailStat(UnitEnum::PlayerStat stat) {
    Place place = PlaceOf(stat);
    // Parts count from 1 here, but from 0 in the call.
    return place.part > 0 ? Manage::Utility::GetDetailStatByStat(place.main, place.part - 1) : PlayerDetailStat::Max;
}

int UnitUtil::GetStat(const PlayerBase* card, UnitEnum::PlayerStat stat, PlayerPosition position) {
    if (!card) return 0;
    // Comes first because it needs the position; a negative result becomes 0.
    if (stat == UnitEnum::PlayerStat::D_Position) return std::max(card->GetPositionStat(position), 0);
    if (auto main = ConvertToStat(stat); main != PlayerStat::Max) return card->GetStat(main);
    auto part = ConvertToDetailStat(stat);
    return part == PlayerDetailStat::Max ? 0 : card->GetStat(part);
}
