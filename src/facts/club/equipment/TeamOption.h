#pragma once
#include "facts/club/coach/TeamHeadCoach.h"
#include "facts/club/equipment/TeamEquip.h"

namespace MyClub {
// What raises the ratings of the lineup for a time. Each operation acts on the cards that it is given.
class TeamOption {
public:
    void Reset(const PlayerList& cards);
    void ClearHeadCoach(const PlayerList& cards);
    void ApplyHeadCoach(int kindTID, int expireSeconds, const PlayerList& cards);
    void OnEquip(EquipType type, int itemUID, const PlayerList& cards);
    void UnEquip(EquipType type, const PlayerList& cards);

    // Around a change of the lineup; coach and equipment stay.
    void ResetBuffs(const PlayerList& cards);
    void ReSettingBuffs(const PlayerList& cards);

    TeamHeadCoach headCoach;
    TeamHeadCoach keptHeadCoach;  // drawn, and neither signed nor given up yet
    TeamEquip equip;
};
}  // namespace MyClub
