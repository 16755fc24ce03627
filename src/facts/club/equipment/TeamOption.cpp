#include "facts/club/equipment/TeamOption.h"

namespace MyClub {
void TeamOption::Reset(const PlayerList& cards) {
    ClearHeadCoach(cards);
    equip.Reset(cards);
}

void TeamOption::ClearHeadCoach(const PlayerList& cards) {
    headCoach.Reset();
    TeamHeadCoach::ClearBuff(cards);
}

void TeamOption::ApplyHeadCoach(int kindTID, int expireSeconds, const PlayerList& cards) {
    if (headCoach.ApplyCoach(kindTID, expireSeconds)) headCoach.ApplyBuff(cards);
}

void TeamOption::OnEquip(EquipType type, int itemUID, const PlayerList& cards) {
    equip.OnEquip(type, itemUID);
    equip.ApplyBuff(type, cards);
}

void TeamOption::UnEquip(EquipType type, const PlayerList& cards) {
    equip.UnEquip(type);
    TeamEquip::ClearBuff(type, cards);
}

void TeamOption::ResetBuffs(const PlayerList& cards) {
    TeamHeadCoach::ClearBuff(cards);
    TeamEquip::ClearBuff(cards);
}

void TeamOption::ReSettingBuffs(const PlayerList& cards) {
    headCoach.ApplyBuff(cards);
    equip.ReSetting(cards);
}
}  // namespace MyClub
