#include "cards/rules/CardChoice.h"

#include "cards/tables/PlayerStatTBL.h"
#include "cards/tables/PlayerTBL.h"

namespace {
int ValueOf(const PlayerData& card, FilterKind kind) {
    switch (kind) {
        case FilterKind::Year: return card.year;
        case FilterKind::CardKind: return card.cardKindTID;
        case FilterKind::Team: return card.teamGroupTID;
        case FilterKind::OVR: return PlayerStatTBL::GetData(card.cardTID)->overall;
        default: return 0;
    }
}
}  // namespace

bool CardChoice::Holds(const PlayerData& card) const {
    const int value = ValueOf(card, kind);
    return min <= value && value <= max;
}
